/*
 * Fills in one wish and enters its parts in a running order, by copying for each part the step
 * prepared under its index.
 */
#include "game/levels/info/request_line.h"

#include <utility>

COMPONENT(CRPatchUI, (info, animSequences), ())

void CRPatchUI::InitCustomerRequestPatch(const std::string& localizeKey) {
  GetObject()->name = localizeKey;
  info->SetKey(localizeKey);
}

void CRPatchUI::JoinSequence(AnimationSequenceHandler& sequence) const {
  for (const auto& element : animSequences) {
    // With two steps prepared, a part of index 2 has no model and stays out of the sequence.
    if (std::cmp_greater_equal(element->index, sequence.runtimeSequenceDatas.size())) continue;
    const RuntimeSequenceData& model =
        sequence.runtimeSequenceDatas[static_cast<std::size_t>(element->index)];
    // A copy, so the model can serve the next wish too.
    SequenceData step = SequenceData::Duplicate(model.sequenceData);
    step.animation = element;
    step.runtimeIndex = element->index;
    step.Init();
    sequence.AddSequence(std::move(step), model.sequencePosition);
  }
}
