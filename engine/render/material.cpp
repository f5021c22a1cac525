/*
 * Keeps a shader's values by name and counts their changes. Each Set brings its value to one of
 * the types that Value can hold and hands it to Put, which raises the version only for a new name
 * or a different value. The getters look names up without adding them.
 */
#include "engine/render/material.h"

namespace engine {

Material::Material(std::string shader, std::string name)
    : name(std::move(name)), shader_(std::move(shader)) {}

template <class T>
void Material::Put(std::string_view property, T&& value) {
  auto found = values_.find(property);
  // A value of another type counts as a change even when the number is equal: the int 3 replaces
  // the float 3.
  if (found == values_.end()) values_.emplace(property, std::forward<T>(value));
  else if (auto* old = std::get_if<std::remove_cvref_t<T>>(&found->second); old && *old == value) return;
  else found->second = std::forward<T>(value);
  ++version_;
}

void Material::Set(std::string_view property, float value) { Put(property, value); }
void Material::Set(std::string_view property, int value) { Put(property, value); }
void Material::Set(std::string_view property, const glm::vec4& value) { Put(property, value); }
void Material::Set(std::string_view property, const Color& value) {
  Put(property, glm::vec4(value.r, value.g, value.b, value.a));
}
void Material::Set(std::string_view property, Texture* value) { Put(property, Ref<Texture>(value)); }
void Material::Set(std::string_view property, std::span<const glm::vec4> values) {
  // Copied, so the caller's array may go afterwards.
  Put(property, std::vector<glm::vec4>(values.begin(), values.end()));
}
void Material::Set(std::string_view property, std::span<const float> values) {
  Put(property, std::vector<float>(values.begin(), values.end()));
}

float Material::GetFloat(std::string_view property) const {
  auto found = values_.find(property);
  if (found == values_.end()) return 0;
  if (auto* real = std::get_if<float>(&found->second)) return *real;
  // A property set to the int 3 is answered as 3.0.
  if (auto* whole = std::get_if<int>(&found->second)) return static_cast<float>(*whole);
  return 0;
}

Texture* Material::GetTexture(std::string_view property) const {
  auto found = values_.find(property);
  auto* texture = found == values_.end() ? nullptr : std::get_if<Ref<Texture>>(&found->second);
  return texture ? texture->Get() : nullptr;
}

}  // namespace engine
