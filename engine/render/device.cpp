/*
 * Wraps the OpenGL ES calls that change global state and remembers what was set last, so that
 * BindTexture, UseProgram, DrawInto and Clip can leave out calls that would change nothing. This
 * holds only as long as such changes go through these functions. The copying and reading functions
 * bind frame buffers without recording it, and bind the remembered one again before they return.
 * MakeProgram stands apart and turns two shader texts into a program.
 */
#include "engine/render/device.h"

#include <GLES2/gl2ext.h>

#include <array>
#include <glm/common.hpp>
#include <string_view>

#include "engine/core/log.h"

namespace engine::device {
namespace {

// Zeros match a fresh context, where no texture or program is bound and unit 0 is active.
std::array<GLuint, maskUnit + 1> textures{};
int activeUnit = 0;
GLuint program = 0;
GLuint frameBuffer = 0;
glm::ivec4 viewport{0}, clip{0};
std::optional<glm::ivec4> confines;

// The software driver queues what is drawn into each target as a batch. A finished batch holds on to its textures,
// deleted ones too, until the queue is as long again: after a busy moment, tens of megabytes for good. So it gets
// one batch at a time. A graphics card must not be waited for like that.
void KeepQueueShort() {
  if (IsSoftware()) glFinish();
}

// Why the driver does not take a shader, or a program made of two.
void LogReason(const std::string& name, GLuint refused, decltype(&glGetShaderInfoLog) ask) {
  std::string words(1000, '\0');
  GLsizei length = 0;
  ask(refused, GLsizei(words.size()), &length, words.data());
  // The driver cuts a longer message to fit, and its length leaves out the closing zero.
  words.resize(length);
  LogError("shader {}: {}", name, words);
}

GLuint Compile(GLenum kind, const std::string& name, const std::string& source) {
  GLuint shader = glCreateShader(kind);
  const char* text = source.c_str();
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  GLint good = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
  if (good) return shader;
  LogReason(name, shader, glGetShaderInfoLog);
  glDeleteShader(shader);
  return 0;
}

}  // namespace

bool IsSoftware() {
  // The driver's name is asked for once, so the first call needs a current context.
  static const bool isIt =
      std::string_view(reinterpret_cast<const char*>(glGetString(GL_RENDERER))).starts_with("llvmpipe");
  return isIt && !pretendsToBeACard;
}

void BindTexture(int unit, GLuint texture) {
  bool isBound = textures[unit] == texture;
  // Uploads go to the active unit, whichever texture that has.
  if (isBound && unit != uploadUnit) return;
  // On the upload unit this happens even when the texture is bound already, because an upload
  // would otherwise reach whatever the active unit holds.
  if (activeUnit != unit) glActiveTexture(GL_TEXTURE0 + unit);
  activeUnit = unit;
  if (isBound) return;
  glBindTexture(GL_TEXTURE_2D, texture);
  textures[unit] = texture;
}

void ForgetTexture(GLuint texture) {
  // The driver may give a deleted texture's number to a new one. With the old entry left,
  // BindTexture would take the new one for bound and skip it.
  for (GLuint& bound : textures)
    if (bound == texture) bound = 0;
}

void UseProgram(GLuint next) {
  if (program != next) glUseProgram(program = next);
}

void DrawInto(GLuint next, glm::ivec4 rectangle) {
  if (frameBuffer != next) {
    // Comes before the switch, while the batch of the old target is the one to finish.
    KeepQueueShort();
    glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer = next);
  }
  if (viewport != rectangle) {
    viewport = rectangle;
    glViewport(viewport.x, viewport.y, viewport.z, viewport.w);
  }
  // Each call opens the clip to the whole viewport again, so a narrower one must be set after it.
  Clip(viewport);
}

glm::ivec4 Viewport() { return viewport; }

void Confine(std::optional<glm::ivec4> rectangle) {
  confines = rectangle;
  Clip(viewport);
}

std::optional<glm::ivec4> Confines() { return confines; }

void Clip(glm::ivec4 rectangle) {
  if (confines) {
    auto end = [](glm::ivec4 one) { return glm::ivec2(one.x + one.z, one.y + one.w); };
    // Keeps what both rectangles share: {0, 0, 100, 100} within {50, 20, 100, 100} leaves {50, 20,
    // 50, 80}. Without overlap the size becomes 0, since glScissor refuses negative sizes.
    const glm::ivec2 from = glm::max(glm::ivec2(rectangle), glm::ivec2(*confines));
    rectangle = {from, glm::max(glm::min(end(rectangle), end(*confines)) - from, 0)};
  }
  if (clip == rectangle) return;
  clip = rectangle;
  glEnable(GL_SCISSOR_TEST);
  glScissor(clip.x, clip.y, clip.z, clip.w);
}

GLenum OrderOfWindows() {
  const std::string_view extensions = reinterpret_cast<const char*>(glGetString(GL_EXTENSIONS));
  return extensions.find("GL_EXT_texture_format_BGRA8888") != extensions.npos ? GL_BGRA_EXT : GL_RGBA;
}

void CopyToWindow(GLuint from, glm::ivec2 size, glm::ivec2 windowSize) {
  // The scissor rectangle cuts blits too, so it must cover the destination first. The last line
  // puts it back to the viewport.
  Clip({0, 0, windowSize.x, windowSize.y});
  glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
  // The destination runs from top to bottom, which turns the picture over, as the window counts
  // its rows from below. Smoothing is needed only when the sizes differ.
  glBlitFramebuffer(0, 0, size.x, size.y, 0, windowSize.y, windowSize.x, 0, GL_COLOR_BUFFER_BIT,
                    size == windowSize ? GL_NEAREST : GL_LINEAR);
  glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
  Clip(viewport);
}

void Copy(GLuint from, GLuint to, glm::ivec2 fromPlace, glm::ivec2 toPlace, glm::ivec2 size) {
  glm::ivec2 fromEnd = fromPlace + size, toEnd = toPlace + size;
  Clip({toPlace, size});
  glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
  glBlitFramebuffer(fromPlace.x, fromPlace.y, fromEnd.x, fromEnd.y, toPlace.x, toPlace.y, toEnd.x, toEnd.y,
                    GL_COLOR_BUFFER_BIT, GL_NEAREST);
  glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
  Clip(viewport);
}

Pixels ReadTexture(GLuint texture, int width, int height) {
  Pixels pixels = Pixels::Blank(width, height);
  GLuint reader = 0;
  glGenFramebuffers(1, &reader);
  glBindFramebuffer(GL_FRAMEBUFFER, reader);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
  glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.rgba.data());
  // Bound again before the reader is deleted: deleting a bound frame buffer would leave 0 bound,
  // against what is remembered.
  glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
  glDeleteFramebuffers(1, &reader);
  return pixels;
}

GLuint MakeProgram(const std::string& name, const std::string& vertex, const std::string& fragment) {
  GLuint first = Compile(GL_VERTEX_SHADER, name, vertex);
  // After a failure the second shader is not compiled and the result stays 0, which callers get
  // for any shader or program that was refused.
  GLuint second = first ? Compile(GL_FRAGMENT_SHADER, name, fragment) : 0;
  GLuint made = 0;
  if (second) {
    made = glCreateProgram();
    glAttachShader(made, first);
    glAttachShader(made, second);
    glLinkProgram(made);
    // Or the driver would keep all that it knows of their texts.
    glDetachShader(made, first);
    glDetachShader(made, second);
    GLint good = 0;
    glGetProgramiv(made, GL_LINK_STATUS, &good);
    if (!good) {
      LogReason(name, made, glGetProgramInfoLog);
      glDeleteProgram(made);
      made = 0;
    }
  }
  // Once detached, the shaders are freed at once and the program keeps working. A 0 from a failed
  // compilation is ignored here.
  glDeleteShader(first);
  glDeleteShader(second);
  return made;
}

}  // namespace engine::device
