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
import players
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


def sources(name):
    """The files that a sound is made from."""
    tune = TUNES / f"{name}.tune"
    own = [HERE / "music.py", tune] if tune.exists() else [HERE / "effects.py"]
    return [HERE / "synth.py", HERE / "players.py", *own]


def digest(name):
    return sha256(b"".join(file.read_bytes() for file in sources(name))).hexdigest()


def make(name, target):
    source = sources(name)[-1]
    write(music.play(source) if source.suffix == ".tune" else effects.play(name), target)


def main():
    arguments = argparse.ArgumentParser(description=__doc__)
    arguments.add_argument("--out", type=Path, required=True)
    arguments.add_argument("--jobs", type=int, default=os.cpu_count())
    options = arguments.parse_args()
    memory = options.out / ".made"
    made = json.loads(memory.read_text()) if memory.exists() else {}
    tunes = sorted(TUNES.rglob("*.tune"))
    names = [*effects.EFFECTS, *(str(tune.relative_to(TUNES).with_suffix("")) for tune in tunes)]
    wanted = {name: digest(name) for name in names}
    stale = [n for n in wanted if made.get(n) != wanted[n] or not (options.out / f"{n}.ogg").exists()]
    if stale:
        if lacking := " ".join(players.missing()):
            raise ValueError(f"the instruments are missing: apt-get install {lacking}")
        for tune in tunes:
            music.read(tune)  # a slip is told before anybody plays
        with workers(options.jobs) as pool:
            list(pool.map(make, stale, [options.out / f"{name}.ogg" for name in stale]))
        memory.write_text(json.dumps(wanted))
        print(f"{len(stale)} of {len(wanted)} sounds made")
    for name in made.keys() - wanted.keys():
        (options.out / f"{name}.ogg").unlink(missing_ok=True)


if __name__ == "__main__":
    try:
        main()
    except ValueError as fault:
        sys.exit(f"error: {fault}")
