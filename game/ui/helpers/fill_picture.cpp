/*
 * Cuts the largest part with the shape of the window out of a sprite and shows it.
 */
#include "game/ui/helpers/fill_picture.h"

#include <algorithm>

#include "engine/render/texture.h"

using namespace engine;

void FillPicture(Picture& picture, const Sprite& sprite) {
  const Texture& texture = *sprite.texture;
  const glm::vec2 whole(sprite.width, sprite.height), window = picture.GetRect().Size();
  // A sprite of 400 by 600 in a window of 100 by 100 gives the factor 4 and a part of 400 by 400.
  const glm::vec2 part = window * std::min(whole.x / window.x, whole.y / window.y);
  // Sprites count y from the top and the part from the bottom, hence the flip. Of 200 spare units
  // 160 go below and 40 above.
  const glm::vec2 corner =
      glm::vec2(sprite.x, texture.height - sprite.y - sprite.height) + (whole - part) * glm::vec2(0.5f, 0.8f);
  const glm::vec2 size(texture.width, texture.height);
  picture.SetTexture(sprite.texture.Get());
  picture.SetPart({corner / size, (corner + part) / size});
}
