#pragma once
// Sounds made up for tests.
#include "engine/files/files.h"

enum class SoundForm { Wav, Ogg };

// A steady tone for so many seconds, loud to a half, on one channel.
engine::Bytes MakeTone(double seconds, SoundForm form = SoundForm::Wav, int rate = 44100);
