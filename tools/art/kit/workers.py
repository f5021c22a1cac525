"""Work on several cores at once."""
import signal
from concurrent.futures import ProcessPoolExecutor


def workers(jobs):
    """A pool of processes that Ctrl+C ends at once, as it ends the program that waits for them."""
    return ProcessPoolExecutor(jobs, initializer=signal.signal, initargs=(signal.SIGINT, signal.SIG_DFL))
