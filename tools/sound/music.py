"""Plays the tunes of assets/sound: chords for the accompaniment, a melody, and the feel that joins them."""
import re

import numpy as np

import synth

KINDS = {"": (0, 4, 7), "m": (0, 3, 7), "7": (0, 4, 7, 10), "m7": (0, 3, 7, 10), "maj7": (0, 4, 7, 11)}


def chord(name):
    """The bass note, and the notes of the chord around the middle of the keyboard."""
    name, _, low = name.partition("/")
    root, kind = re.fullmatch(r"([A-G][#b]?)(.*)", name).groups()
    base = synth.pitch(root.lower() + "3") % 12
    notes = sorted(55 + (base + step - 55) % 12 for step in KINDS[kind])
    return 41 + (synth.pitch((low or root).lower() + "2") - 41) % 12, notes


def read(path):
    """The settings of a tune, its chords (one a bar) and its melody as (beat, note, beats)."""
    settings, chords, melody, beat = {}, [], [], 0.0
    for line in path.read_text().splitlines():
        word, _, rest = line.partition(" ")
        if word == "chords":
            chords += [chord(name) for name in rest.replace("|", " ").split()]
        elif word == "melody":
            for note in rest.replace("|", " ").split():
                name, _, length = note.partition(":")
                if name != "-":
                    melody.append((beat, synth.pitch(name), float(length)))
                beat += float(length)
        elif line and word != "#":
            settings[word] = rest
    if beat != len(chords) * int(settings["beats"]):
        raise ValueError(
            f"{path.name}: the melody has {beat} beats and the chords {len(chords) * int(settings['beats'])}"
        )
    return settings, chords, melody


def waltz(bar, low, notes):
    yield 0, "bass", low, 1.5, 0.36
    for beat in (1, 2):
        for note in notes:
            yield beat, "harp", note, 0.6, 0.13 if beat == 1 else 0.1


def bossa(bar, low, notes):
    for beat, note in ((0, low), (1.5, low + 7), (2, low + 7 if bar % 2 else low), (3.5, low)):
        yield beat, "bass", note, 0.5, 0.26
    for beat in (0.5, 1.5, 3) if bar % 2 else (0, 1.5, 2.5):
        for note in notes:
            yield beat, "harp", note, 0.3, 0.085


def tango(bar, low, notes):
    for beat, note in ((0, low), (1.5, low), (2, low + 7), (3, low)):
        yield beat, "bass", note, 0.4, 0.28
    for beat in (0, 1.5, 2, 3):
        for note in notes:
            yield beat, "harp", note, 0.2, 0.12 if beat == 0 else 0.08


def harp(bar, low, notes):
    yield 0, "bass", low, 3, 0.26
    ladder = notes + [note + 12 for note in notes]
    for step in range(8):
        yield step / 2, "harp", ladder[(0, 1, 2, 3, 4, 3, 2, 1)[step]], 0.8, 0.15


FEELS = {"waltz": waltz, "tango": tango, "bossa": bossa, "harp": harp}


def play(path):
    """The whole tune as a stereo loop."""
    settings, chords, melody = read(path)
    bar_beats = int(settings["beats"])
    loop = np.zeros((2, synth.handy(len(chords) * bar_beats * 60 / float(settings["tempo"]))))
    beat = loop.shape[1] / synth.RATE / bar_beats / len(chords)
    for bar, (low, notes) in enumerate(chords):
        start = bar * bar_beats
        for at, voice, note, length, loud in FEELS[settings["feel"]](bar, low, notes):
            synth.add(
                loop,
                getattr(synth, voice)(note, length * beat),
                (start + at) * beat,
                loud,
                0.25 if voice == "harp" else 0,
            )
        for note in notes:
            synth.add(loop, synth.pad(note, bar_beats * beat), start * beat, 0.085)
        if settings["feel"] == "bossa":
            for step in range(8):
                synth.add(loop, synth.brush(step), (start + step / 2) * beat, 0.5 if step % 2 else 0.25, -0.3)
    voice = getattr(synth, settings["voice"])
    for number, (at, note, length) in enumerate(melody):
        late = 0.012 * np.sin(number * 2.4)  # a hand, not a clock
        synth.add(
            loop, voice(note, length * beat), at * beat + abs(late), 0.5 + 0.06 * np.sin(number * 1.7), -0.12
        )
    return synth.level(synth.room(loop), 0.085)
