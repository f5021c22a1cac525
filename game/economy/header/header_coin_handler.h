#pragma once
// The player's coins and diamonds at the top of a screen. Every header follows each change of the balances,
// and pulses when coins fly into it.
#include <string>

#include "engine/tween/tween.h"
#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/foundation/vocabulary.h"

class HeaderCoinHandler : public engine::Component {
 public:
  COMPONENT_TYPE(HeaderCoinHandler)
  enum class HUDStyle { White, Black };

  // --- Set by the scene; all may be missing ---
  engine::Ref<engine::Label> m_coinValueText, m_coinNewValueText, m_diamondValueText, m_diamondNewValueText;
  engine::Ref<engine::Button> m_storeButtonCoin, m_storeButtonDiamond;
  engine::Ref<engine::Object> m_plusObjectCoin, m_plusObjectDiamond, m_coinsEffect, m_dimondsEffect;
  engine::Ref<engine::Object> m_claimNow;  // tells that a gift of the store is ready
  engine::Ref<engine::Object> m_blackHUDPanel, m_whiteHUDPanel;
  HUDStyle m_hudStyle = HUDStyle::White;
  engine::Color m_blackHUDTextColor{1, 1, 1, 1},
      m_whiteHUDTextColor{0.13333334f, 0.13333334f, 0.13333334f, 1};

  // --- For whoever changes a balance; nothing happens without a header ---
  static void OnCoinValueChanged(int value) { coinValueChanged.Raise(value); }
  static void OnDiamondValueChanged(int value) { diamondValueChanged.Raise(value); }
  // Other counters may listen too.
  static inline engine::Event<int> coinValueChanged, diamondValueChanged;
  // A gift of the store has become ready. Answers whether the header shown last has told the player.
  static bool OnShowClaimNow(MyGame::CurrencyType type);

  void SetHUDStyle(bool useBlack);
  void OnClickCoinButton();
  void OnClickDiamondButton();
  void OnClickClaimButton();

  void OnStart() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void CoinValueChanged(int value);
  void DiamondValueChanged(int value);
  void Highlight(MyGame::CurrencyType type);
  void Blast(MyGame::CurrencyType type, float soundAfter, float sparkleAfter);
  bool ShowClaimNow(MyGame::CurrencyType type);
  void OpenStore();

  engine::Tween coinHighlight_, diamondHighlight_;
};
DESCRIBE_ENUM(HeaderCoinHandler::HUDStyle, White, Black)

// Names for the reports which screen the store is opened from.
struct StoreSource {
  // The name of the screen that is open; empty for one without.
  static std::string_view Here();
  // Takes it; the last one stays for a screen without a name.
  static void Refresh();
  // What a tap on "claim now" is reported with.
  static std::string ForClaim(const std::string& storeAccessed, GameMode mode);
};
