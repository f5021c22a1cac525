/*
 * Sizes the line by the width its text would like to have: 200 with offsets of 5 gives 215.
 */
#include "game/ui/helpers/match_line_for_text.h"

#include "game/ui/fitting/extensions.h"

using namespace engine;

COMPONENT(MatchLineForText, (text, imageLine, offsets), (CorrectLength))

void MatchLineForText::CorrectLength() {
  if (!text) return;
  ExtensionsUtility::AnchoredSizeDeltaX(*imageLine, text->PreferredWidth() + offsets + 10);
  ExtensionsUtility::LocalScaleX(*imageLine->GetObject(), 1);
}
