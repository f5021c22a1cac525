"""Plays the tunes of assets/sound: chords for the accompaniment, a melody, and the feel that joins them.

A short tune is one part. A longer one names its parts, and says in which order and by whom they are played:

    part verse
    chords G Em C D
    melody b5:2 g5:2 | e5:4 | g5:4 | f#5:4
    second g4:4 | g4:4 | e4:4 | a4:4
    order verse/flute bridge/clarinet verse/violins

The second voice is softer, and held by the violins. A tune ends with a chord that rings out, unless it says
"loop yes".
"""
import re
from dataclasses import dataclass
from itertools import permutations

import numpy as np

import players
import synth

KINDS = {"": (0, 4, 7), "m": (0, 3, 7), "7": (0, 4, 7, 10), "m7": (0, 3, 7, 10), "maj7": (0, 4, 7, 11)}


def chord(name):
    """The bass note, and three notes of the chord around the middle of the keyboard.

    Of four notes the bass has one to itself: close together a seventh would rub against its root.
    """
    name, _, low = name.partition("/")
    root, kind = re.fullmatch(r"([A-G][#b]?)(.*)", name).groups()
    base, bass = synth.pitch(root.lower() + "3") % 12, synth.pitch((low or root).lower() + "2")
    tones = [step for step in KINDS[kind] if len(KINDS[kind]) == 3 or (base + step - bass) % 12]
    return 41 + (bass - 41) % 12, sorted(55 + (base + step - 55) % 12 for step in tones)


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


@dataclass
class Bar:
    """What an accompanist looks at. Full goes from 0 to 1: more of the band comes in with every phrase."""

    number: int  # in its part
    low: int
    notes: list
    next_low: int
    full: float

    def above(self, interval):
        """The note of the chord that is about so far above the bass."""
        steps = ((note - self.low) % 12 or 12 for note in self.notes)
        return self.low + min(steps, key=lambda step: abs(step - interval))

    @property
    def turns(self):
        """Whether a phrase ends here, and there is room for something between."""
        return self.number % 8 == 7


def rolled(beat, voice, notes, length, force, gap=0.025):
    """A chord, from the lowest string to the highest."""
    for order, note in enumerate(notes):
        yield beat + order * gap, voice, note, length, force * (0.85 + 0.15 * order / len(notes))


def waltz(bar):
    yield 0, "plucked_bass", bar.low, 1.2, 0.55
    yield 0, "harp", bar.low + 12, 2.5, 0.4
    if bar.turns:
        ladder = bar.notes + [note + 12 for note in bar.notes]
        for step in range(4):
            yield 1 + step / 2, "harp", ladder[step + 1], 1, 0.3 + 0.04 * step
    else:
        yield from rolled(1, "harp", bar.notes, 0.9, 0.36)
        yield from rolled(2, "harp", bar.notes[1:], 0.8, 0.26)
    if bar.full > 0.5:
        for beat in (1, 2):
            yield beat, "plucked", bar.notes[-beat], 0.3, 0.3 / beat


def bossa(bar):
    fifth = bar.above(7) - (12 if bar.low > 46 else 0)
    yield from ((0, "bass", bar.low, 1.4, 0.6), (1.5, "bass", fifth, 0.4, 0.4), (2, "bass", fifth, 1.4, 0.55))
    yield 3.5, "bass", bar.next_low + (1 if bar.next_low < bar.low else -1), 0.4, 0.4
    for beat in (0.5, 1.5, 3) if bar.number % 2 else (0, 1.5, 2.5):
        yield from rolled(beat, "guitar", bar.notes, 0.7, 0.38 if beat % 1 else 0.3, 0.012)
    if bar.full > 0.2:
        for step in range(8):
            yield step / 2, "drums", 69, 0.1, (0.3, 0.12, 0.2, 0.16)[step % 4]
        yield from ((at, "drums", 37, 0.1, 0.12) for at in ((1, 2.5) if bar.number % 2 else (0, 1.5, 3)))


def tango(bar):
    low, fifth = bar.low, bar.above(7)
    for beat, note, force in ((0, low, 0.7), (1.5, low, 0.45), (2, fifth, 0.55), (3, low, 0.5)):
        yield beat, "plucked_bass", note, 0.4, force
        yield from rolled(beat, "piano", bar.notes, 0.25, 0.45 if beat == 0 else 0.32, 0.01)
    if bar.turns:
        yield from ((3 + step / 4, "piano", bar.next_low + 12 - 4 + step, 0.25, 0.4) for step in range(4))


def harp(bar):
    yield 0, "cello", bar.low, 3.8, 0.25
    ladder = [bar.low + 12, *bar.notes, *(note + 12 for note in bar.notes)]
    shape = (0, 1, 2, 3, 4, 5, 6, 5) if bar.number % 2 else (0, 2, 1, 3, 4, 3, 2, 1)
    for step, place in enumerate(shape):
        yield step / 2, "harp", ladder[place], 2, 0.28 + 0.02 * place if step else 0.4


def picking(bar):
    """A guitar, plucked string by string."""
    yield 0, "guitar", bar.low, 3.8, 0.5
    yield 2, "guitar", bar.above(7), 1.8, 0.4
    if bar.full > 0.2:
        yield 0, "bass", bar.low, 1.7, 0.5
        yield 2, "bass", bar.above(7) if bar.number % 2 else bar.low, 1.5, 0.42
    ladder = bar.notes[:3] + [bar.notes[0] + 12]
    for step, place in enumerate((0, 2, 1, 3, 2, 1, 3, 1) if bar.number % 4 < 3 else (0, 1, 2, 3, 1, 3, 2, 3)):
        if step:
            yield step / 2, "guitar", ladder[place], 1.5, 0.3 if step % 2 else 0.4
    if bar.full > 0.45:
        for step in range(8):
            yield step / 2, "drums", 69, 0.1, (0.22, 0.08, 0.3, 0.12)[step % 4]


def swing(bar):
    """A bass that walks to the next chord, and a piano between the beats."""
    last = bar.next_low + (1 if bar.next_low <= bar.low + 7 else -1)
    for beat, note in enumerate((bar.low, bar.above(4), bar.above(7), last)):
        yield beat, "bass", note, 0.95, 0.62 if beat % 2 else 0.55
    for beat in ((1.5, 3), (0.5, 2.5), (1.5,), (0, 1.5, 3.5))[bar.number % 4]:
        yield from rolled(beat, "piano", bar.notes, 0.5 if beat % 1 else 0.9, 0.26, 0.008)
    if bar.full > 0.2:
        for beat, force in ((0, 0.28), (1, 0.42), (1.5, 0.2), (2, 0.28), (3, 0.42), (3.5, 0.22)):
            yield beat, "brushes", 51, 0.3, force
        yield from ((beat, "brushes", 38, 0.2, 0.12) for beat in (1, 3))


def ballad(bar):
    """Broken chords on a piano, with the pedal down until the next one."""
    ladder = [bar.low, bar.above(7), *(note for note in bar.notes if note > bar.above(7))]
    ladder += [bar.notes[0] + 12, bar.notes[1] + 12]
    shape = ((0, 1, 2, 3, 4, 3, 2, 3), (0, 1, 3, 4, 5, 4, 3, 2))[bar.number % 2]
    for step, place in enumerate(shape):
        force = 0.24 + 0.02 * (step % 4) if step else 0.42
        yield step / 2, "piano", ladder[min(place, len(ladder) - 1)], 4 - step / 2, force


FEELS = {"waltz": waltz, "tango": tango, "bossa": bossa, "harp": harp}
FEELS |= {"picking": picking, "swing": swing, "ballad": ballad}
PUSHED = {"bossa", "swing"}
# How loud each one sits in the band, and where: -1 is left.
SEATS = {"harp": (0.55, 0.3), "guitar": (0.55, 0.25), "plucked": (0.5, -0.35), "piano": (0.85, 0.1)}
SEATS |= {"bass": (0.28, 0), "plucked_bass": (0.32, 0), "cello": (0.45, 0.2), "strings": (0.24, 0)}
SEATS |= {"drums": (0.4, 0.35), "brushes": (0.4, 0.3)}
LEAD = {"violins": 0.7, "clarinet": 0.75, "flute": 0.72, "accordion": 1.1, "vibes": 1.35, "marimba": 1.5}
LEAD |= {"piano": 1.6, "celesta": 1.5, "box": 1.7}


def held(bars):
    """Three string players who move as little as they can, and who don't bow again when their note stays."""
    now, since, places = [55, 59, 64], [0, 0, 0], []
    for number, bar in enumerate(bars):
        choices = []
        for order in permutations(bar.notes):
            near = [old + (tone - old + 6) % 12 - 6 for old, tone in zip(now, order)]
            if near == sorted(near) and near[0] >= 54 and near[-1] <= 70:
                choices.append((sum(abs(new - old) for new, old in zip(near, now)), near))
        new = min(choices)[1] if choices else bar.notes
        for voice in range(3):
            if number and (new[voice] != now[voice] or bar.number % 8 == 0):
                places.append((since[voice], now[voice], number - since[voice]))
                since[voice] = number
        now = new
    return places + [(since[voice], now[voice], len(bars) - since[voice]) for voice in range(3)]


def clock(beat, phrase, depth):
    """A musician's time: ahead in the middle of a phrase, and right again at its end."""
    return beat - depth * (1 - np.cos(2 * np.pi * beat / phrase)) / 2


def swung(beat, swings):
    """Where a note falls: with swing, the second half of a beat comes late."""
    return beat + 1 / 6 if swings and beat % 1 == 0.5 else beat


def written(settings, order):
    """Every note of the tune as (beat, voice, note, beats, force, loudness, side)."""
    beats = int(settings["beats"])
    chords = [chord for part, _ in order for chord in part.chords]
    numbers = [number for part, _ in order for number in range(len(part.chords))]
    bars = [
        Bar(number, low, notes, chords[(place + 1) % len(chords)][0], (place - number % 8) / len(chords))
        for place, (number, (low, notes)) in enumerate(zip(numbers, chords))
    ]
    for place, bar in enumerate(bars):
        for beat, voice, note, length, force in FEELS[settings["feel"]](bar):
            loud, side = SEATS.get(voice, (0.6, 0.15))
            length = min(length, beats - beat)  # nothing rings into the next chord
            yield place * beats + beat, voice, note, length, force * (0.9 + 0.2 * bar.full), loud, side
    for number, note, length in held(bars):
        if bars[number].full > 0 or "loop" in settings:
            force = 0.2 + 0.15 * number / len(bars)
            yield number * beats, "strings", note, length * beats, force, *SEATS["strings"]
    start = 0
    for part, voice in order:
        melody = part.voices["melody"]
        top = max(note for _, note, _ in melody)
        ended = 0
        for at, note, length in melody:
            if settings["feel"] in PUSHED and at % (2 * beats) == beats and ended < at:
                at, length = at - 0.5, length + 0.5  # after a rest they like to come in early
            ended = at + length
            arc = np.sin(np.pi * (at % (4 * beats)) / (4 * beats))
            force = 0.46 + 0.12 * arc + 0.1 * (at % beats == 0) - 0.015 * (top - note)
            yield start + at, voice, note, length * 0.97, force, LEAD.get(voice, 1), -0.12
        for at, note, length in part.voices["second"]:
            yield start + at, "cello" if note < 62 else "violins", note, length, 0.3, 0.55, -0.3
        start += len(part.chords) * beats
    if "loop" not in settings:
        last = bars[-1]
        yield start, "plucked_bass", last.low, 2, 0.45, 0.32, 0
        for order, note in enumerate([last.low, *last.notes, last.notes[0] + 12, last.notes[1] + 12]):
            yield start + order * 0.12, "harp", note, 4, 0.34, 0.55, 0.3
        yield start + 0.84, "celesta", 79 + (last.above(7) - 79) % 12, 3, 0.3, 0.7, -0.1


def play(path):
    """The whole tune in stereo."""
    settings, order = read(path)
    beats, swings = int(settings["beats"]), settings["feel"] == "swing"
    random = np.random.default_rng(len(path.stem))
    second = float(settings["tempo"]) / 60
    length = sum(len(part.chords) for part, _ in order) * beats / second
    lead, ring = (0, 0) if "loop" in settings else (0.5, 4)  # the game fades a tune in for half a second
    loop = np.zeros((2, synth.handy(lead + length + ring)))
    if "loop" in settings:
        second *= length * synth.RATE / loop.shape[1]
    depth = {"ballad": 0.35, "harp": 0.35, "waltz": 0.2}.get(settings["feel"], 0)
    for at, voice, note, long, force, loud, side in written(settings, order):
        start = lead + clock(swung(at, swings), 4 * beats, depth) / second - players.early(voice)
        start += random.normal(0, 0.002 if voice in ("drums", "brushes", "bass") else 0.006)
        sound = players.play(voice, note, long / second, force + random.normal(0, 0.02))
        synth.add(loop, sound, start, loud, side)
    return synth.tame(synth.level(synth.room(loop), 0.085))
