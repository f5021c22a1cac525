#!/usr/bin/python3
"""Makes the game's music and sounds: build.py --out DIR [--jobs N]. Only what changed is played again."""
import argparse
import json
import os
import subprocess
import sys
import wave
from hashlib import sha256
from pathlib import Path
from tempfile import NamedTemporaryFile

import numpy as np

import effects
import music
import synth

sys.path.append(str(Path(__file__).resolve().parents[1] / "art"))
from kit.workers import workers

HERE = Path(__file__).resolve().parent
TUNES = HERE.parents[1] / "assets" / "sound"


def write(sound, target):
    """Encodes a stereo sound; it is written whole or not at all."""
    target.parent.mkdir(parents=True, exist_ok=True)
    with NamedTemporaryFile(suffix=".wav") as raw:
        with wave.open(raw, "wb") as file:
            file.setnchannels(2)
            file.setsampwidth(2)
            file.setframerate(synth.RATE)
            file.writeframes((np.clip(sound, -1, 1) * 32767).astype("<i2").T.tobytes())
        raw.flush()
        part = target.with_name(target.name + ".part")
        subprocess.run(["oggenc", "-Q", "-q", "3", "--serial", "1", "-o", part, raw.name], check=True)
        part.replace(target)


def make(name, target):
    tune = TUNES / f"{name}.tune"
    write(music.play(tune) if tune.exists() else effects.play(name), target)


def digest(name):
    tune = TUNES / f"{name}.tune"
    code = [HERE / "synth.py", HERE / "players.py", HERE / ("music.py" if tune.exists() else "effects.py")] + [
        tune
    ] * tune.exists()
    return sha256(b"".join(file.read_bytes() for file in code)).hexdigest()


def main():
    arguments = argparse.ArgumentParser(description=__doc__)
    arguments.add_argument("--out", type=Path, required=True)
    arguments.add_argument("--jobs", type=int, default=os.cpu_count())
    options = arguments.parse_args()
    memory = options.out / ".made"
    made = json.loads(memory.read_text()) if memory.exists() else {}
    wanted = {
        name: digest(name)
        for name in [*effects.EFFECTS, *(path.stem for path in sorted(TUNES.glob("*.tune")))]
    }
    stale = [n for n in wanted if made.get(n) != wanted[n] or not (options.out / f"{n}.ogg").exists()]
    if stale:
        with workers(options.jobs) as pool:
            list(pool.map(make, stale, [options.out / f"{name}.ogg" for name in stale]))
        memory.write_text(json.dumps(wanted))
        print(f"{len(stale)} of {len(wanted)} sounds made")


if __name__ == "__main__":
    main()
