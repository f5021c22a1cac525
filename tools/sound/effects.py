"""The short sounds. Each gives its notes as (seconds, sound, loudness, side); the room is added for all."""
import numpy as np

import synth
from synth import celesta, harp, marimba, pitch


def melody(voice, names, step, loud=0.5, length=0.4):
    return [
        (i * step, voice(pitch(name), length), loud, (i % 3 - 1) * 0.3)
        for i, name in enumerate(names.split())
    ]


def click(seed, colour):
    """A small mechanical tick; a higher colour is duller."""
    noise = np.random.default_rng(seed).standard_normal(int(0.05 * synth.RATE))
    dull = np.convolve(noise, np.ones(colour) / colour, "same")
    return synth.soft_start(dull * np.exp(-90 * synth.time(0.05)), 0.001)


def coins():
    random = np.random.default_rng(3)
    notes = ["e6", "g6", "b6", "d6", "a5"]
    return [
        (
            i * 0.075 + random.uniform(0, 0.03),
            celesta(pitch(notes[random.integers(5)]), 0.05),
            random.uniform(0.1, 0.3),
            random.uniform(-0.7, 0.7),
        )
        for i in range(18)
    ]


EFFECTS = {
    "tap": lambda: [(0, marimba(pitch("g5"), 0.1), 0.5, 0), (0.012, marimba(pitch("d6"), 0.1), 0.16, 0)],
    "camera": lambda: [(0, click(1, 9), 0.9, 0), (0.085, click(2, 16), 0.7, 0)],
    "beep": lambda: [(0, marimba(pitch("a5"), 0.1), 0.5, 0), (0, celesta(pitch("a5"), 0.05), 0.2, 0)],
    "coin": lambda: melody(celesta, "b5 e6", 0.07, 0.4),
    "coin_splash": coins,
    "coins_done": lambda: melody(celesta, "g5 b5 d6 g6", 0.075, 0.4, 0.6),
    "star": lambda: melody(celesta, "d5 e5 g5 a5 b5 d6", 0.05, 0.32, 0.5),
    "high_score": lambda: (
        melody(harp, "g4 b4 d5 e5 g5 b5 d6 e6 g6", 0.055, 0.28, 1.2)
        + [
            (0.55, celesta(pitch(n), 1.4), 0.26, s)
            for n, s in (("g5", -0.4), ("b5", 0), ("d6", 0.4), ("a6", 0.1))
        ]
        + [(0.55, synth.pad(pitch(n), 1.6), 0.3, 0) for n in ("g3", "d4", "b4", "a4")]
    ),
    "average_score": lambda: (
        melody(harp, "c5 e5 g5", 0.09, 0.32, 1)
        + [(0.3, celesta(pitch(n), 1), 0.26, s) for n, s in (("e5", -0.3), ("g5", 0.3), ("c6", 0))]
        + [(0.3, synth.pad(pitch(n), 1.1), 0.28, 0) for n in ("c4", "g4")]
    ),
    "scratch": lambda: [(i * 0.012, click(i, 3 + i % 4), 0.1 * (1 - abs(i - 7) / 8), 0) for i in range(15)],
    "win": lambda: melody(celesta, "c5 e5 g5 c6 e6", 0.09, 0.36, 0.8),
    "lose": lambda: melody(harp, "e5 d5 b4 g4", 0.17, 0.34, 1),
    "swish": lambda: melody(harp, "g4 a4 b4 d5 e5 g5", 0.025, 0.2, 0.3),
    "no": lambda: melody(marimba, "e4 c4", 0.09, 0.4, 0.15),
    "tick": lambda: [(0, marimba(pitch("d6"), 0.04), 0.3, 0)],
}
# The stars of a result climb a scale.
EFFECTS |= {
    f"star_{number}": lambda note=note: melody(celesta, note, 0, 0.4, 0.5) + melody(harp, note, 0, 0.2, 0.5)
    for number, note in enumerate("g4 a4 b4 d5 e5 g5 a5 b5 d6 g6".split(), 1)
}
# What is heard again and again stays below the fanfares.
SOFTER = {"tap": 0.55, "tick": 0.45, "scratch": 0.7, "beep": 0.7}
SOFTER |= {f"star_{number}": 0.5 for number in range(1, 11)}  # they ring on together


def play(name):
    notes = EFFECTS[name]()
    length = max(at + sound.shape[-1] / synth.RATE for at, sound, _, _ in notes) + 0.5
    loop = np.zeros((2, synth.handy(length)))
    for at, sound, loud, side in notes:
        synth.add(loop, sound, at, loud, side)
    sound = synth.room(loop, 0.7, 0.12)
    last = np.nonzero(np.abs(sound).max(axis=0) > 1e-2 * np.abs(sound).max())[0][-1]
    sound = sound[:, : last + 1]
    fade = last // 4
    sound[:, -fade:] *= np.linspace(1, 0, fade)
    return synth.level(sound, 0.11, 0.5) * SOFTER.get(name, 1)
