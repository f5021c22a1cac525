#pragma once
// One wish of a level's customer: the template "levels/request".
#include <string>
#include <vector>

#include "engine/ui/label.h"
#include "game/ui/sequences/animation_sequence_handler.h"

class CRPatchUI : public engine::Component {
 public:
  COMPONENT_TYPE(CRPatchUI)
  engine::Ref<engine::Label> info;
  // What appears in turn. Their `index` is 0 for the dot and 1 for the words.
  std::vector<engine::Ref<AnimationSequence>> animSequences;

  void InitCustomerRequestPatch(const std::string& localizeKey);
  // Gives each of them the step that the sequence has ready for its index.
  void JoinSequence(AnimationSequenceHandler& sequence) const;
};
