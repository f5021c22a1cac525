/*
 * Shows a short message with the face of its speaker in a single shared popup. Both forms of
 * CreateNPCPopup fill that popup, and ShowFace asks NPCFace::Of who speaks and turns on the one
 * frame that fits. A tap on a close button runs the caller's action and then destroys the popup,
 * which also clears Instance so that the next message makes a new one.
 */
#include "game/levels/info/npc_info.h"

#include <utility>

#include "engine/layout/layouts.h"
#include "engine/resources/resources.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/styling_level.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;

COMPONENT(NPCInfo,
          (m_DescriptionText, m_OuterButtonText, m_OuterButton, m_SmallPopup, m_CloseButtons, m_BackPanel,
           m_NPCParent),
          ())

NPCFace NPCFace::Of(const std::vector<Companion>& companions, NPCFaceType faceType) {
  constexpr int kMentorsFrame = 4;
  constexpr std::pair<const char*, int> kFrames[] = {
      {"bms", 0}, {"brd", 1}, {"gms", 2}, {"grm", 3}, {"mob", 5}};
  constexpr const char* kMoods[] = {"happy", "smile", "sad"};
  // Has to come before the lookup: None is -1 and would read in front of kMoods, whose order
  // follows the enum.
  if (faceType == NPCFaceType::None) return {"", kMentorsFrame};
  const std::string ending = std::string("_round_") + kMoods[static_cast<int>(faceType)];

  // Only a lone companion speaks; none, or two, leave it to the mentor. With "brd_1" and Sad the
  // picture is "Faces/brd_1_round_sad" and the frame 1. If that picture is not found, or the name
  // holds none of the five figures, the mentor speaks after all.
  if (companions.size() == 1 && !companions[0].variations.empty()) {
    const std::string& who = companions[0].variations[0];
    const std::string picture = "Faces/" + who + ending;
    if (!Resources::Find(picture, {".webp"}).empty())
      for (auto [figure, frame] : kFrames)
        if (who.find(figure) != std::string::npos) return {picture, frame};
  }
  return {"kit/mentor" + ending, kMentorsFrame};
}

void NPCInfo::OnCreate() {
  for (const auto& button : m_CloseButtons)
    button->clicked.Add(this, [this] {
      // Taken out before it is called, so it runs at most once. DestroyPopup called directly does
      // not run it.
      if (auto closed = std::exchange(onClose_, {})) closed();
      DestroyPopup();
    });
}

void NPCInfo::CreateNPCPopup(const std::string& description, float yPos, float backPanelOpacity,
                             const std::string& outerButtonText, std::function<void()> onClose,
                             NPCFaceType faceType) {
  // A popup that is still open is filled anew, and its former onClose is replaced without being
  // run.
  if (!Instance) Instance = Layouts::Make("Prefab/Popups/NPCTipsPanel")->Get<NPCInfo>();
  NPCInfo& popup = *Instance;
  popup.GetObject()->SetActive(true);
  popup.onClose_ = std::move(onClose);
  popup.m_DescriptionText->SetText(description);
  popup.m_OuterButton->SetActive(!outerButtonText.empty());
  popup.m_OuterButtonText->SetText(outerButtonText);
  popup.m_BackPanel->SetAlpha(backPanelOpacity);
  popup.m_SmallPopup->GetRect()->SetAnchoredY(yPos);
  popup.ShowFace(faceType);
}

void NPCInfo::CreateNPCPopup(const std::string& description, float yPos, float backPanelOpacity,
                             std::function<void()> onClose, NPCFaceType faceType) {
  CreateNPCPopup(description, yPos, backPanelOpacity, "", std::move(onClose), faceType);
  Object* box = Instance->m_SmallPopup.Get();
  // The box is put 300 to the left first, so that the tween has a way to go to 0.
  box->GetRect()->SetAnchoredX(-300);
  tween::MoveX(box, 0, 0.5f);
  // Makes DestroyPopup send the tap report that belongs to this "shown".
  Instance->triggerMentorPopupEvent = true;
  QorvFireBaseEvents::DisplayMentorPopup("shown", "preview", "preview_before_after");
}

void NPCInfo::ShowFace(NPCFaceType faceType) {
  // The lookup is in the single-player table whatever the mode, so a duel's result is discarded
  // below. A level that is not found has no party either.
  const EventData* level = GameDataManager::EventsContest(GameMode::SinglePlayer).Find(CurrentLevel::id);
  const bool hasParty = level && !LevelRules::isMultiPlayerGameplay();
  const NPCFace face =
      NPCFace::Of(hasParty ? level->bridalPartyCompanions : std::vector<Companion>(), faceType);
  // The place in the list is the frame's number, so the order of m_NPCParent must follow the
  // numbers in NPCFace::Of.
  for (int frame = 0; const auto& object : m_NPCParent) {
    object->SetActive(frame++ == face.frame);
    if (object->IsActive() && !face.picture.empty())
      object->FindDeep("Face")->Get<Image>()->SetSprite(Resources::Get<Sprite>(face.picture));
  }
}

void NPCInfo::DestroyPopup() {
  if (std::exchange(triggerMentorPopupEvent, false))
    QorvFireBaseEvents::DisplayMentorPopup("tap", "preview", "preview_before_after");
  Instance = nullptr;
  GetObject()->Destroy();
}
