/*
 * Puts a chapter's banner and model into two image slots, fitting the banner's frame to its
 * picture and hiding the model slot when there is none.
 */
#include "game/timed_modes/screens/chapter_picture.h"

#include "engine/object/object.h"
#include "engine/ui/layout.h"

namespace TimedModes {

COMPONENT(ChapterPicture, (banner, model), ())

void ChapterPicture::Show(const ChapterArt& art) {
  if (art.banner) {
    banner->SetSprite(art.banner);
    const glm::vec2 size = banner->NativeSize();
    // A banner 800 wide and 400 high gives 2.
    banner->Get<engine::AspectFitter>()->SetRatio(size.x / size.y);
  }
  model->GetObject()->SetActive(art.model != nullptr);
  if (!art.model) return;
  model->SetSprite(art.model);
  model->SetNativeSize();
  model->GetObject()->GetRect()->SetAnchoredPosition(art.modelPos);
  model->GetObject()->SetLocalScale({art.modelScale, 1});
}

}  // namespace TimedModes
