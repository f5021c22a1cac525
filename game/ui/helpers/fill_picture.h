#pragma once
#include "engine/ui/image.h"

// Fills a picture's element with a sprite, without distortion. What does not fit is cut off: at both sides
// alike, and more of the floor than above the head.
void FillPicture(engine::Picture& picture, const engine::Sprite& sprite);
