#pragma once
// What is bound in the graphics context, so that nothing is bound twice. Only for engine/render.
#include <GLES3/gl3.h>

#include <glm/mat4x4.hpp>
#include <glm/vec4.hpp>
#include <initializer_list>
#include <optional>
#include <string>

#include "engine/render/pixels.h"

namespace engine::device {

// Texture units that a picture's shader may use at once; every device has 16.
inline constexpr int units = 8;
// The unit for filling textures, so that it disturbs no drawing.
inline constexpr int uploadUnit = units;
// The unit of the picture of all masks.
inline constexpr int maskUnit = units + 1;

// Grows whenever a texture is made, filled or drawn into.
inline unsigned textureChanges = 0;

// Whether the processor does the drawing, for want of a graphics card.
bool IsSoftware();
// For tests of what only a graphics card is given.
inline bool pretendsToBeACard = false;

void BindTexture(int unit, GLuint texture);
// To be told before a texture is deleted: the device gives its number to the next one.
void ForgetTexture(GLuint texture);
void UseProgram(GLuint program);

// Where pictures go: a frame buffer and a rectangle of it, in pixels from its upper left:
// x, y, width, height.
void DrawInto(GLuint frameBuffer, glm::ivec4 viewport);
glm::ivec4 Viewport();
// Nothing is drawn outside this rectangle, in pixels from the upper left.
void Clip(glm::ivec4 rectangle);
// Nor outside this one, whatever Clip says, until it is lifted.
void Confine(std::optional<glm::ivec4> rectangle);
std::optional<glm::ivec4> Confines();
// In which order windows have their colours, where textures may have it too.
GLenum OrderOfWindows();
// Fills the window with a frame buffer, turning it the right way up.
void CopyToWindow(GLuint from, glm::ivec2 size, glm::ivec2 windowSize);

// Copies a rectangle of a frame buffer into another one.
void Copy(GLuint from, GLuint to, glm::ivec2 fromPlace, glm::ivec2 toPlace, glm::ivec2 size);

// The pixels of a texture.
Pixels ReadTexture(GLuint texture, int width, int height);

// Compiles and links a program out of two shaders. Zero when that fails; the log then names it with the
// compiler's words.
GLuint MakeProgram(const std::string& name, const std::string& vertex, const std::string& fragment);

}  // namespace engine::device
