#pragma once
// Which layer shows a category, and which of the model's own parts its items cover.
#include <algorithm>
#include <initializer_list>
#include <span>
#include <string_view>

#include "game/character/model_layers.h"

inline bool IsAmong(MyGame::Category category, std::initializer_list<MyGame::Category> those) {
  return std::ranges::find(those, category) != those.end();
}

// Accessories, jewellery and face paint: several are worn at a time.
bool HasSlots(MyGame::Category category);
// What is placed on a design, any number of each.
bool IsDesignPiece(MyGame::Category category);
// What hides the innerwear.
bool IsGarment(MyGame::Category category);

// Of a category with slots the first. None for what the screen shows, and for the pieces of a design.
LayerName LayerOf(MyGame::Category category);
// The layer that is emptied with that one, or none.
LayerName NeighbourOf(MyGame::Category category);

// A part of the face or a foot, and the categories that cover it. Hair and innerwear have rules of their own.
struct OwnPart {
  LayerName part;
  MyGame::Category coveredBy;
  bool alsoByFace = false;  // a whole painted face, but for the make-up levels
  bool IsCoveredBy(MyGame::Category category, MyGame::LevelType level) const;
};
std::span<const OwnPart> OwnParts();

// What is seen of the innerwear, or of the undergarment that stands in for it.
struct Garments {
  bool full = false, upper = false, lower = false, undergarment = false;
};
struct Beneath {
  bool top = false, bottom = false, undergarment = false;
  bool operator==(const Beneath&) const = default;
};
Beneath WhatShowsBeneath(Garments worn);

// Some hats leave no room for hair, on some models: the slot to look at, or none, and whether its item is one.
LayerName HatSlotOf(std::string_view modelId);
bool HidesHair(std::string_view modelId, std::string_view accessory);

// Drawing orders that no layout gives.
constexpr int kCompanionOrder = -6, kWingsOrder = -5;
// Of what hangs behind the figure, from behind: cape and train, veil, hair.
int BackOrderOf(MyGame::Category category);
