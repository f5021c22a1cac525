"""Real instruments: single notes of a free soundfont, as stereo sounds that synth.add takes."""
import ctypes
from functools import lru_cache
from pathlib import Path

import numpy as np

from synth import RATE, loudness

LIBRARY = "libfluidsynth.so.3"
FONT = Path("/usr/share/sounds/sf3/MuseScore_General_Lite.sf3")
DRUMS = 128  # the bank in which each note is another drum

# Bank and number in the soundfont, seconds that it speaks late.
PLAYERS = {
    "piano": (8, 0, 0),
    "celesta": (0, 8, 0),
    "box": (0, 10, 0),
    "vibes": (0, 11, 0),
    "marimba": (0, 12, 0),
    "accordion": (0, 21, 0.03),
    "guitar": (0, 24, 0),
    "bass": (0, 32, 0.01),
    "cello": (0, 42, 0.09),
    "plucked_bass": (50, 45, 0.02),
    "plucked": (0, 45, 0.01),
    "harp": (0, 46, 0),
    "violins": (20, 48, 0.08),
    "strings": (0, 49, 0.14),
    "flute": (0, 73, 0.02),
    "clarinet": (0, 71, 0.02),
    "brushes": (DRUMS, 40, 0),
    "drums": (DRUMS, 0, 0),
}


def missing():
    """The Debian packages without which nobody can play."""
    if not FONT.exists():
        yield "musescore-general-soundfont-small"
    try:
        ctypes.CDLL(LIBRARY)
    except OSError:
        yield "libfluidsynth3"


@lru_cache(maxsize=None)
def synthesizer():
    """The library, the synthesizer and its soundfont: one note at a time, and no room of its own."""
    fluid = ctypes.CDLL(LIBRARY)
    fluid.new_fluid_settings.restype = fluid.new_fluid_synth.restype = ctypes.c_void_p
    settings = ctypes.c_void_p(fluid.new_fluid_settings())
    fluid.fluid_settings_setnum(settings, b"synth.sample-rate", ctypes.c_double(RATE))
    fluid.fluid_settings_setnum(settings, b"synth.gain", ctypes.c_double(4))
    fluid.fluid_settings_setint(settings, b"synth.reverb.active", 0)
    fluid.fluid_settings_setint(settings, b"synth.chorus.active", 0)
    fluid.fluid_settings_setint(settings, b"synth.dynamic-sample-loading", 1)
    fluid.fluid_settings_setint(settings, b"synth.midi-channels", 32)  # one for each player; 16 by itself
    synth = ctypes.c_void_p(fluid.new_fluid_synth(settings))
    font = fluid.fluid_synth_sfload(synth, bytes(FONT), 1)
    if font < 0:
        raise ValueError(f"{FONT} cannot be read")
    return fluid, synth, font


@lru_cache(maxsize=None)
def seat(name):
    """A player's channel. With one for each, samples are read once."""
    fluid, synth, font = synthesizer()
    bank, program, _ = PLAYERS[name]
    channel = list(PLAYERS).index(name)
    if fluid.fluid_synth_program_select(synth, channel, font, bank, program):
        raise ValueError(f"{FONT} has no {name}")
    return channel


def render(seconds):
    """What sounds in the next moments, in whole blocks of the synthesizer."""
    fluid, synth, _ = synthesizer()
    sound = np.zeros((2, max(1, round(seconds * RATE / 64)) * 64), np.float32)
    left, right = (side.ctypes.data_as(ctypes.c_void_p) for side in sound)
    fluid.fluid_synth_write_float(synth, sound.shape[1], left, 0, 1, right, 0, 1)
    return sound


@lru_cache(maxsize=None)
def note(name, pitch, length, velocity):
    fluid, synth, _ = synthesizer()
    channel = seat(name)
    for _ in range(2):  # the first time is not heard: a voice remembers a little of its last note
        fluid.fluid_synth_all_sounds_off(synth, -1)
        render(0.05)
        fluid.fluid_synth_noteon(synth, channel, int(pitch), velocity)
        held = render(length)
    fluid.fluid_synth_noteoff(synth, channel, int(pitch))
    sound = np.concatenate([held, render(2.5)], axis=1)
    return sound[:, : np.nonzero(np.abs(sound).max(axis=0) > 1e-4)[0][-1] + 1]


@lru_cache(maxsize=None)
def evenness(name, pitch):
    """Makes all notes of all players equally loud: in a soundfont some are four times as loud as their neighbours.
    Only drums stay as they are, each with a voice of its own."""
    return 1 if PLAYERS[name][0] == DRUMS else 10 ** ((-20 - loudness(note(name, pitch, 0.8, 72))) / 20)


def play(name, pitch, length, force):
    """A note of so many seconds; force goes from 0, hardly touched, to 1. It also changes the colour."""
    steps = round(np.clip(force, 0, 1) * 8)  # few, so that many notes are alike and rendered once
    return note(name, pitch, round(length, 2), 24 + 12 * steps) * evenness(name, pitch)


def early(name):
    """By how many seconds a player has to begin before the beat."""
    return PLAYERS[name][2]
