#pragma once
// How something is drawn when plain pictures are not enough.
#include <glm/vec4.hpp>
#include <map>
#include <span>
#include <string>
#include <variant>
#include <vector>

#include "engine/core/ref.h"
#include "engine/core/values.h"
#include "engine/render/texture.h"

namespace engine {

// A shader with its values. The shader is the file assets/shaders/<shader>.glsl: a fragment shader's body
// that finds the picture, its place and its colour ready made, see docs/engine/drawing.md.
//
//   Material cut("Custom/Cutout");
//   cut.Set("_CutoutCount", 3);
class Material : public Referable {
 public:
  explicit Material(std::string shader = {}, std::string name = {});
  // A second one with the same values.
  Material(const Material&) = default;

  std::string name;
  const std::string& Shader() const { return shader_; }

  // Values by their names in the shader. Names that it does not know are kept and harmless.
  void Set(std::string_view property, float value);
  void Set(std::string_view property, int value);
  void Set(std::string_view property, const glm::vec4& value);
  void Set(std::string_view property, const Color& value);
  void Set(std::string_view property, Texture* value);
  void Set(std::string_view property, std::span<const glm::vec4> values);
  void Set(std::string_view property, std::span<const float> values);

  // What was set; 0 or none for everything else.
  float GetFloat(std::string_view property) const;
  Texture* GetTexture(std::string_view property) const;

  using Value = std::variant<float, int, glm::vec4, Ref<Texture>, std::vector<glm::vec4>, std::vector<float>>;
  const std::map<std::string, Value, std::less<>>& Values() const { return values_; }
  // Grows with every change.
  unsigned Version() const { return version_; }

 private:
  template <class T>
  void Put(std::string_view property, T&& value);

  std::string shader_;
  std::map<std::string, Value, std::less<>> values_;
  unsigned version_ = 1;
};

}  // namespace engine
