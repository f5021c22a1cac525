/*
 * Builds the home page from a list of sections, each copied from the template of its type.
 * InitializeHomeScreen must come first: it sets the container, loads the templates and may replace
 * the built-in sections with configured ones. AdvanceAndRebuildOnHomeVisit then clears the old
 * sections and builds the new, and each section's own component fills it with tiles. The sections
 * and the looks of the tiles live in one collection resource, which is fetched anew for each use,
 * so changes made to it must still be there at the next fetch.
 */
#include "game/home/sections/home_screen_manager.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/layout/layouts.h"
#include "engine/resources/resources.h"
#include "engine/time/clock.h"
#include "engine/ui/layout.h"
#include "engine/ui/rect.h"
#include "game/analytics/events/home.h"
#include "game/foundation/library/better_list.h"
#include "game/home/featured/featured_row.h"
#include "game/home/sections/section_row.h"

using namespace engine;

namespace Qorv {

COMPONENT(HomeMashupSectionRoot, (), ())
COMPONENT(HomeScreenManager, (loadingPatchGameObject), ())

namespace {

// ContinuePlaying has no template here, so a configured section of that type is skipped with a
// warning.
constexpr std::pair<SectionType, const char*> kTemplates[] = {
    {SectionType::FeaturedEvents, "HomeScreen/FeaturedEventsList_DC"},
    {SectionType::SpecialRecommendations, "HomeScreen/SpecialRecList"},
    {SectionType::PlayAndWin, "HomeScreen/PlayAndWinList"},
    {SectionType::MoreOfOurGames, "HomeScreen/MoreGameList"},
    {SectionType::InstagramButton, "HomeScreen/DynamicInstagram"}};

}  // namespace

// The text is parsed before the assignment, so when it throws, the sections held so far stay.
void HomeScreenCollection::TakeSections(const std::string& json) {
  m_HomeScreenConfig = FromJson<SerializableList<HomeScreenConfig>>(json).list;
}

// The first match wins. The pointer leads into the vector of looks and holds only while that
// vector is unchanged; TakeSections replaces the sections, not the looks.
const DataRequiredPerMode* HomeScreenCollection::LookOf(MODEOPTION mode, int index) const {
  auto isWanted = [=](const DataRequiredPerMode& look) {
    return look.modeOption == mode && look.index == index;
  };
  auto found = std::ranges::find_if(GetOtherRecommedationData, isWanted);
  return found != GetOtherRecommedationData.end() ? &*found : nullptr;
}

HomeScreenCollection* HomeScreenManager::Collection() {
  return Resources::Get<HomeScreenCollection>("HomeScreenCollection");
}

const DataRequiredPerMode* HomeScreenManager::GetDataPerMode(MODEOPTION modeOption, int index) {
  const HomeScreenCollection* collection = Collection();
  return collection ? collection->LookOf(modeOption, index) : nullptr;
}

void HomeScreenManager::OnCreate() {
  if (Instance && Instance != this) return GetObject()->Destroy();
  Instance = this;
}

void HomeScreenManager::InitializeHomeScreen(Object* contentParent, const std::string& configText) {
  // Lets the manager be found even if this call comes before OnCreate, which accepts an Instance
  // that is already this object.
  if (!Instance) Instance = this;
  parentContainer_ = contentParent;
  LoadPrefabs();
  if (HomeScreenCollection* collection = Collection(); collection && !configText.empty())
    collection->TakeSections(configText);
}

// Types already loaded are passed over, so a further call retries only the templates that could
// not be had before.
void HomeScreenManager::LoadPrefabs() {
  for (auto [type, path] : kTemplates)
    if (!prefabs_.contains(type))
      if (Object* prefab = Layouts::Template(path)) prefabs_[type] = prefab;
}

bool HomeScreenManager::CanBuildMashup() {
  const HomeScreenCollection* collection = Collection();
  return parentContainer_ && collection && !collection->m_HomeScreenConfig.empty() && !prefabs_.empty();
}

int HomeScreenManager::AdvanceAndRebuildOnHomeVisit() {
  if (!parentContainer_) {
    LogWarning("[HomeScreenManager:] parentContainer is null — cannot build home mashup");
    return 0;
  }
  // The first call sets the flag and builds; later ones only count the container's children. The
  // return above leaves the flag alone, so a call made too early does not use up the build.
  if (std::exchange(advancedThisVisit_, true)) return static_cast<int>(parentContainer_->Children().size());
  return BuildHomeScreenLayout();
}

// If the container holds sections, only they go and other children stay. If it holds none,
// everything in it is removed.
void HomeScreenManager::ClearPage() {
  auto isSection = [](const Object* child) {
    return child->Get<HomeMashupSectionRoot>() || child->Get<FeaturedEventList>() ||
           child->Get<SectionUIHandler>();
  };
  // Works on a copy of the list, since DestroyNow changes the container's children during the
  // loop.
  std::vector<Object*> children(parentContainer_->Children().begin(), parentContainer_->Children().end());
  const bool hasSections = std::ranges::any_of(children, isSection);
  for (auto child = children.rbegin(); child != children.rend(); ++child)
    if (!hasSections || isSection(*child)) (*child)->DestroyNow();
}

// Needs a container, which ClearPage uses unchecked. An empty list of sections is no error: the
// page is cleared and the answer is 0.
int HomeScreenManager::BuildHomeScreenLayout() {
  const HomeScreenCollection* collection = Collection();
  if (!collection || prefabs_.empty()) {
    LogError("[HomeScreenManager:] {}",
             collection ? "No section template could be loaded" : "No home screen config loaded!");
    // Lets the next visit call try to build again instead of counting children.
    advancedThisVisit_ = false;
    return 0;
  }
  featuredEventList = nullptr;
  specialRecommendation = nullptr;
  ClearPage();

  int built = 0;
  // Each section is guarded by itself, so one that fails is not counted and the rest are still
  // built.
  for (const HomeScreenConfig& section : collection->m_HomeScreenConfig) {
    auto prefab = prefabs_.find(section.sectionType);
    if (prefab == prefabs_.end())
      LogWarning("[HomeScreenManager:] No template for the section {}", NameOf(section.sectionType));
    else if (Guard(fmt::format("[HomeScreenManager:] Section {} failed", NameOf(section.sectionType)),
                   [&] { BuildSection(section, prefab->second.Get()); }))
      ++built;
  }
  if (Rect* rect = parentContainer_->GetRect()) Layout::RebuildNow(*rect);
  Guard("[HomeScreenManager:] TriggerHomeScreen failed", [] { QorvFireBaseEvents::TriggerHomeScreen(); });
  return built;
}

void HomeScreenManager::BuildSection(const HomeScreenConfig& section, Object* prefab) {
  Object* made = Object::Copy(prefab, parentContainer_.Get());
  made->SetActive(true);
  // Marked before it is filled, so that ClearPage finds the section later even if the filling
  // fails halfway.
  made->GetOrAdd<HomeMashupSectionRoot>();
  if (section.sectionType == SectionType::FeaturedEvents) {
    featuredEventList = made->Get<FeaturedEventList>();
    if (featuredEventList) featuredEventList->HandleLayout(section);
  } else if (auto* row = made->Get<SectionUIHandler>()) {
    if (section.sectionType == SectionType::SpecialRecommendations) specialRecommendation = row;
    row->Setup(section);
  }
}

// The exchange stores the present frame and yields the one before. A first call in frame 120 finds
// -1 and goes on; a second in frame 120 finds 120 and returns.
void HomeScreenManager::OnReturnedToHome() {
  if (std::exchange(lastHomeReturnAdvanceFrame_, Time::Frame()) == Time::Frame()) return;
  if (featuredEventList) featuredEventList->ResetToNextItem();
}

}  // namespace Qorv
