#pragma once
// Accessories, jewellery and face paint of the submitted look.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void ApplyAssetsAccessories();
void ApplyCatalogAssetsAccessories();
void ApplyAssetsRudedizaface();
void ApplyAssetsAccessoriesModify();
void ApplyAssetsAccessories_AI();
void ApplyAssetsJewelleries();
void ApplyCatalogAssetsJewelleries();
void ApplyAssetsJewelleriesModify();
void ApplyAssetsJewelleries_AI();

}  // namespace QorvFireBaseEvents
