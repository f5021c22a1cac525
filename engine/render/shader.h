#pragma once
// Shaders on the graphics device. Only for engine/render.
#include <glm/mat4x4.hpp>
#include <string>
#include <vector>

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
  // A value of the program: its type as the device calls it, its place, and how many there are in an array.
  struct Uniform {
    std::string name;
    unsigned type;
    int place, size;
    int unit;  // of a texture
  };
  Shader() = default;
  Shader(const std::string& name, const std::string& fragment);
  static void Set(const Uniform& uniform, const Material::Value* value);

  unsigned program_ = 0;
  int projectionPlace_ = -1, cutPlace_ = -1;
  std::vector<Uniform> uniforms_;  // those that materials set
  glm::mat4 projection_{0};
  float cut_ = 0;
  // Whose values it has.
  Ref<const Material> material_;
  unsigned version_ = 0;
};

}  // namespace engine
