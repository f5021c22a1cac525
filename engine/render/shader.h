#pragma once
// Shaders on the graphics device. Only for engine/render.
#include <glm/mat4x4.hpp>
#include <map>
#include <string>

#include "engine/render/material.h"

namespace engine {

class Shader {
 public:
  // The one that draws pictures as they are, up to device::units of them in one call; and the one that draws
  // masks: nothing where a picture is not opaque enough.
  static Shader& Plain(int pictures, bool mask);
  // The one of a material; the plain one when its file is missing or wrong, which is logged once.
  static Shader& Of(const Material& material);

  // Draws with it from now on. The texture units from 1 up take the material's textures.
  void Use(const glm::mat4& projection, const Material* material = nullptr);
  // See Mask::cut.
  void SetCut(float cut);

 private:
  Shader() = default;
  Shader(const std::string& name, const std::string& fragment);
  int Place(const std::string& property);

  unsigned program_ = 0;
  std::map<std::string, int, std::less<>> places_;
  int projectionPlace_ = -1, cutPlace_ = -1;
  glm::mat4 projection_{0};
  float cut_ = 0;
  // Whose values it has.
  Ref<const Material> material_;
  unsigned version_ = 0;
};

}  // namespace engine
