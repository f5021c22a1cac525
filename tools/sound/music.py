"""Plays the tunes of assets/sound: chords for the accompaniment, a melody, and the feel that joins them.

A short tune is one part. A longer one names its parts, and says in which order and by whom they are played:

    part verse
    chords G Em C D
    melody b5:2 g5:2 | e5:4 | g5:4 | f#5:4
    second g4:4 | g4:4 | e4:4 | a4:4
    order verse/flute bridge/clarinet verse/violins

The second voice is softer, and held by the violins.
"""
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


class Part:
    """Its chords, one a bar, and its voices as (beat, note, beats)."""

    def __init__(self):
        self.chords, self.voices, self.beats = [], {"melody": [], "second": []}, {"melody": 0.0, "second": 0.0}

    def add(self, voice, notes):
        for note in notes.replace("|", " ").split():
            name, _, length = note.partition(":")
            if name != "-":
                self.voices[voice].append((self.beats[voice], synth.pitch(name), float(length)))
            self.beats[voice] += float(length)


def read(path):
    """The settings of a tune, and its parts in their order with the instrument of each."""
    settings, parts, part = {}, {}, None
    for line in path.read_text().splitlines():
        word, _, rest = line.partition(" ")
        if word == "part":
            part = parts[rest] = Part()
        elif word in ("chords", "melody", "second"):
            part = part or parts.setdefault("", Part())
            if word == "chords":
                part.chords += [chord(name) for name in rest.replace("|", " ").split()]
            else:
                part.add(word, rest)
        elif line and word != "#":
            settings[word] = rest
    for name, part in parts.items():
        bars = len(part.chords) * int(settings["beats"])
        for voice, beats in part.beats.items():
            if beats != bars and (beats or voice == "melody"):
                raise ValueError(f"{path.name}: the {voice} {name} has {beats} beats and its chords {bars}")
    order = [entry.partition("/") for entry in settings.get("order", "").split()] or [("", "", "")]
    return settings, [(parts[name], voice or settings["voice"]) for name, _, voice in order]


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


def picking(bar, low, notes):
    """A guitar, plucked string by string."""
    yield 0, "bass", low, 1.8, 0.26
    yield 2, "bass", low + 7 if bar % 2 else low, 1.8, 0.2
    ladder = notes[:3] + [notes[0] + 12]
    for step in range(8):
        yield step / 2, "guitar", ladder[(0, 2, 1, 3, 2, 1, 3, 1)[step]], 0.7, 0.12 if step % 4 else 0.16


def swing(bar, low, notes):
    """A bass that walks, and a piano between the beats."""
    walk = low, low + notes[1] % 12 - low % 12 + (12 if notes[1] % 12 < low % 12 else 0), low + 7, low + 9
    for beat in range(4):
        yield beat, "bass", walk[beat], 0.9, 0.27
    for beat in (1.5, 3) if bar % 2 else (0.5, 2.5):
        for note in notes:
            yield beat, "piano", note, 0.4, 0.1


def ballad(bar, low, notes):
    """Broken chords on a piano."""
    yield 0, "piano", low, 3.6, 0.3
    ladder = notes[:3] + [notes[0] + 12, notes[1] + 12]
    for step in range(8):
        yield step / 2, "piano", ladder[(0, 1, 2, 3, 4, 3, 2, 1)[step]], 1.2, 0.13 if step else 0.16


FEELS = {"waltz": waltz, "tango": tango, "bossa": bossa, "harp": harp}
FEELS |= {"picking": picking, "swing": swing, "ballad": ballad}
BRUSHED = {"bossa", "swing"}


def swung(beat, swings):
    """Where a note falls: with swing, the second half of a beat comes late."""
    return beat + 1 / 6 if swings and beat % 1 == 0.5 else beat


def play(path):
    """The whole tune as a stereo loop."""
    settings, order = read(path)
    bar_beats = int(settings["beats"])
    chords = [chord for part, _ in order for chord in part.chords]
    swings = settings["feel"] == "swing"
    loop = np.zeros((2, synth.handy(len(chords) * bar_beats * 60 / float(settings["tempo"]))))
    beat = loop.shape[1] / synth.RATE / bar_beats / len(chords)
    for bar, (low, notes) in enumerate(chords):
        start = bar * bar_beats
        for at, voice, note, length, loud in FEELS[settings["feel"]](bar, low, notes):
            synth.add(
                loop,
                getattr(synth, voice)(note, length * beat),
                (start + swung(at, swings)) * beat,
                loud,
                0.25 if voice == "harp" else 0,
            )
        for note in notes:
            synth.add(loop, synth.pad(note, bar_beats * beat), start * beat, 0.085)
        if settings["feel"] in BRUSHED:
            for step in range(8):
                at = start + swung(step / 2, swings)
                synth.add(loop, synth.brush(step), at * beat, 0.5 if step % 2 else 0.25, -0.3)
    start = 0
    for part, name in order:
        voice = getattr(synth, name)
        for number, (at, note, length) in enumerate(part.voices["melody"]):
            late = 0.012 * np.sin(number * 2.4)  # a hand, not a clock
            synth.add(
                loop,
                voice(note, length * beat),
                (start + swung(at, swings)) * beat + abs(late),
                0.5 + 0.06 * np.sin(number * 1.7),
                -0.12,
            )
        for at, note, length in part.voices["second"]:
            synth.add(loop, synth.violins(note, length * beat), (start + at) * beat, 0.2)
        start += len(part.chords) * bar_beats
    return synth.level(synth.room(loop), 0.085)
