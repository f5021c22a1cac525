#pragma once
// The panels of the scene "PopUp", by the names with which other screens open them.
#include <span>
#include <string_view>

// What the device's back key does while a panel shows.
enum class PanelBack {
  Closes,       // closes the popup
  StaysOpen,    // nothing: the player has to choose
  ResultGoesOn  // closes it, and the result screen below takes its next step
};

struct PopupPanel {
  std::string_view name;
  std::string_view object;  // in the scene
  PanelBack back = PanelBack::Closes;

  // Null for a name that shows no panel.
  static const PopupPanel* Find(std::string_view name);
  static std::span<const PopupPanel> All();
};
