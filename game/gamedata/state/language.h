#pragma once

// Shows all texts in the language that the player has chosen, else in that of the device.
void SelectLanguage();
