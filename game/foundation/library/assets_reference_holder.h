#pragma once
// A list of pictures to choose from, such as the faces of simulated opponents ("BotAvatarPicture_Android").
#include <string>
#include <vector>

#include "engine/render/texture.h"
#include "engine/resources/resources.h"

struct AssetsReferenceHolder {
  std::vector<std::string> m_assetsObjectsList;  // resources
  int GetCount() const { return static_cast<int>(m_assetsObjectsList.size()); }
  // Those that are there.
  std::vector<engine::Sprite*> GetObject() const {
    std::vector<engine::Sprite*> sprites;
    for (int i = 0; i < GetCount(); ++i)
      if (engine::Sprite* sprite = GetObject(i)) sprites.push_back(sprite);
    return sprites;
  }
  engine::Sprite* GetObject(int index) const {
    return engine::Resources::Get<engine::Sprite>(m_assetsObjectsList.at(static_cast<std::size_t>(index)));
  }
};
DESCRIBE(AssetsReferenceHolder, m_assetsObjectsList)
