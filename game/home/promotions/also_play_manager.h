#pragma once
// The place for one promotion on the result of a level: the template "promotions/slot". When it appears it shows
// the next one of the sequence (sequence.h): another game, or a mini-game. A second rotation, the tunable
// AlsoPlaySeq, also counts the videos that make a patron; it has its turn at one item of the sequence.
#include <string>

#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/home/promotions/feed.h"

class VideoNoAds;
struct AlsoPlayEntry;

// The place of a promotion's video. This game has none, so it gives its turn back.
class VideoVaZe : public engine::Component {
 public:
  COMPONENT_TYPE(VideoVaZe)
  engine::Ref<engine::Object> videoVaZePatch;
  void LoadVaZe();
};

class AlsoPlayManager : public engine::Component {
 public:
  COMPONENT_TYPE(AlsoPlayManager)
  static inline engine::Ref<AlsoPlayManager> instance;
  // Places in this run: among the promoted games (-1 after the built-in banner), and in the second rotation.
  static inline int AlsoPlayCounter = 0, EndScreenCounter = 0;

  // --- Set by the scene ---
  engine::Ref<engine::Sprite> AndroidAlsoPlay;  // the built-in banner
  engine::Ref<engine::Object> m_alsoPlayPanel;
  engine::Ref<engine::Image> m_alsoPlayRawImage;
  engine::Ref<engine::Label> m_alsoPlayText;
  engine::Ref<VideoVaZe> videoVaZe;
  engine::Ref<VideoNoAds> videoNoAds;
  std::string rotationItem;  // the id of the item that stands for the second rotation

  // --- The banner of another game ---
  void ShowAlsoPlayPromotion(std::string id);
  void ShowAlsoPlayOffline();
  void HideAlsoPlayPromotion() { m_alsoPlayPanel->SetActive(false); }
  void openPromotedApp();
  static bool CampaignIdEquals(const std::string& campaign, const std::string& promoId);

  // --- The second rotation ---
  void ManageVideoVaZe();
  void HandleDisplayedPromo();
  // "alsoplay", "iap", "no_ads" or "multiplayer".
  void ShowOtherPromotion(const std::string& promo);

 private:
  void OnCreate() override;
  void OnStart() override;
  void GetCurrentPromotion();
  void HandleOtherPromo();
  void ShowAlsoPlay();
  // Answers whether its own picture was there.
  bool ShowGame(const AlsoPlayEntry& game);
  void ShowTitle();
  void ReportShown() const;

  std::string campaign, redirectURL;
  ForeignPicture picture_;
};
