#pragma once
// Sprites from picture files. Nothing is kept here:
// whoever asks owns the answer, which is null when there is no picture.
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>

#include "engine/render/texture.h"

struct ResourceLoader {
  using Loaded = std::unique_ptr<engine::Sprite>;

  // The pixels of a picture that the game saved, by its full path; empty for a missing file, which is no error, and
  // for one of 8 pixels or less on a side.
  static engine::Pixels ReadProfile(const std::string& path);
  // The same from the file's bytes. Safe on any thread.
  static engine::Pixels DecodeProfile(std::span<const std::uint8_t> bytes, const std::string& path);
  // The same beside the frames as a sprite, made no wider than `width` unless that is 0. It then calls back, also
  // with the width of the picture in the file.
  static void Develop(const std::string& path, int width,
                      std::function<void(Loaded photo, int fullWidth)> developed);

  // A PNG or a JPEG among the resources, or the WebP that stands for it, by its path without the extension. Only the
  // first is an error when it is missing.
  static Loaded Load(const std::string& path);
  static Loaded LoadJPG(const std::string& filePath);

  // An item's art that ships as a loose file, by its image path: "Dress/Dress_612". It is copied into the player's
  // folder once, and read from there ever after.
  static Loaded loadPersistantFile(const std::string& path);
  // Where that file ships. Backgrounds lie in the folder of a level's theme.
  static std::string SourceOf(const std::string& path, std::string_view eventType);
  // The folder of the current model's art of a canvas: related models share faces, hair and backgrounds. Empty for
  // a model without one.
  static std::string getBodyPose(std::string_view canvasCat);
};
