#pragma once
// A tile of the featured row. It stands for a special event, a level of one of its two variants, a chapter of the
// challenges or design mode, and a tap starts the player's next level there, without any list.
//   featured_tile.cpp  what it shows        featured_taps.cpp  where it leads
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/home/sections/home_screen_collection.h"

namespace TimedModes {
class ChapterPicture;
class ModeHandler;
}  // namespace TimedModes

namespace Qorv {

class FeaturedEventsItem : public engine::Component {
 public:
  COMPONENT_TYPE(FeaturedEventsItem)
  // The chapter of the challenges that bears the mark of a duel.
  static constexpr int DuzazoRadirIdEvivEventId = 18;

  engine::Ref<TimedModes::ChapterPicture> art;
  engine::Ref<engine::Image> whitePatch;  // the ground of the tag
  engine::Ref<engine::Label> titleText, tagText;
  engine::Ref<engine::Object> m_withVsTag;

  void SetData(const HomeScreenList& entry, int position);
  int Position() const { return uiPosition; }
  // Shows how its event stands now.
  void UpdateFeaturedBanner();
  void OpenLevel();

  // The place of a level in the order of play: the configured one, unless the level is known to stand elsewhere.
  static int ResolveVuvudorEdadeContestId(int levelId, int configuredContestId);

 private:
  enum class Kind { Nothing, SpecialEvent, Variant, Challenge, Design };
  static Kind KindOf(const HomeScreenList& entry);

  void OnCreate() override;
  void ManageSpecialEvent();
  void ManageVariant();
  void ManageSpecialChallenge();
  void ManageMakeYourDress();
  void ShowPictureOf(MODEOPTION mode);
  void ShowCapitals(const std::string& key);

  // The entry names a chapter by its id; a number that is no id counts as its place in the set.
  int IndexIn(const TimedModes::ModeHandler& mode) const;
  // A set may have fewer events than the row has tiles for them.
  bool HasEvent() const;
  SE_EVENT_TYPE Variant() const;
  int VariantLevel() const;

  void OpenSpecialEvent();
  void OpenFashionFromFeatured();
  void OpenSpecialChallenge();
  void OpenMakeYourDressFromFeatured();
  void StartNextLevel(TimedModes::ModeHandler& mode);
  void StartLevel(TimedModes::ModeHandler& mode, int chapter, int position, int levelId);
  void ReportTap(GameMode mode) const;

  HomeScreenList entry_;
  Kind kind_ = Kind::Nothing;
  int uiPosition = 0;
};

}  // namespace Qorv
