/*
 * Prepares the opponent's look and the make-over look ahead of the comparison. A single object
 * that outlasts scene loads runs one loading routine, which first fills both event records from
 * the picked rows and then fetches the pictures one by one into two lists. isInitialized turns
 * true only after both lists are done.
 */
#include "game/results/opponent/bot_preloader_assets.h"

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/object/object.h"
#include "game/character/poses.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/look/default_looks.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(BotPreLoaderAssets, (), ())

namespace {

void Dress(EventInfo& look, const std::vector<Table>& rows) {
  for (const Table& row : rows) look.setValues(row);
}

}  // namespace

void BotPreLoaderAssets::InitBotPreLoaderAssets() {
  if (!Instance) {
    Object* object = Object::Make("BotPreLoaderAssets");
    object->SurviveSceneLoads();
    Instance = object->Add<BotPreLoaderAssets>();
  }
  // Two routines at once would both add to the same lists, so the earlier one has to stop before
  // the next begins.
  Instance->StopRoutines();
  Instance->StartRoutine(Instance->LoadBotsLooks());
}

Routine BotPreLoaderAssets::LoadBotsLooks() {
  isInitialized = false;
  botSpriteHolderList.clear();
  makeOverSpriteHolderList.clear();

  // The records are complete before the first picture is asked for: a quick player meets a dressed opponent.
  const int level = GameDatas::MultiPlayerEventID;
  auto opponent = QorvPlayerState::GetEventInfo(MyGame::EventCategory::BotLook, level, false);
  // A level that was left early has left the last opponent's items in it.
  *opponent = EventInfo();
  // The reset above has also cleared the id and the type, so they are set anew before the items go
  // in.
  opponent->eventID = level;
  opponent->type = MyGame::EventCategory::BotLook;
  Dress(*opponent, GameDatas::BotLook[0]);
  GameManager::currentOpponentEvent = opponent;

  auto makeOver = std::make_shared<EventInfo>();
  makeOver->eventID = level;
  makeOver->type = MyGame::EventCategory::MakeOverLook;
  Dress(*makeOver, GameDatas::MakeoverLook);
  GameManager::makeOverlook = makeOver;

  co_await LoadContent(GameDatas::BotLook[0], RivalFigure(), botSpriteHolderList);
  co_await LoadContent(GameDatas::MakeoverLook, CustomerFigure(), makeOverSpriteHolderList);
  isInitialized = true;
}

// Rows and person are taken by value, because the routine pauses between pictures and must not
// depend on the caller's data. The holders are a reference to this component's own list, which
// lives as long as the routine needs it.
Routine BotPreLoaderAssets::LoadContent(std::vector<Table> rows, std::string person,
                                        std::vector<BotSpriteHolder>& holders) {
  for (const Table& row : rows) {
    LogInfo("[BotPreLoaderAssets:] LoadBotContent--> File Name: {}", row.label());
    const std::string id = Lower(row.label());
    const OutfitInfo* layout = GameDataManager::GetOutfitInfo(row.Category, id);
    // Waiting for each picture before asking for the next keeps the list in the order of the rows.
    // Without a layout the lower-case id itself serves as the picture's name, while the holder
    // keeps the label as the row spells it.
    co_await AssetBundleAPIBehaviour::Instance().GetContentPiece(
        MyGame::GameVariables::GetCanvasByCategory(row.Category),
        layout ? Poses::PicturesOf(*layout, person).front() : id, [&](Ref<Sprite> sprite) {
          if (sprite) holders.push_back({row.label(), sprite, row.Category});
        });
  }
}
