"""The register of makers: the functions that turn a row of a table into drawings."""
import importlib
from pathlib import Path

MAKERS = {}


def maker(name, fitted=True, anchor=None):
    """Registers a function under the name that tables use; what is not fitted looks the same on every body.

    What hangs on one point of the body, such as "handL", names it as its anchor: other bodies wear the same
    picture, moved to their own.

    It takes the body to fit and the row's parameters, and returns the planes that the item consists of; the
    README lists them.
    """

    def register(function):
        assert name not in MAKERS, f"two makers are called {name}"
        MAKERS[name], function.fitted, function.anchor = function, fitted, anchor
        return function

    return register


def load():
    """Imports all drawing modules, so that their makers are known."""
    for file in sorted((Path(__file__).parent.parent / "draw").glob("*.py")):
        importlib.import_module(f"draw.{file.stem}")
