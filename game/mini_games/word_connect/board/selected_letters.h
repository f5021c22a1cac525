#pragma once
// The strip above the wheel, with the letters so far and then the verdict; and the counter of extra words.
#include "engine/ui/fade_group.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"

namespace QorvPlugin::WordConnect {

class SelectedLetters : public engine::Component {
 public:
  COMPONENT_TYPE(SelectedLetters)
  engine::Ref<engine::FadeGroup> container;
  engine::Ref<engine::Image> backgroundImage;
  engine::Ref<engine::Label> selectedLettersText;

  void SetSelectedLetters(const std::string& letters, engine::Color colour);
  void SetCorrect();
  void SetExtraWord(const engine::Object& animateTo);
  void SetWrong();
  void SetAlreadyFound() { FadeOutContainer(); }

 private:
  void FadeOutContainer(float delay = 0);
};

class ExtraWords : public engine::Component {
 public:
  COMPONENT_TYPE(ExtraWords)
  engine::Ref<engine::Label> extraWordsText, extraWordsTextLabel;

  void SetNumExtraWordsFound(int num);
  // The key of "Extra Word" or "Extra Words".
  static const char* KeyFor(int num) {
    return num < 2 ? "word_connect_extra_word" : "word_connect_extra_words";
  }
};

}  // namespace QorvPlugin::WordConnect
