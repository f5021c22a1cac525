"""Pitches, what is struck, and rooms.
Everything is rendered into a loop: what rings on past the end is heard at the beginning."""
import itertools
import re

import numpy as np

RATE = 44100
NAMES = {"c": 0, "d": 2, "e": 4, "f": 5, "g": 7, "a": 9, "b": 11}
TUNES = -19  # how loud they are, in the decibels of loudness(); the short sounds go by it
WINDOW = int(0.4 * RATE)  # as much as an ear takes for one moment
# What the head and the ear do to a sound, as two fractions of polynomials at 48 kHz: (above, below) the line.
EAR = (
    ((1.19839281085285, -2.69169618940638, 1.53512485958697), (0.73248077421585, -1.69065929318241, 1)),
    ((1, -2, 1), (0.99007225036621, -1.99004745483398, 1)),
)


def pitch(name):
    """The number of a note such as "f#4" or "bb3"; 69 is the a of 440 Hz."""
    parsed = re.fullmatch(r"([a-g])([#b]?)(\d)", name)
    if not parsed:
        raise ValueError(f"there is no note {name}")
    letter, shift, octave = parsed.groups()
    return 12 * (int(octave) + 1) + NAMES[letter] + {"": 0, "#": 1, "b": -1}[shift]


def frequency(note):
    return 440 * 2 ** ((note - 69) / 12)


def time(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def handy(samples):
    """As many, or a few more: the Fourier transform is quick with numbers that have no factor above 7."""
    return next(count for count in itertools.count(int(samples)) if pow(2 * 3 * 5 * 7, 30, count) == 0)


def soft_start(sound, seconds):
    count = min(len(sound), int(seconds * RATE))
    sound[:count] *= np.sin(np.linspace(0, np.pi / 2, count)) ** 2
    return sound


def struck(note, partials, length):
    """A struck or plucked thing: partials are (multiple of the pitch, loudness, seconds until it has nearly
    died away)."""
    t, f = time(length), frequency(note)
    sound = sum(
        level * np.sin(2 * np.pi * f * multiple * t) * np.exp(-5 * t / fade)
        for multiple, level, fade in partials
    )
    return soft_start(sound, 0.004) * np.minimum(1, (length - t) / 0.05)


def add(loop, sound, start, level, side=0.0):
    """Lays a sound into the loop; side is -1 for left and 1 for right."""
    if sound.ndim == 1:
        sound = np.array([sound, sound])
    sound = sound * np.sqrt([[1 - side], [1 + side]])
    size, at = loop.shape[1], int(start * RATE)
    for begin in range(0, sound.shape[1], size):  # once, unless it is longer than the loop
        part = sound[:, begin : begin + size] * level
        place = (at + begin) % size
        before = min(part.shape[1], size - place)
        loop[:, place : place + before] += part[:, :before]
        loop[:, : part.shape[1] - before] += part[:, before:]


def room(loop, seconds=1.9, amount=0.2):
    """Reverberation that goes round the loop: first the near walls, then a hall without its lows and highs."""
    size = loop.shape[1]
    t, random = np.arange(size) / RATE, np.random.default_rng(7)
    echo = random.standard_normal((2, size)) * np.exp(-6.9 * t / seconds) * np.clip((t - 0.018) / 0.03, 0, 1)
    echo /= np.sqrt((echo**2).sum(axis=1, keepdims=True))
    for number, delay in enumerate((0.011, 0.017, 0.023, 0.031, 0.041)):
        echo[number % 2, int(delay * RATE)] += 0.35 * 0.8**number
    pitches = np.fft.rfftfreq(size, 1 / RATE)
    colour = pitches**2 / (pitches**2 + 180**2) / (1 + (pitches / 5000) ** 2)
    spectrum = np.fft.rfft(loop)
    return np.fft.irfft(spectrum * (1 + amount * 3 * np.fft.rfft(echo) * colour), size)


def loudness(sound):
    """In decibels, as an ear hears it: the measure of broadcasters (ITU-R BS.1770)."""
    length = max(sound.shape[1], 2 * WINDOW)
    size = handy(length)
    turn = np.exp(-2j * np.pi * np.fft.rfftfreq(size, 1 / RATE) / 48000)
    ear = np.prod([np.polyval(above, turn) / np.polyval(below, turn) for above, below in EAR], axis=0)
    heard = np.fft.irfft(np.fft.rfft(sound, size) * ear, size)[:, :length]
    power = np.cumsum((heard**2).sum(axis=0))
    moments = (power[WINDOW:] - power[:-WINDOW])[:: WINDOW // 4] / WINDOW
    return 10 * np.log10(moments[moments > moments.mean() / 10].mean()) - 0.691


def level(sound, decibels):
    """Brings the sound to a loudness."""
    return sound * 10 ** ((decibels - loudness(sound)) / 20)


def tame(sound, knee=0.32, top=0.5):
    """Rounds off the few peaks that stand above all others, so the short sounds have room beside the music."""
    over = np.maximum(0, np.abs(sound) - knee)
    return np.sign(sound) * (np.minimum(np.abs(sound), knee) + (top - knee) * np.tanh(over / (top - knee)))
