"""The short sounds. Each gives its notes as (seconds, sound, loudness, side); the room is added for all.

Whatever is tuned keeps to g a b d e: these five fit the key of every tune of the playlist.
"""
import numpy as np

import players
import synth
from synth import pitch


def celesta(note, length):
    return players.play("celesta", note, length, 0.6)


def harp(note, length):
    """A hand damps the string in the end."""
    sound = players.play("harp", note, length, 0.5)
    return sound * np.exp(-9 * np.maximum(0, np.arange(sound.shape[1]) / synth.RATE - length))


def violins(note, length):
    return players.play("violins", note, length, 0.45)


def marimba(note, length):
    return players.play("marimba", note, length, 0.6)


def melody(voice, names, step, loud=0.5, length=0.4):
    return [
        (i * step, voice(pitch(name), length), loud, (i % 3 - 1) * 0.3)
        for i, name in enumerate(names.split())
    ]


def chord(voice, names, at, length, loud):
    notes = names.split()
    sides = np.linspace(-0.4, 0.4, len(notes))
    return [(at, voice(pitch(name), length), loud, side) for name, side in zip(notes, sides)]


def click(seed, colour, fade=90):
    """A small mechanical tick; a higher colour is duller, and a higher fade shorter."""
    noise = np.random.default_rng(seed).standard_normal(int(0.05 * synth.RATE))
    dull = np.convolve(noise, np.ones(colour) / colour, "same") - np.convolve(noise, np.ones(40) / 40, "same")
    return synth.soft_start(dull * np.exp(-fade * synth.time(0.05)), 0.0007)


def shutter():
    """The mirror goes up, the curtain runs, the mirror falls back; the body of the camera answers each time."""
    body = [(1, 0.5, 0.05), (2.3, 0.3, 0.04), (5.1, 0.2, 0.02), (9.7, 0.12, 0.012)]
    strokes = (0, "a4", 7, 0.8, -0.1), (0.055, "e5", 4, 0.5, 0.1), (0.12, "e4", 9, 0.7, 0)
    return [
        (at, sound, loud, side)
        for at, tone, colour, loud, side in strokes
        for sound in (synth.struck(pitch(tone), body, 0.09), click(int(at * 1000), colour, 150))
    ]


def chink(name, length=0.3):
    """Metal on metal: a coin."""
    body = [(1, 0.4, 0.5), (1.004, 0.2, 0.5), (2.76, 0.2, 0.4), (2.78, 0.1, 0.35)]
    rim = [(5.4, 0.2, 0.25), (8.93, 0.12, 0.12)]  # what is too high to be heard would come back as another note
    rim = [part for part in rim if synth.frequency(pitch(name)) * part[0] < 15000]
    return synth.struck(pitch(name), body + rim, length)


def coins():
    """As long as the coins fly."""
    random = np.random.default_rng(3)
    notes = ["b5", "d6", "e6", "g6", "a6"]
    return [
        (
            i * 0.036 + random.uniform(0, 0.012),
            chink(notes[random.integers(5)], 0.2),
            random.uniform(0.12, 0.3),
            random.uniform(-0.7, 0.7),
        )
        for i in range(16)
    ]


def bell(name):
    return synth.struck(pitch(name), [(1, 0.7, 1.3), (2, 0.2, 0.8), (3.01, 0.12, 0.5), (5.4, 0.05, 0.2)], 1.2)


def star():
    """One clear bell that opens into its fifth and octave."""
    rays = ("d5", 0.34, 0), ("a5", 0.26, -0.3), ("d6", 0.26, 0.3), ("a6", 0.2, 0)
    return [(i * 0.1, bell(name), loud, side) for i, (name, loud, side) in enumerate(rays)]


def tap(name):
    """Wood under felt, and the tick of a nail."""
    wood = [(1, 0.6, 0.09), (2.57, 0.3, 0.05), (4.9, 0.16, 0.03), (9.2, 0.06, 0.015)]
    return [(0, synth.struck(pitch(name), wood, 0.1), 0.5, 0), (0, click(pitch(name), 3, 220), 0.22, 0)]


def beep(name, overtone, length):
    return [(0, synth.struck(pitch(name), [(1, 0.9, 2 * length), overtone], length), 0.5, 0)]


def coins_done():
    fall = [(i * 0.06, chink("e6"), 0.2, 0.3 - 0.3 * i) for i in range(3)]
    return fall + [(0.2, chink("g6", 0.6), 0.36, 0), (0.2, celesta(pitch("g5"), 0.4), 0.24, 0)]


def scratch():
    return [(i * 0.012, click(i, 3 + i % 4), 0.1 * (1 - abs(i - 7) / 8), 0) for i in range(15)]


def high_score():
    run = melody(harp, "g4 b4 d5 e5 g5 b5 d6 e6 g6", 0.055, 0.28, 1.2)
    return run + chord(violins, "g4 b4 d5", 0.5, 1.5, 0.7) + chord(celesta, "g5 b5 d6 a6", 0.55, 1.4, 0.26)


def average_score():
    return melody(harp, "g4 b4 d5", 0.09, 0.32, 1) + chord(celesta, "b4 g5 d5", 0.3, 1, 0.26)


def win():
    """From deep down to a full chord: nothing else that is heard in passing has one."""
    return (
        melody(harp, "g2 d3 g3 b3 d4 g4", 0.06, 0.4, 1)
        + chord(harp, "g3 d4 b4", 0.38, 1, 0.3)
        + chord(celesta, "b5 d6 g6", 0.38, 0.9, 0.24)
        + chord(violins, "g4 b4 d5", 0.3, 0.8, 0.7)
    )


def step(name):
    """The stars of a result climb a scale."""
    return melody(celesta, name, 0, 0.4, 0.5) + melody(harp, name, 0, 0.2, 0.5)


# How loud each one is beside the tunes, in decibels, and what it plays. Nothing is louder than a victory; bad
# news is soft, and so is what is heard again and again.
EFFECTS = {
    "win": (1, win),
    "high_score": (1, high_score),
    "average_score": (0, average_score),
    "lose": (-3, lambda: melody(harp, "e5 d5 b4 g4", 0.17, 0.34, 1)),
    "star": (-1, star),
    "coin": (-4, lambda: [(0, chink("b5"), 0.34, -0.1), (0.07, chink("e6", 0.45), 0.4, 0.1)]),
    "coin_splash": (-1, coins),
    "coins_done": (-2, coins_done),
    "camera": (-5, shutter),
    "no": (-6, lambda: melody(marimba, "e4 b3", 0.09, 0.4, 0.15)),
    "swish": (-8, lambda: melody(harp, "g4 a4 b4 d5 e5 g5", 0.025, 0.2, 0.3)),
    "scratch": (-6, scratch),
    "beep": (-5, lambda: beep("a5", (2, 0.2, 0.2), 0.24)),
    "tick": (-8, lambda: beep("d6", (3.9, 0.14, 0.06), 0.12)),
    # Heard some forty times a level, so there are three that hardly differ.
    "tap": (-9, lambda: tap("g5")),
    "tap_2": (-9, lambda: tap("e5")),
    "tap_3": (-9, lambda: tap("a5")),
}
# They ring on together.
STARS = "g4 a4 b4 d5 e5 g5 a5 b5 d6 g6"
EFFECTS |= {f"star_{i}": (-6, lambda name=name: step(name)) for i, name in enumerate(STARS.split(), 1)}

# Without the room they are over before the next one comes.
DRY = {"tap", "tap_2", "tap_3", "tick", "beep"}


def play(name):
    decibels, notes = EFFECTS[name][0], EFFECTS[name][1]()
    length = max(at + sound.shape[-1] / synth.RATE for at, sound, _, _ in notes) + 0.5
    loop = np.zeros((2, synth.handy(length * synth.RATE)))
    for at, sound, loud, side in notes:
        synth.add(loop, sound, at, loud, side)
    sound = loop if name in DRY else synth.room(loop, 0.3 if name == "coin_splash" else 0.7, 0.12)
    last = np.nonzero(np.abs(sound).max(axis=0) > 1e-2 * np.abs(sound).max())[0][-1]
    sound = sound[:, : last + 1]
    fade = last // 4
    sound[:, -fade:] *= np.linspace(1, 0, fade)
    return synth.tame(synth.level(sound, synth.TUNES + decibels))
