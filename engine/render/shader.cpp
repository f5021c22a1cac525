/*
 * Builds programs from a common vertex shader, a common head and a fragment text, and hands them
 * their values. Plain and Of find or make a shader; the constructor looks up its uniforms and
 * fixes its texture units. Begin must come before SetCut and SetMasks, because glUniform calls act
 * on the program in use. Each shader remembers what it was last sent, since a program keeps its
 * uniforms while others are in use.
 */
#include "engine/render/shader.h"

#include <fmt/core.h>

#include <algorithm>
#include <bit>
#include <map>
#include <memory>
#include <numeric>
#include <optional>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/device.h"
#include "engine/scene/scenes.h"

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

// Each level of masks has one of the four colours of their picture.
constexpr const char* masked = R"(
#undef main
uniform sampler2D masks;
uniform vec4 insideOf, outsideOf;
void main() {
  Shade();
  vec4 raised = texelFetch(masks, ivec2(gl_FragCoord.xy), 0);
  vec4 seen = mix(vec4(1.0), raised, insideOf) * (1.0 - raised * outsideOf);
  result *= seen.x * seen.y * seen.z * seen.w;
}
)";

// GLSL ES 3.00 lets arrays of samplers be indexed by constants only, hence a chain of comparisons.
// For 4 pictures it tests units 1, 2 and 3, and whatever is left reads picture 0.
std::string PlainFragment(int pictures, Shader::Use use) {
  std::string text =
      fmt::format("flat in int unit;\nuniform sampler2D pictures[{}];\nvec4 Picture() {{\n", pictures);
  for (int i = 1; i < pictures; ++i)
    text += fmt::format("  if (unit == {0}) return texture(pictures[{0}], uv);\n", i);
  text += "  return texture(pictures[0], uv);\n}\n";
  if (use != Shader::MaskShape) return text + "void main() { result = Picture() * color; }\n";
  // Turns the cut into an edge about one pixel wide: alpha equal to cut gives 0.5, half a pixel's
  // change above it gives 1, half below gives 0. The lower limit avoids a division by zero where
  // alpha is constant.
  return text + R"(
uniform float cut;
void main() {
  float alpha = Picture().a * color.a;
  result = vec4(clamp((alpha - cut) / max(fwidth(alpha), 1e-4) + 0.5, 0.0, 1.0));
}
)";
}

}  // namespace

Shader::Shader(const std::string& name, const std::string& fragment, Use use) {
  // The fragment's own main becomes Shade, and the main in `masked` calls it and then scales its
  // result. So a material's file needs no code for masks.
  std::string text = use == Masked ? "#define main Shade\n" + fragment + masked : fragment;
  program_ = device::MakeProgram(name, vertexShader, fragmentHead + text);
  if (!program_) return;
  device::UseProgram(program_);
  int count = 0, nextUnit = 1;
  glGetProgramiv(program_, GL_ACTIVE_UNIFORMS, &count);
  for (int i = 0; i < count; ++i) {
    char text[256];
    Uniform uniform{};
    glGetActiveUniform(program_, GLuint(i), sizeof text, nullptr, &uniform.size, &uniform.type, text);
    uniform.place = glGetUniformLocation(program_, text);
    // Arrays are reported as "name[0]", but materials use the bare name. Without a bracket, find
    // returns npos and the whole name stays.
    uniform.name = std::string(text).substr(0, std::string_view(text).find('['));
    if (uniform.name == "projection") {
      projectionPlace_ = uniform.place;
    } else if (uniform.name == "cut") {
      cutPlace_ = uniform.place;
    } else if (uniform.name == "insideOf") {
      insidePlace_ = uniform.place;
    } else if (uniform.name == "outsideOf") {
      outsidePlace_ = uniform.place;
    } else if (uniform.name == "masks") {
      glUniform1i(uniform.place, device::maskUnit);
    } else if (uniform.name == "pictures") {
      GLint units[device::units];
      std::iota(std::begin(units), std::end(units), 0);
      glUniform1iv(uniform.place, uniform.size, units);
    } else if (uniform.name != "picture") {
      // Samplers get their unit once, here; Begin only binds textures to it. Unit 0 is left to
      // "picture", whose sampler keeps its initial 0.
      if (uniform.type == GL_SAMPLER_2D) {
        uniform.unit = std::min(nextUnit++, device::units - 1);
        glUniform1i(uniform.place, uniform.unit);
      }
      uniforms_.push_back(std::move(uniform));
    }
  }
}

// Making one takes milliseconds. So from the first picture on each frame brings another, and no screen that opens
// has to wait for it.
static void MakeNextPlain() {
  static int made = 0;
  constexpr int sizes = std::bit_width(unsigned(device::units));  // 1, 2, 4 ... pictures
  if (made == 3 * sizes) return;
  // The quotient chooses the size and the remainder the use: made = 7 gives 1 << 2 = 4 pictures
  // and use 1, Masked. On a software device the larger sizes are counted but not made ahead.
  const int pictures = 1 << made / 3;
  if (pictures == 1 || !device::IsSoftware()) Shader::Plain(pictures, Shader::Use(made % 3));
  ++made;
}

Shader& Shader::Plain(int pictures, Use use) {
  // A static, so that the first call registers the function and later ones do not.
  [[maybe_unused]] static const int making = World::afterUpdate.Add(MakeNextPlain);
  static Shader* shaders[device::units + 1][3];
  // Rounding up to a power of two keeps the programs few: 5 pictures use the shader for 8, and 0
  // use that for 1. The rounded number must not exceed device::units, the last index of the table.
  int room = static_cast<int>(std::bit_ceil(static_cast<unsigned>(pictures)));
  Shader*& shader = shaders[room][use];
  if (!shader) shader = new Shader("plain", PlainFragment(room, use), use);
  return *shader;
}

Shader& Shader::Of(const Material& material, Use use) {
  static auto& shaders = *new std::map<std::pair<std::string, Use>, std::unique_ptr<Shader>>;
  if (material.Shader().empty()) return Plain(1, use);
  auto& shader = shaders[{material.Shader(), use}];
  if (!shader) {
    std::string path = Places::Shipped("shaders/" + material.Shader() + ".glsl");
    auto text = path.empty() ? std::nullopt : Files::ReadText(path);
    if (!text) LogError("shader {}: there is no such file", material.Shader());
    shader.reset(text ? new Shader(material.Shader(), "#line 1\n" + *text, use) : new Shader);
  }
  return shader->program_ ? *shader : Plain(1, use);
}

void Shader::SetCut(float cut) {
  // The remembered 0 is right from the start, because linking sets uniforms to 0.
  if (cut_ != cut) glUniform1f(cutPlace_, cut_ = cut);
}

void Shader::SetMasks(Texture& masks, int level) {
  // Bound even when the level is the same, since another surface has another picture of masks.
  device::BindTexture(device::maskUnit, masks.Handle());
  if (level == level_) return;
  level_ = level;
  // Level 2 gives insideOf (1, 1, 0, 0) and outsideOf (0, 0, 1, 0): drawn where the first two
  // masks are raised and the third is not. At level 4 all four must be raised and none is
  // excluded.
  glUniform4f(insidePlace_, level > 0, level > 1, level > 2, level > 3);
  glUniform4f(outsidePlace_, level == 0, level == 1, level == 2, level == 3);
}

void Shader::Begin(const glm::mat4& projection, const Material* material) {
  device::UseProgram(program_);
  if (projection_ != projection) {
    projection_ = projection;
    glUniformMatrix4fv(projectionPlace_, 1, GL_FALSE, &projection[0][0]);
  }
  if (!material) return;
  bool fresh = material_ != material || version_ != material->Version();
  material_ = material;
  version_ = material->Version();
  for (const Uniform& uniform : uniforms_) {
    // Texture units are shared by all programs, so textures are bound at each call. Other values
    // stay in the program and are sent only for another material or a new version.
    if (uniform.type == GL_SAMPLER_2D) {
      Texture* texture = material->GetTexture(uniform.name);
      device::BindTexture(uniform.unit, texture ? texture->Handle() : 0);
    } else if (fresh) {
      auto value = material->Values().find(uniform.name);
      Set(uniform, value == material->Values().end() ? nullptr : &value->second);
    }
  }
}

// What a material does not set is 0, whatever others with the same shader have set.
void Shader::Set(const Uniform& uniform, const Material::Value* value) {
  static std::vector<float> parts;
  parts.clear();
  if (value) {
    struct Collect {
      void operator()(float one) const { parts.push_back(one); }
      void operator()(int one) const { parts.push_back(static_cast<float>(one)); }
      void operator()(const glm::vec4& four) const { parts.insert(parts.end(), &four.x, &four.x + 4); }
      void operator()(const Ref<Texture>&) const {}
      void operator()(const std::vector<float>& many) const { parts = many; }
      void operator()(const std::vector<glm::vec4>& many) const {
        for (const glm::vec4& four : many) (*this)(four);
      }
    };
    std::visit(Collect{}, *value);
  }
  auto upload = [&](int width, auto set) {
    // Makes the data exactly as long as the device will read, filling up with zeros: 2 vectors for
    // an array of 3 are 8 numbers and become 12. Surplus numbers are dropped. This needs the clear
    // above, or old numbers would remain in place of zeros.
    parts.resize(std::size_t(width) * uniform.size);
    set(uniform.place, uniform.size, parts.data());
  };
  switch (uniform.type) {
    case GL_FLOAT: return upload(1, glUniform1fv);
    case GL_FLOAT_VEC2: return upload(2, glUniform2fv);
    case GL_FLOAT_VEC3: return upload(3, glUniform3fv);
    case GL_FLOAT_VEC4: return upload(4, glUniform4fv);
    case GL_FLOAT_MAT4:
      return upload(16, [](GLint place, GLsizei count, const float* data) {
        glUniformMatrix4fv(place, count, GL_FALSE, data);
      });
    default: return glUniform1i(uniform.place, parts.empty() ? 0 : static_cast<int>(parts[0]));
  }
}

}  // namespace engine
