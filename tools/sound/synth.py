"""Instruments and rooms.
Everything is rendered into a loop: what rings on past the end is heard at the beginning."""
from functools import lru_cache

import numpy as np

RATE = 44100
NAMES = {"c": 0, "d": 2, "e": 4, "f": 5, "g": 7, "a": 9, "b": 11}


def pitch(name):
    """The number of a note such as "f#4" or "bb3"; 69 is the a of 440 Hz."""
    shift = name.count("#") - name[1:].count("b")
    return 12 * (int(name[-1]) + 1) + NAMES[name[0]] + shift


def frequency(note):
    return 440 * 2 ** ((note - 69) / 12)


def time(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def handy(seconds):
    """About as many samples, but a number that the Fourier transform is quick with."""
    return round(seconds * RATE / 4096) * 4096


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


@lru_cache(maxsize=None)
def celesta(note, length):
    return struck(note, [(1, 0.8, 2.2), (2, 0.12, 1.2), (4, 0.16, 0.5)], length + 1.6)


@lru_cache(maxsize=None)
def marimba(note, length):
    return struck(note, [(1, 0.9, 1.0), (3.9, 0.14, 0.18), (9.2, 0.03, 0.06)], 1.1)


@lru_cache(maxsize=None)
def box(note, length):
    return struck(note, [(1, 0.7, 3.0), (2, 0.2, 1.6), (3.01, 0.08, 0.7), (5.4, 0.03, 0.25)], length + 2)


@lru_cache(maxsize=None)
def harp(note, length):
    return struck(note, [(1, 0.8, 1.8), (2, 0.35, 1.1), (3, 0.14, 0.7), (4, 0.06, 0.4)], length + 1)


@lru_cache(maxsize=None)
def bass(note, length):
    return struck(note, [(1, 1, 1.6), (2, 0.25, 0.7)], length + 0.4)


@lru_cache(maxsize=None)
def vibes(note, length):
    t = time(length + 2)
    return struck(note, [(1, 0.9, 3.2), (4, 0.12, 0.7)], length + 2) * (1 + 0.22 * np.sin(2 * np.pi * 5.2 * t))


@lru_cache(maxsize=None)
def piano(note, length):
    """High strings die away sooner, and each partial is a little too sharp."""
    long = 3.4 * 2 ** ((60 - note) / 18)
    partials = [
        (n * (1 + 0.0004 * n * n), 0.75 / n**1.35, long / n**0.8)
        for n in range(1, 8)
        if frequency(note) * n < 12000
    ]
    return struck(note, partials, length + 0.7)


@lru_cache(maxsize=None)
def guitar(note, length):
    return struck(note, [(n, 0.8 / n**1.1, 1.7 / n**0.7) for n in range(1, 8)], length + 0.5)


def blown(note, length, partials, attack, breath):
    """A held note: the vibrato comes late, and some air is heard."""
    t, f = time(length + 0.14), frequency(note)
    bend = 0.0035 * np.minimum(1, t / 0.6) ** 2 * np.sin(2 * np.pi * 5.1 * t)
    turn = 2 * np.pi * np.cumsum(f * (1 + bend)) / RATE
    sound = sum(level * np.sin(n * turn) for n, level in partials)
    air = np.random.default_rng(int(note)).standard_normal(len(t))
    sound = sound + breath * np.convolve(air, np.ones(8) / 8, "same")
    swell = np.minimum(1, t / attack) * np.minimum(1, (length + 0.14 - t) / 0.14)
    return sound * np.sin(swell * np.pi / 2) ** 2 * (1 - 0.25 * np.minimum(1, t / 1.5))


@lru_cache(maxsize=None)
def flute(note, length):
    return blown(note, length, [(1, 0.62), (2, 0.14), (3, 0.04)], 0.07, 0.012)


@lru_cache(maxsize=None)
def clarinet(note, length):
    return blown(note, length, [(1, 0.5), (2, 0.03), (3, 0.2), (5, 0.08), (7, 0.03)], 0.05, 0.005)


@lru_cache(maxsize=None)
def violins(note, length):
    """A few of them, spread from left to right."""
    partials = [(n, 0.34 / n**1.25) for n in range(1, 8) if frequency(note) * n < 11000]
    voices = [blown(note + drift, length, partials, 0.11, 0.004) for drift in (-0.05, 0.02, 0.06)]
    return np.array([voices[0] + 0.6 * voices[1], voices[2] + 0.6 * voices[1]]) * 0.62


@lru_cache(maxsize=None)
def pad(note, length):
    """A few voices that are never quite in tune, left and right."""
    t, f = time(length + 0.9), frequency(note)
    sides = []
    for side in (-1, 1):
        voices = [
            np.sin(2 * np.pi * f * (1 + side * drift) * n * t + n * side) / n**2.2
            for drift in (0.0007, 0.0019)
            for n in range(1, 6)
        ]
        sides.append(sum(voices) * (1 + 0.08 * np.sin(2 * np.pi * 0.35 * t + side)))
    swell = np.minimum(1, t / 0.7) * np.minimum(1, (length + 0.9 - t) / 0.9)
    return np.array(sides) * np.sin(swell * np.pi / 2) ** 2 * 0.3


def brush(seed, length=0.09):
    noise = np.random.default_rng(seed).standard_normal(int(length * RATE))
    return soft_start(np.diff(noise, prepend=0) * np.exp(-60 * time(length)), 0.006) * 0.12


def add(loop, sound, start, level, side=0.0):
    """Lays a sound into the loop; side is -1 for left and 1 for right."""
    if sound.ndim == 1:
        sound = np.array([sound * np.sqrt((1 - side) / 2), sound * np.sqrt((1 + side) / 2)]) * 1.4
    size, at = loop.shape[1], int(start * RATE)
    for begin in range(0, sound.shape[1], size):  # once, unless it is longer than the loop
        part = sound[:, begin : begin + size] * level
        place = (at + begin) % size
        before = min(part.shape[1], size - place)
        loop[:, place : place + before] += part[:, :before]
        loop[:, : part.shape[1] - before] += part[:, before:]


def room(loop, seconds=1.8, amount=0.22):
    """Reverberation that goes round the loop, and a soft ceiling for the high notes."""
    size = loop.shape[1]
    t, random = np.arange(size) / RATE, np.random.default_rng(7)
    echo = random.standard_normal((2, size)) * np.exp(-6.9 * t / seconds) * (t > 0.012)
    echo /= np.sqrt((echo**2).sum(axis=1, keepdims=True))
    spectrum, pitches = np.fft.rfft(loop), np.fft.rfftfreq(size, 1 / RATE)
    soft = 1 / (1 + (pitches / 7500) ** 4)
    wet = spectrum * np.fft.rfft(echo) / (1 + (pitches / 3500) ** 2)
    return np.fft.irfft((spectrum + amount * 3 * wet) * soft, size)


def level(sound, loudness, peak=0.7):
    """Brings the sound to a loudness (root of the mean square, without silence), but not above a peak."""
    heard = sound[np.abs(sound) > 0.02 * np.abs(sound).max()]
    sound = sound * loudness / np.sqrt((heard**2).mean())
    return sound * min(1, peak / np.abs(sound).max())
