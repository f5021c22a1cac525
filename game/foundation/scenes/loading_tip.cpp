/*
 * Draws one number and derives the title, text, picture and colours from it, so that they belong
 * together; the design mode draws from its own series and adds "myd_" to the keys.
 */
#include "game/foundation/scenes/loading_tip.h"

#include "engine/core/text.h"
#include "engine/resources/resources.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/levels/level_source.h"

using namespace engine;

COMPONENT(LoadingTip, (title, tip, background, model, inner, backgrounds), ())

void LoadingTip::ShowNextSet() {
  bool isDesign = CurrentLevel::mode == GameMode::MakeYourDress;
  int number =
      isDesign ? Formats::GetUniqueNumberForLoadingTipsMYD() : Formats::GetUniqueNumberForLoadingTips();
  std::string key = std::to_string(number), mode = isDesign ? "myd_" : "";
  title->SetKey(mode + "downloading_bundle_title_" + key);
  tip->SetKey(mode + "downloading_bundle_desc_" + key);
  model->SetSprite(Resources::Get<Sprite>("Portraits/tip_" + mode + key));
  auto colours = Split(backgrounds, ' ');
  // The colours repeat when there are more tips than colours: with three of them, tip 4 gives 3 %
  // 3 = 0, the first again.
  const std::string& colour = colours[static_cast<std::size_t>(number - 1) % colours.size()];
  background->SetColor(Color::Parse(colour).value_or(Color()));
  background->SetGradient(Color::Parse(colour + "-hi").value_or(Color()));
  inner->SetActive(isDesign);
}
