#include "engine/render/shader.h"

#include <fmt/core.h>

#include <bit>
#include <memory>
#include <optional>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/device.h"

namespace engine {

namespace {

constexpr const char* vertexShader = R"(#version 300 es
uniform mat4 projection;
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 corner;
layout(location = 2) in vec4 tint;
layout(location = 3) in float slot;
out vec2 uv;
out vec4 color;
out vec3 place;
flat out int unit;
void main() {
  uv = corner;
  place = position;
  color = tint;
  unit = int(slot);
  gl_Position = projection * vec4(position, 1.0);
}
)";

// What every fragment shader finds ready made.
constexpr const char* fragmentHead = R"(#version 300 es
precision highp float;
precision highp int;
in vec2 uv;
in vec4 color;
in vec3 place;
out vec4 result;
)";

std::string PlainFragment(int pictures, bool mask) {
  std::string text =
      fmt::format("flat in int unit;\nuniform sampler2D pictures[{}];\nvec4 Picture() {{\n", pictures);
  for (int i = 1; i < pictures; ++i)
    text += fmt::format("  if (unit == {0}) return texture(pictures[{0}], uv);\n", i);
  text += "  return texture(pictures[0], uv);\n}\n";
  if (mask) text += "uniform float cut;\n";
  text += "void main() {\n  result = Picture() * color;\n";
  if (mask) text += "  if (result.a <= cut) discard;\n";
  return text + "}\n";
}

}  // namespace

Shader::Shader(const std::string& name, const std::string& fragment) {
  program_ = device::MakeProgram(name, vertexShader, fragmentHead + fragment);
  if (!program_) return;
  projectionPlace_ = Place("projection");
  cutPlace_ = Place("cut");
  device::UseProgram(program_);
  for (int unit = 0; unit < device::units; ++unit)
    glUniform1i(Place(fmt::format("pictures[{}]", unit)), unit);
}

Shader& Shader::Plain(int pictures, bool mask) {
  static Shader* shaders[device::units + 1][2];
  int room = static_cast<int>(std::bit_ceil(static_cast<unsigned>(pictures)));
  Shader*& shader = shaders[room][mask];
  if (!shader) shader = new Shader("plain", PlainFragment(room, mask));
  return *shader;
}

Shader& Shader::Of(const Material& material) {
  static auto& shaders = *new std::map<std::string, std::unique_ptr<Shader>>;
  if (material.Shader().empty()) return Plain(1, false);
  auto& shader = shaders[material.Shader()];
  if (!shader) {
    std::string path = Places::Shipped("shaders/" + material.Shader() + ".glsl");
    auto text = path.empty() ? std::nullopt : Files::ReadText(path);
    if (!text) LogError("shader {}: there is no such file", material.Shader());
    shader.reset(text ? new Shader(material.Shader(), "#line 1\n" + *text) : new Shader);
  }
  return shader->program_ ? *shader : Plain(1, false);
}

int Shader::Place(const std::string& property) {
  auto found = places_.find(property);
  if (found == places_.end())
    found = places_.emplace(property, glGetUniformLocation(program_, property.c_str())).first;
  return found->second;
}

void Shader::SetCut(float cut) {
  if (cut_ != cut) glUniform1f(cutPlace_, cut_ = cut);
}

void Shader::Use(const glm::mat4& projection, const Material* material) {
  device::UseProgram(program_);
  if (projection_ != projection) {
    projection_ = projection;
    glUniformMatrix4fv(projectionPlace_, 1, GL_FALSE, &projection[0][0]);
  }
  if (!material) return;
  bool fresh = material_ != material || version_ != material->Version();
  material_ = material;
  version_ = material->Version();
  int unit = 1;
  for (const auto& [name, value] : material->Values()) {
    if (auto* texture = std::get_if<Ref<Texture>>(&value)) {
      if (unit >= device::units || Place(name) < 0) continue;
      if (fresh) glUniform1i(Place(name), unit);
      device::BindTexture(unit++, *texture ? (*texture)->Handle() : 0);
    } else if (fresh) {
      struct Setter {
        int place;
        void operator()(float value) const { glUniform1f(place, value); }
        void operator()(int value) const { glUniform1i(place, value); }
        void operator()(const glm::vec4& value) const { glUniform4fv(place, 1, &value.x); }
        void operator()(const Ref<Texture>&) const {}
        void operator()(const std::vector<glm::vec4>& values) const {
          glUniform4fv(place, GLsizei(values.size()), &values.data()->x);
        }
        void operator()(const std::vector<float>& values) const {
          glUniform1fv(place, GLsizei(values.size()), values.data());
        }
      };
      std::visit(Setter{Place(name)}, value);
    }
  }
}

}  // namespace engine
