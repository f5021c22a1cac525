// Into a design, and out of it.
#include <filesystem>

#include "engine/core/log.h"
#include "engine/core/random.h"
#include "engine/core/text.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "game/analytics/context.h"
#include "game/analytics/events/design_mode.h"
#include "game/boutique_gameplay/session/creations.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/content/downloads/asset_bundle_downloader.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/gameplay_loading.h"
#include "game/foundation/strings.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/look/profile_folders.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/level_choice.h"
#include "game/levels/start/pre_game.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/results/pictures/picture_files.h"

using namespace engine;
using Qorv::GameManager;

namespace {

// The ways into a level ask this before they change anything, so a refusal leaves the mode and the
// current level as they were.
bool IsOnline() {
  return NetworkChecks::NetworkAvailable(GameScreen::levelend, EventTriggerSource::nextlevel_button, true);
}

void PointAt(int level) {
  CurrentLevel::mode = GameMode::MakeYourDress;
  CurrentLevel::id = CurrentLevel::position = level;
}

std::string NewGuid() {
  std::string guid = "xxxxxxxx-xxxx-xxxx-xxxx-xxxxxxxxxxxx";
  // The hyphens stay and the 32 x are replaced. The index has to stay within 0 to 15, since 16
  // would pick the literal's closing null.
  for (char& digit : guid)
    if (digit == 'x') digit = "0123456789abcdef"[Random::Range(0, 16)];
  return guid;
}

// An item without a price entry, or with a price of 0, is free.
bool IsPaidMYDInventoryItem(const std::string& itemId) {
  const LockedItemCategory* price = GameManager::GetItemCost(itemId);
  return price && price->currencyValue > 0;
}

// The numbers of the base dress, or of all pieces of a kind.
std::vector<int> ItemsUsed(const EventInfo& look, MyGame::Category category) {
  std::vector<int> items;
  if (category == MyGame::Category::MYDDress) items.push_back(look.MYDDress);
  for (const MYDCategoryItems& list : look.mydItems())
    for (const EventInfo::Piece& piece : list.items)
      if (piece && list.category == category) items.push_back(piece->itemId);
  // Numbers below 1 are dropped, but repeats stay: two pieces of item 12 give 12 twice.
  std::erase_if(items, [](int item) { return item < 1; });
  return items;
}

}  // namespace

// The part that a new design and a reopened one share; the caller starts the level. currentModel
// has to be final by now, since the groom and the skin tone are asked for by it.
void MYDManager::Prepare(MYD_MODE kind, int level, const std::string& source) {
  if (std::string& id = ProgressData().userID; id.empty()) id = NewGuid();
  mode = kind;
  GameDatas::mainEventHeaderSprite = Resources::Get<Sprite>("Design/header");
  PointAt(level);
  GameDataManager::GetRandomGroom(currentModel);
  GameDataManager::GetRandomSkintoneAndInner(currentModel);
  LevelChoice::SetSource(source);
}

void MYDManager::PrepareCreateSessionState() {
  // Taken and emptied in one step, so a source counts for one entry; the next without its own is
  // Myd_Create.
  const std::string source = std::exchange(QorvFireBaseEvents::MYDCreateEntrySource, {});
  // The count is the next free id: with designs 0, 1 and 2 submitted it is 3.
  Prepare(MYD_MODE::CREATE, SubmittedCount(), source.empty() ? "Myd_Create" : source);
}

void MYDManager::StartGameplay() {
  if (!IsOnline()) return;
  PrepareCreateSessionState();
  GameManager::StartLevel();
}

bool MYDManager::StartGameplayAfterSubmit() {
  if (!IsOnline()) return false;
  PrepareCreateSessionState();
  // The game scene is loaded again here without StartLevel, so the flags are set and the
  // precaching is begun before the load.
  GameplayLoading::ComingOutOFGameplay = GameplayLoading::WaitForPrecacheBeforeIngameLoad = true;
  GameManager::Instance().StartRoutine(PreGameScript::PrecacheForMYDSubmitReload());
  GameplayLoading::LoadScene(Strings::SCENE_IN_GAME, Strings::SCENE_IN_GAME);
  return true;
}

void MYDManager::EditLook(int level) {
  if (!IsOnline()) return;
  MYDProgression& progress = ProgressData();
  const MYDSubmitted* design = creations::GetMYDSubmitted(progress, level);
  // With no design at all the level still starts under the given number, and BeginLevel finds
  // nothing to copy.
  if (!design) design = creations::GetLastSubmittedLook(progress);
  if (design) {
    level = progress.LastAvatarEdited = design->levelID;
    // A field that is empty in the record leaves the present value. This comes before Prepare,
    // which uses the model.
    if (!design->theme.empty()) currentTheme = design->theme;
    if (!design->modelId.empty()) currentModel = design->modelId;
    if (!design->currentSkintone.empty()) CurrentSkintoneSelected = design->currentSkintone;
  }
  // The number in the source counts from 1: id 0 gives Myd_Edit_myd_my_Looks_1.
  Prepare(MYD_MODE::EDIT, level, fmt::format("Myd_Edit_myd_my_Looks_{}", progress.LastAvatarEdited + 1));
  GameManager::StartLevel();
}

void MYDManager::StartBackgroundDownload() {
  if (SubmittedCount() > 0) return;
  // The first design will get id 0, as SubmittedCount is still 0.
  PointAt(0);
  AssetBundleDownloader::Instance().DonwnloadInBackground();
}

void MYDManager::BeginLevel(EventInfo& look) {
  // Numbers count within one look, so those of the previous level must not carry over.
  mydInstanceCounters.clear();
  const MYDSubmitted* design = creations::GetMYDSubmitted(ProgressData(), CurrentLevel::id);
  if (mode == MYD_MODE::EDIT && design) look.CopyItemsFormOther(design->eventInfo.get());
}

bool MYDManager::SubmitMYDProgression(const Bytes& png) {
  const std::string path = LookPictures::creationName();
  // The file is written before the record is made, so no record names a picture that could not be
  // written.
  if (png.empty() || !Files::Write(path, png)) return false;
  LogInfo("[SCREEN_CAPTURE]: Screenshot Saved at {}", path);

  // A copy with pieces of its own: nothing that still moves in the level reaches it.
  auto look = std::make_shared<EventInfo>(*GameManager::currentPlayerEvent);
  look->CopyItemsFormOther(GameManager::currentPlayerEvent.get());
  // Level, sequence and score are read back from the file name, so creationName has to build names
  // that SearchedFile::Of can parse; value() relies on it.
  const auto picture = creations::SearchedFile::Of(path).value();
  creations::SubmitMYD(ProgressData(), {.key = "MakeYourDress_" + std::filesystem::path(path).stem().string(),
                                        .version = Saved::INSTALLED_VERSION,
                                        .levelID = picture.level,
                                        .eventInfo = std::move(look),
                                        .screenshotUrl = path,
                                        .theme = currentTheme,
                                        .modelId = currentModel,
                                        .currentSkintone = CurrentSkintone(),
                                        .sequenceNumber = picture.sequence,
                                        .score = static_cast<float>(picture.score)});
  QorvPlayerState::Save(false);
  // The older pictures go last, when the record already names the new one; path is the one to
  // keep.
  LookPictures::DeleteExistingMYDScreenshotsForLevel(ProfilePath(GameMode::MakeYourDress), picture.level,
                                                     path);
  return true;
}

// An answer from IsFirstDressFreeInventorySession has to be taken before SubmitMYDProgression,
// which adds the first record and so turns it false.
void MYDManager::FireMYDDoneItemUsageEvent(bool isFirstDesign) const {
  analytics::NamedTexts free, paid;
  for (Category category : GetItemCategory()) {
    std::vector<std::string> freeItems, paidItems;
    for (int item : ItemsUsed(*GameManager::currentPlayerEvent, category)) {
      const bool isPaid =
          !isFirstDesign && IsPaidMYDInventoryItem(EventInfo::GetMultipleItemData(category, item));
      (isPaid ? paidItems : freeItems).push_back(std::to_string(item));
    }
    // A category gives at most one entry to each list, such as 12,15 for two free pieces, and none
    // where it has no items.
    if (!freeItems.empty()) free.insert(free.end(), {Lower(NameOf(category)), Join(freeItems, ",")});
    if (!paidItems.empty()) paid.insert(paid.end(), {Lower(NameOf(category)), Join(paidItems, ",")});
  }
  if (!free.empty()) QorvFireBaseEvents::apply_free_assets_myd(free);
  if (!paid.empty()) QorvFireBaseEvents::apply_assets_myd(paid);
}
