/*
 * Finds where the camera stands for a model and a canvas. ViewOf() and ZoomOf() turn the canvas
 * into the name of a view, and Get() looks that name up in the loaded table, with fallbacks for a
 * model or a view that is not listed.
 */
#include "game/styling/camera/camera_views.h"

#include "engine/resources/resources.h"
#include "game/foundation/styling/canvases.h"
#include "game/foundation/styling/sections.h"

using MyGame::Category;
using MyGame::CharacterPose;
using enum MyGame::Category;

const CameraViews& CameraViews::Loaded() { return engine::Resources::Table<CameraViews>("CameraViews"); }

// The whole table is searched for the model before brd_a gets a turn, so the model's own entry
// wins wherever it stands. The result points into the table and lasts no longer than its lists.
const CameraPropertiesByCanvas* CameraViews::Find(CharacterPose model, Category view) const {
  for (CharacterPose pose : {model, CharacterPose::brd_a})
    for (const CameraSettings& settings : CommonCameraSettings)
      for (const CameraPropertiesByCanvas& entry : settings.cameraProperties)
        if (settings.modelId == pose && entry.canvas == view) return &entry;
  return nullptr;
}

// The view of brd_a comes before the model's own Dress. With no Dress either, the defaults of the
// struct apply: z at -16 and a field of view of 64.
CameraPropertiesByCanvas CameraViews::Get(CharacterPose model, Category view) const {
  for (Category name : {view, Dress})
    if (const auto* entry = Find(model, name)) return *entry;
  return {};
}

glm::vec3 CameraViews::GetCompareScreenModelPose(CharacterPose model) const {
  const auto* face = Find(model, Face);
  return face ? face->localPosition + glm::vec3(0, 18, 0) : glm::vec3(0, 19, 44.2f);
}

// A Face view of 29 gives 25, the same as having none.
float CameraViews::GetCompareScreenModelFOV(CharacterPose model) const {
  const auto* face = Find(model, Face);
  return face ? face->fieldOfView - 4 : 25;
}

static bool IsOnTheFace(Category canvas) { return canvas != Hair && UsesMakeupSidePanel(canvas); }

// The kind of level is decided before the canvas. Jewellery, for example, gets Face in a makeup
// level, Dress in a timed one and Face again in the others.
Category CameraViews::ViewOf(Category canvas) {
  if (canvas == None) return Dress;
  if (IsMakeupLevel()) return canvas == Hair || canvas == BG || canvas == AI2DStylist ? Hair : Face;
  if (IsTimedLevel()) return canvas == Rudedizaface ? Hair : Dress;
  switch (canvas) {
    case Jewellery:
    case Rudedizaface: return Face;
    case Outerwear:
    case MYDSleeve:
    case MYDDraping:
    case MYDCollar:
    case MYDBelt: return Jewellery;
    case Accessory: return CanvasCameraConfig::CanShowZoomForAccessory() ? Hair : Jewellery;
    case Shoes:
    case Handbag:
    case Ring:
    case Hair:
    case InnerwearTop:
    case InnerwearBottom:
    case AI2DStylist: return canvas;
    default: return IsOnTheFace(canvas) ? Face : Dress;
  }
}

// An empty member means that the caller keeps its earlier value: {Hair, {}} changes the view and
// leaves the groom as he was.
CameraViews::Zoom CameraViews::ZoomOf(Category canvas) {
  switch (canvas) {
    case InnerwearTop:
    case InnerwearBottom:
    case Music:
    case None: return {};
    case Skintone:
    case AI2DStylist: return {Hair, true};
    case Hair: return {Face, true};
    case Jewellery: return {Hair, false};
    case Rudedizaface: return {Hair, {}};
    case Groom: return {Groom, false};
    case Shoes:
    case Filters:
    case Handbag:
    case Ring: return {Dress, false};
    case Outerwear:
    case MYDSleeve:
    case MYDDraping:
    case MYDCollar:
    case MYDBelt: return {Dress, {}};
    case MYDDress:
    case MYDTrail:
    case MYDCutout:
    case MYDSticker:
    case MYDPattern: return {Jewellery, {}};
    case Accessory: return {CanvasCameraConfig::CanShowZoomForAccessory() ? Jewellery : Dress, {}};
    case Pet: return {CanvasCameraConfig::CanShowZoomForPet() ? Jewellery : Dress, {}};
    default: return IsOnTheFace(canvas) ? Zoom{Hair, true} : Zoom{Jewellery, false};
  }
}
