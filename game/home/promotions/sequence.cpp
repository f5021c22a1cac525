/*
 * Picks the promotion that follows a level by walking a list of steps, where each step names the
 * list to take from. The places in the steps, the cross promotions and the mini-games are kept
 * through GameDatas; the place in the items lives only in memory. The sequence is loaded at its
 * first use and replaced as a whole when a remote value arrives.
 */
#include "game/home/promotions/sequence.h"

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/data/one_string.h"
#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/gamedata/state/game_datas.h"
#include "game/mini_games/timers/timed_game.h"

using namespace engine;

namespace Qorv::Promotions {

namespace {

// Stores the following place before it answers. In a list of two, place 1 gives the second
// promotion and stores 2; from then on the answer is null until GetPromotData() sets the place
// back to 0.
const PromotionData* Take(const PromotionDataHandler& list, int position, void (*store)(int)) {
  if (position < 0 || position >= std::ssize(list.promodataCollection)) return nullptr;
  store(position + 1);
  return &list.promodataCollection[static_cast<std::size_t>(position)];
}

// Begins again at the end of the list, so only an empty list gives null.
const PromotionData* TakeInTurn(PromotionDataHandler& list) {
  if (list.promodataCollection.empty()) return nullptr;
  if (list.currentIndex >= std::ssize(list.promodataCollection)) list.currentIndex = 0;
  return &list.promodataCollection[static_cast<std::size_t>(list.currentIndex++)];
}

const PromotionData* Candidate(PromotionSequenceCollection& lists, PromotionType kind) {
  switch (kind) {
    case PromotionType::CrossPromo:
      return Take(lists.crossPromo, GameDatas::CurrentEndScreenAlsoPlayPromoIndex(),
                  GameDatas::SetCurrentEndScreenAlsoPlayPromoIndex);
    case PromotionType::MiniGame:
      // Take() moves the place on with each round, so the loop ends at a game that is not locked
      // or at the end of the list. A locked game that was passed over is used up until the places
      // are reset.
      for (;;) {
        const PromotionData* game = Take(lists.miniGamePromo, GameDatas::CurrentEndScreenMiniGamePromoIndex(),
                                         GameDatas::SetCurrentEndScreenMiniGamePromoIndex);
        if (!game || !TimedGame::IsLocked(game->id)) return game;
      }
    case PromotionType::Item: return TakeInTurn(lists.itemPromo);
  }
  return nullptr;
}

std::string FilePath() { return Places::Persistent() + "/" + EndScreenPromotionSeqHandler::FILE_NAME; }

void SaveData(const PromotionSequenceCollection& sequence) {
  if (GameDatas::DiskSpaceAvailable()) SaveOneString(FilePath(), ToJson(sequence));
}

PromotionSequenceCollection LoadData() {
  PromotionSequenceCollection sequence;
  if (const auto* builtIn = Resources::Get<PromotionSequenceCollection>("EndScreenPromotionSequenceSO"))
    sequence = *builtIn;
  const auto kept = LoadOneString(FilePath());
  // Without a readable file the sequence at hand is written, so that the next run finds one.
  if (!kept ||
      !Guard(EndScreenPromotionSeqHandler::FILE_NAME, [&] { ReadJson(sequence, std::string_view(*kept)); }))
    SaveData(sequence);
  return sequence;
}

// The constant exists for its initializer, which registers the handler of the remote value while
// the statics are set up. Nothing reads its value.
[[maybe_unused]] const bool isConnected = [] {
  RemoteIntake::OwnRemoteKey("EndScreen_Promotion_Sequence",
                             EndScreenPromotionSeqHandler::PopulateFromFirebaseToEndScreenSO);
  return true;
}();

}  // namespace

const PromotionData* PromotionSequenceCollection::GetPromotData() {
  int step = GameDatas::CurrentEndScreenPromoIndex();
  // Each step is tried at most once, so a sequence whose lists have nothing to give ends in null.
  for (std::size_t tries = 0; tries < promotionSeq.size(); ++tries) {
    if (step < 0 || step >= std::ssize(promotionSeq)) {
      step = 0;
      GameDatas::SetCurrentEndScreenAlsoPlayPromoIndex(0);
      GameDatas::SetCurrentEndScreenMiniGamePromoIndex(0);
    }
    currentPromotionType = promotionSeq[static_cast<std::size_t>(step)];
    // Stored before the candidate is known: a step that yields nothing is used up too, and the
    // next call does not return to it.
    GameDatas::SetCurrentEndScreenPromoIndex(++step);
    if (const PromotionData* promotion = Candidate(*this, currentPromotionType)) return promotion;
  }
  return nullptr;
}

PromotionSequenceCollection& EndScreenPromotionSeqHandler::EndScreenPromotionCollection() {
  // Promotions handed out by GetPromotData() point into this object, so such a pointer must not be
  // used after the sequence is replaced.
  static PromotionSequenceCollection sequence = LoadData();
  return sequence;
}

void EndScreenPromotionSeqHandler::PopulateFromFirebaseToEndScreenSO(const std::string& text) {
  LogInfo("Populate From Endscreen");
  // The stored places are not reset with a new sequence; the range checks in GetPromotData() and
  // Take() deal with places beyond the new lists.
  if (!text.empty()) SaveData(EndScreenPromotionCollection() = FromJson<PromotionSequenceCollection>(text));
}

}  // namespace Qorv::Promotions
