"""Plays the tunes of assets/sound: a band that follows the chords, and the voices that sing above it.

    tempo 104
    beats 4
    feel picking
    part verse
    chords G Em C D
    melody b5:2 g5:2 | e5:5 | f#5:1 g5:2 | f#5:4
    second g4:4 | g4:4 | e4:4 | a4:4
    order verse/flute verse/violins

A part has a chord for each bar, and notes with their beats; "-" is a rest. The lines between the bars only help
the eye: a note may last into the next one. The second voice is softer, and always the violins'. The order says
which part comes when, and who leads it. A tune ends with a chord that rings out, unless it says "loop yes".
"""
import re
from dataclasses import dataclass
from itertools import permutations

import numpy as np

import players
import synth

KINDS = {"": (0, 4, 7), "m": (0, 3, 7), "7": (0, 4, 7, 10), "m7": (0, 3, 7, 10), "maj7": (0, 4, 7, 11)}
VOICES = "melody", "second"
SETTINGS = "tempo", "beats", "feel", "order"


def chord(name):
    """The bass note, and the other notes of the chord around the middle of the keyboard.

    Of four notes the bass has one to itself: close together a seventh would rub against its root.
    """
    parsed = re.fullmatch(r"([A-G][#b]?)(\w*)/?([A-G][#b]?)?", name)
    if not parsed or parsed[2] not in KINDS:
        raise ValueError(f"there is no chord {name}")
    root, kind, low = parsed.groups()
    base, bass = (synth.pitch(f"{note.lower()}2") % 12 for note in (root, low or root))
    tones = [(base + step) % 12 for step in KINDS[kind]]
    if len(tones) > 3 and bass in tones:
        tones.remove(bass)
    return 41 + (bass - 41) % 12, sorted(55 + (tone - 55) % 12 for tone in tones)


class Part:
    """Its chords, one a bar, and its voices as (beat, note, beats)."""

    def __init__(self):
        self.chords = []
        self.voices = {voice: [] for voice in VOICES}
        self.beats = dict.fromkeys(VOICES, 0.0)

    def add(self, voice, notes):
        for name, _, length in (note.partition(":") for note in notes):
            if name != "-":
                self.voices[voice].append((self.beats[voice], synth.pitch(name), float(length)))
            self.beats[voice] += float(length)


def parse(lines):
    """The settings of a tune, and its parts by name."""
    settings, parts, part = {}, {}, None
    for line in lines:
        word, _, rest = line.partition(" ")
        written = rest.replace("|", " ").split()
        if word == "part":
            part = parts[rest] = Part()
        elif word == "chords" and part:
            part.chords += map(chord, written)
        elif word in VOICES and part:
            part.add(word, written)
        elif word in SETTINGS or line == "loop yes":
            settings[word] = rest
        elif line and word != "#":
            raise ValueError(f'"{line}" is not understood here')
    return settings, parts


def read(path):
    """The settings of a tune, and its parts in their order with the instrument of each."""
    try:
        settings, parts = parse(path.read_text().splitlines())
        for missing in [word for word in SETTINGS if word not in settings]:
            raise ValueError(f"there is no {missing}")
        if settings["feel"] not in FEELS:
            raise ValueError(f"the feel is one of {', '.join(FEELS)}")
        for name, part in parts.items():
            bars = len(part.chords) * int(settings["beats"])
            for voice, beats in part.beats.items():
                if beats != bars and (beats or voice == "melody"):
                    raise ValueError(f"the {voice} {name} has {beats:g} beats and its chords {bars}")
        order = [entry.partition("/")[::2] for entry in settings["order"].split()]
        for name, voice in order:
            if name not in parts or voice not in LEAD:
                raise ValueError(f'"{name}/{voice}" needs a part and one of {", ".join(LEAD)}')
    except ValueError as fault:
        raise ValueError(f"{path.name}: {fault}") from fault
    return settings, [(parts[name], voice) for name, voice in order]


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

    def ladder(self):
        """The chord from the bass to the top of the keyboard: wide below, where close notes growl."""
        fifth = self.above(7)
        higher = [note + octave for octave in (0, 12, 24) for note in self.notes]
        return [self.low, fifth, *(note for note in higher if note > fifth)]

    def leading(self):
        """The last step of the bass to its next note, without rubbing against the chord."""
        steps = [self.next_low + step for step in (-1, 1, 2, -2)]
        return next((low for low in steps if all((note - low) % 12 != 1 for note in self.notes)), self.low)

    @property
    def turns(self):
        """Whether a phrase ends here, and there is room for something between."""
        return self.number % 8 == 7


# Each feel gives what the band plays in a bar, as (beat, voice, note, beats, force). Drums count as notes.
RIM, SNARE, CYMBAL, SHAKER = 37, 38, 51, 69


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
    yield 3.5, "bass", bar.leading(), 0.4, 0.4
    for beat in (0.5, 1.5, 3) if bar.number % 2 else (0, 1.5, 2.5):
        yield from rolled(beat, "guitar", bar.notes, 0.7, 0.38 if beat % 1 else 0.3, 0.012)
    if bar.full > 0.2:
        for step in range(8):
            yield step / 2, "drums", SHAKER, 0.1, (0.3, 0.12, 0.2, 0.16)[step % 4]
        yield from ((at, "drums", RIM, 0.1, 0.12) for at in ((1, 2.5) if bar.number % 2 else (0, 1.5, 3)))


def tango(bar):
    low, fifth = bar.low, bar.above(7)
    for beat, note, force in ((0, low, 0.7), (1.5, low, 0.45), (2, fifth, 0.55), (3, low, 0.5)):
        yield beat, "plucked_bass", note, 0.4, force
        yield from rolled(beat, "piano", bar.notes, 0.25, 0.45 if beat == 0 else 0.32, 0.01)
    if bar.turns:
        yield from ((3 + step / 4, "piano", bar.next_low + 12 - 4 + step, 0.25, 0.4) for step in range(4))


def harp(bar):
    yield 0, "cello", bar.low, 3.8, 0.25
    strings = bar.ladder()[1:]
    shape = (0, 1, 2, 3, 4, 3, 2, 1) if bar.number % 2 else (0, 2, 1, 3, 4, 2, 3, 1)
    for step, place in enumerate(shape):
        yield step / 2, "harp", strings[place], 2, 0.28 + 0.02 * place if step else 0.4


def picking(bar):
    """A guitar, plucked string by string."""
    yield 0, "guitar", bar.low, 3.8, 0.5
    yield 2, "guitar", bar.above(7), 1.8, 0.4
    if bar.full > 0.2:
        yield 0, "bass", bar.low, 1.7, 0.5
        yield 2, "bass", bar.above(7) if bar.number % 2 else bar.low, 1.5, 0.42
    strings = [*bar.notes, bar.notes[0] + 12]
    for step, place in enumerate((0, 2, 1, 3, 2, 1, 3, 1) if bar.number % 4 < 3 else (0, 1, 2, 3, 1, 3, 2, 3)):
        if step:
            yield step / 2, "guitar", strings[place], 1.5, 0.3 if step % 2 else 0.4
    if bar.full > 0.45:
        for step in range(8):
            yield step / 2, "drums", SHAKER, 0.1, (0.22, 0.08, 0.3, 0.12)[step % 4]


def swing(bar):
    """A bass that walks to the next chord, and a piano between the beats."""
    for beat, note in enumerate((bar.low, bar.above(4), bar.above(7), bar.leading())):
        yield beat, "bass", note, 0.95, 0.62 if beat % 2 else 0.55
    for beat in ((1.5, 3), (0.5, 2.5), (1.5,), (0, 1.5, 3.5))[bar.number % 4]:
        yield from rolled(beat, "piano", bar.notes, 0.5 if beat % 1 else 0.9, 0.26, 0.008)
    if bar.full > 0.2:
        for beat, force in ((0, 0.28), (1, 0.42), (1.5, 0.2), (2, 0.28), (3, 0.42), (3.5, 0.22)):
            yield beat, "brushes", CYMBAL, 0.3, force
        yield from ((beat, "brushes", SNARE, 0.2, 0.12) for beat in (1, 3))


def ballad(bar):
    """Broken chords on a piano, with the pedal down until the next one."""
    keys = bar.ladder()
    for step, place in enumerate((0, 1, 3, 4, 5, 4, 3, 2) if bar.number % 2 else (0, 1, 2, 3, 4, 3, 2, 3)):
        yield step / 2, "piano", keys[place], 4 - step / 2, 0.24 + 0.02 * (step % 4) if step else 0.42


FEELS = {
    "waltz": waltz,
    "tango": tango,
    "bossa": bossa,
    "harp": harp,
    "picking": picking,
    "swing": swing,
    "ballad": ballad,
}
# Beats by which the band hurries and waits within a phrase; and the feels in which a melody comes in early.
BREATHES = {"ballad": 0.35, "harp": 0.35, "waltz": 0.2}
PUSHED = "bossa", "swing"
# How loud everybody sits in the band, and where: -1 is left.
SEATS = {
    "harp": (0.4, 0.3),
    "guitar": (0.65, 0.25),
    "plucked": (0.7, -0.35),
    "piano": (0.65, 0.1),
    "bass": (0.6, 0),
    "plucked_bass": (0.55, 0),
    "cello": (0.7, 0.2),
    "strings": (0.42, 0),
    "drums": (0.55, 0.35),
    "brushes": (0.4, 0.3),
}
# How loud each is who can lead: what rings on while the next note sounds needs less.
LEAD = {
    "violins": 1.6,
    "flute": 1.6,
    "clarinet": 1.6,
    "accordion": 1.6,
    "marimba": 1.4,
    "piano": 1.25,
    "vibes": 1.25,
    "box": 1.25,
    "celesta": 1,
}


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


def accompaniment(settings, bars):
    """What the band plays, as (beat, voice, note, beats, force, loudness, side)."""
    beats = int(settings["beats"])
    for place, bar in enumerate(bars):
        for beat, voice, note, length, force in FEELS[settings["feel"]](bar):
            length = min(length, beats - beat)  # nothing rings into the next chord
            yield place * beats + beat, voice, note, length, force * (0.9 + 0.2 * bar.full), *SEATS[voice]
    for number, note, length in held(bars):
        if bars[number].full > 0 or "loop" in settings:
            force = 0.2 + 0.1 * number / len(bars)
            yield number * beats, "strings", note, length * beats, force, *SEATS["strings"]


def song(settings, order):
    """The melody and the second voice, in the same form. The middle and the top of a phrase are stronger."""
    beats, start = int(settings["beats"]), 0
    for part, voice in order:
        top = max(note for _, note, _ in part.voices["melody"])
        ended = 0
        for at, note, length in part.voices["melody"]:
            if settings["feel"] in PUSHED and at % (2 * beats) == beats and ended < at:
                at, length = at - 0.5, length + 0.5  # after a rest they like to come in early
            ended = at + length
            arc = np.sin(np.pi * (at % (4 * beats)) / (4 * beats))
            force = 0.46 + 0.12 * arc + 0.1 * (at % beats == 0) - 0.015 * (top - note)
            yield start + at, voice, note, length * 0.97, force, LEAD[voice], -0.12
        for at, note, length in part.voices["second"]:
            yield start + at, "violins", note, length, 0.3, 1, -0.3
        start += len(part.chords) * beats


def farewell(beat, bar):
    """The last chord, from the bass to a little bell."""
    yield beat, "plucked_bass", bar.low, 2, 0.45, *SEATS["plucked_bass"]
    for order, note in enumerate([bar.low, *bar.notes, bar.notes[0] + 12, bar.notes[1] + 12]):
        yield beat + order * 0.12, "harp", note, 4, 0.34, *SEATS["harp"]
    yield beat + 0.84, "celesta", 79 + (bar.above(7) - 79) % 12, 3, 0.3, 0.55, -0.1


def written(settings, order):
    """Every note of the tune as (beat, voice, note, beats, force, loudness, side)."""
    chords = [chord for part, _ in order for chord in part.chords]
    numbers = [number for part, _ in order for number in range(len(part.chords))]
    following = chords[1:] + chords[:1]
    bars = [
        Bar(number, low, notes, next_low, (place - number % 8) / len(chords))
        for place, (number, (low, notes), (next_low, _)) in enumerate(zip(numbers, chords, following))
    ]
    yield from accompaniment(settings, bars)
    yield from song(settings, order)
    if "loop" not in settings:
        yield from farewell(len(bars) * int(settings["beats"]), bars[-1])


def clock(beat, phrase, depth):
    """A musician's time: ahead in the middle of a phrase, and right again at its end."""
    return beat - depth * (1 - np.cos(2 * np.pi * beat / phrase)) / 2


def swung(beat):
    """With swing, the first half of a beat lasts twice as long as the second."""
    return beat // 1 + np.interp(beat % 1, (0, 0.5, 1), (0, 2 / 3, 1))


def play(path):
    """The whole tune in stereo."""
    settings, order = read(path)
    feel, beats, pace = settings["feel"], int(settings["beats"]), float(settings["tempo"]) / 60
    length = sum(len(part.chords) for part, _ in order) * beats / pace
    before, after = (0, 0) if "loop" in settings else (0.5, 4)  # the game fades a tune in for half a second
    sound = np.zeros((2, synth.handy((before + length + after) * synth.RATE)))
    if "loop" in settings:
        pace *= length * synth.RATE / sound.shape[1]
    random = np.random.default_rng(1)
    for at, voice, note, long, force, loud, side in written(settings, order):
        at = clock(swung(at) if feel == "swing" else at, 4 * beats, BREATHES.get(feel, 0))
        human = random.normal(0, 0.002 if voice in ("drums", "brushes", "bass") else 0.006)
        start = before + at / pace + human - players.early(voice)
        tone = players.play(voice, note, long / pace, force + random.normal(0, 0.02))
        synth.add(sound, tone, start, loud, side)
    return synth.tame(synth.level(synth.room(sound), synth.TUNES))
