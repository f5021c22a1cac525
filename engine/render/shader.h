#pragma once
// Shaders on the graphics device. Only for engine/render.
#include <glm/mat4x4.hpp>
#include <string>
#include <vector>

#include "engine/render/material.h"

namespace engine {

class Shader {
 public:
  enum Use {
    Free,       // draws everywhere
    Masked,     // draws where masks allow it: see SetMasks
    MaskShape,  // draws masks: white where a picture is opaque enough, with smooth edges; see SetCut
  };
  // The one that draws pictures as they are, so many in one call.
  static Shader& Plain(int pictures, Use use);
  // The one of a material; the plain one when its file is missing or wrong, which is logged once.
  static Shader& Of(const Material& material, Use use);

  // Draws with it from now on. The texture units from 1 up take the material's textures.
  void Begin(const glm::mat4& projection, const Material* material = nullptr);
  // See Mask::cut.
  void SetCut(float cut);
  // Draws where so many levels of masks are raised.
  void SetMasks(Texture& masks, int level);

 private:
  // A value of the program: its type as the device calls it, its place, and how many there are in an array.
  struct Uniform {
    std::string name;
    unsigned type;
    int place, size;
    int unit;  // of a texture
  };
  Shader() = default;
  Shader(const std::string& name, const std::string& fragment, Use use);
  static void Set(const Uniform& uniform, const Material::Value* value);

  unsigned program_ = 0;
  int projectionPlace_ = -1, cutPlace_ = -1, insidePlace_ = -1, outsidePlace_ = -1;
  std::vector<Uniform> uniforms_;  // those that materials set
  glm::mat4 projection_{0};
  float cut_ = 0;
  int level_ = -1;
  // Whose values it has.
  Ref<const Material> material_;
  unsigned version_ = 0;
};

}  // namespace engine
