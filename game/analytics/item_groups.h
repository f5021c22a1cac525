#pragma once
// How the items of a scored look are grouped in the reports.

namespace analytics {

enum class Look { Player, Ai };
enum class Section {
  General,
  Accessories,
  Jewelleries,
  FacePaint,
  CatalogueAccessories,
  CatalogueJewelleries
};
enum class Kind { Free, Locked, Hot, Perfect, Closet, Relevant, RelevantFree, Irrelevant, IrrelevantFree };

}  // namespace analytics
