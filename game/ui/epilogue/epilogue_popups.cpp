/*
 * Fills and shows the message popup that closes a level. Both views pass through Dress for the
 * frame, the banner and the text; the mentor view adds a portrait chosen by context. The Next
 * button runs the stored callback and does not hide anything itself. An overload of Show that
 * takes a callback replaces the stored one, even with an empty one.
 */
#include "game/ui/epilogue/epilogue_popups.h"

#include <algorithm>
#include <utility>

#include "game/foundation/scenes/screens.h"
#include "game/ui/helpers/fill_picture.h"

using namespace engine;
using MyGame::EpilogueContext;
using MyGame::SubCategory;

COMPONENT(EpiloguePopup, (epilogueThemes, popup, popupBgImage, popupThankYouImage, messageText),
          (OnClickNext))
COMPONENT_DERIVED(EpiloguePopupWithMentor, EpiloguePopup, (mentorInfoList, mentorImage), ())
COMPONENT_DERIVED(EpiloguePopupWithoutMentor, EpiloguePopup, (photo, photoPicture), ())

namespace {

// The first entry that fits; the first of all when none does, and null for an empty list.
template <class Entry, class Key>
const Entry* FindEntry(const std::vector<Entry>& list, Key Entry::*field, Key key) {
  // The result points into the list, so it holds as long as the list is not changed.
  if (list.empty()) return nullptr;
  auto found = std::ranges::find(list, key, field);
  return found == list.end() ? &list.front() : &*found;
}

}  // namespace

void EpiloguePopup::Dress(SubCategory theme, bool saysThanks, const std::string& message) {
  const EpilogueTheme* look = FindEntry(epilogueThemes, &EpilogueTheme::Theme, theme);
  // With an empty theme list the pictures stay as they are, but the message is still set and
  // shown.
  if (look) popupBgImage->SetSprite(look->PopUpBGImage.Get());
  popupThankYouImage->GetObject()->SetActive(saysThanks);
  if (saysThanks && look) {
    popupThankYouImage->SetSprite(look->PopUpThanksImage.Get());
    popupBgImage->SetNativeSize();
  }
  messageText->SetText(message);
  // Switched on last, so the popup is already dressed when it appears.
  popup->SetActive(true);
}

void EpiloguePopup::OnClickNext() {
  // A copy: the callback may hide this view, which forgets it.
  if (auto next = OnCloseCallback) next();
}

void EpiloguePopupWithMentor::OnCreate() {
  // The styling screen may not be open, and then there is nothing to disable.
  if (auto* styling = OpenScreen<StylingScreen>()) styling->DisableGameplayArea();
}

void EpiloguePopupWithMentor::Show(SubCategory theme, EpilogueContext context, const std::string& message,
                                   std::function<void()> onClosed) {
  Show(theme, context, message);
  OnCloseCallback = std::move(onClosed);
}

void EpiloguePopupWithMentor::Show(SubCategory theme, EpilogueContext context, const std::string& message) {
  if (auto* mentor = FindEntry(mentorInfoList, &EpilogueMentorInfo::Context, context))
    mentorImage->SetSprite(mentor->MentorImage.Get());
  // The banner belongs to the Thankful context; for other contexts it is switched off.
  Dress(theme, context == EpilogueContext::Thankful, message);
  // The size comes from the sprite, so this must follow the choice of the portrait above.
  mentorImage->SetNativeSize();
}

void EpiloguePopupWithoutMentor::Show(SubCategory theme, const std::string& message,
                                      std::function<void()> onClosed) {
  Show(theme, message);
  OnCloseCallback = std::move(onClosed);
}

void EpiloguePopupWithoutMentor::Show(SubCategory theme, const std::string& message) {
  Dress(theme, true, message);
}

void EpiloguePopupWithoutMentor::ShowPhoto(const Sprite& look) {
  // The photo takes the place of the banner. Call this after Show, because Dress switches the
  // banner on again.
  popupThankYouImage->GetObject()->SetActive(false);
  photo->SetActive(true);
  FillPicture(*photoPicture, look);
}
