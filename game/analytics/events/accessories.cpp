/*
 * Reports the accessories, jewellery and face paint applied to the player's or the AI's look. The
 * public methods pick an event name, look and section, then hand them to Send or, for catalogue
 * items, to SendOfCatalogues. Both build one Report, fill it group by group through AddItems and
 * close it with a total. Item data is asked for afresh on each call. Three of the methods also
 * send the matching catalogue event themselves, so a caller that adds the catalogue call would
 * report it twice.
 */
#include "game/analytics/events/accessories.h"

#include <algorithm>
#include <array>

#include "game/analytics/report.h"

using analytics::Ask;
using analytics::Kind;
using analytics::Look;
using analytics::Report;
using analytics::Section;

namespace {

struct Named {
  Kind kind;
  const char* name;
};
// Sets the order in which the groups are written, and is also the list SendOfCatalogues checks for
// emptiness. Kind::Free is left out because Form::free decides its handling in Send.
constexpr std::array<Named, 4> priced = {
    {{Kind::Locked, "locked"}, {Kind::Hot, "hot"}, {Kind::Perfect, "perfect"}, {Kind::Closet, "closet"}}};

// The applied items of a kind: their ids, their places on the model and their count.
void AddItems(Report& report, Look look, Section section, Named group, bool inParts = false) {
  const auto items = Ask().applied(look, section, group.kind);
  const std::string name = group.name;
  // Only the ids can be split into parts; places and count are written the same way in both cases.
  // The name "hot" gives hot_asset_id, hot_category_placement_name and hot_asset_count.
  inParts ? report.AddInParts(name + "_asset_id", items.ids) : report.Add(name + "_asset_id", items.ids);
  report.Add(name + "_category_placement_name", items.places).Add(name + "_asset_count", items.count);
}

// Always writes the free group even at a count of 0, while the other two leave it out when empty.
// WhenAnyInParts also sends its ids through AddInParts.
enum class Free { Always, WhenAny, WhenAnyInParts };

struct Form {
  const char* event;
  Look look;
  Section section;
  Free free;
  bool levelName;
};

void Send(const Form& form) {
  Report report(form.event);
  report.ContentName();
  if (form.levelName) report.LevelNameGiven();
  report.Level().ModeName();
  if (form.free == Free::Always || Ask().applied(form.look, form.section, Kind::Free).count > 0)
    AddItems(report, form.look, form.section, {Kind::Free, "free"}, form.free == Free::WhenAnyInParts);
  // Face paint reports its free group and total only.
  if (form.section != Section::FacePaint)
    for (Named group : priced) AddItems(report, form.look, form.section, group);
  // Any section other than these two gets the face paint key, so a new section needs its own
  // branch here.
  const char* total = form.section == Section::Accessories   ? "total_accessory_count"
                      : form.section == Section::Jewelleries ? "total_jewellery_count"
                                                             : "total_rudedizaface_count";
  report.ModelType().Add(total, Ask().appliedTotal(form.look, form.section)).Send();
}

// The items that belong to a catalogue; nothing when the look has none.
void SendOfCatalogues(const char* event, Section section, const char* total, Section whole) {
  // One item in one group is enough to send the event, and then all four groups are written, the
  // empty ones too. Free items don't count here.
  if (std::ranges::all_of(
          priced, [&](Named group) { return Ask().applied(Look::Player, section, group.kind).count == 0; }))
    return;
  Report report(event);
  report.ContentName().Level();
  if (const auto& selected = report.now.catalogue.selected) report.Catalogue(*selected);
  report.ModeName();
  for (Named group : priced) AddItems(report, Look::Player, section, group);
  // The total is asked for the whole section, not the catalogue one, so it need not equal the sum
  // of the four counts above.
  report.Add(total, Ask().appliedTotal(Look::Player, whole)).Send();
}

}  // namespace

void QorvFireBaseEvents::ApplyAssetsAccessories() {
  Send({"apply_assets_accessories", Look::Player, Section::Accessories, Free::WhenAnyInParts, true});
  ApplyCatalogAssetsAccessories();
}

void QorvFireBaseEvents::ApplyCatalogAssetsAccessories() {
  SendOfCatalogues("apply_assets_ctlog_accessories", Section::CatalogueAccessories, "total_accessory_count",
                   Section::Accessories);
}

void QorvFireBaseEvents::ApplyAssetsRudedizaface() {
  Send({"apply_assets_rudedizaface", Look::Player, Section::FacePaint, Free::WhenAnyInParts, false});
}

void QorvFireBaseEvents::ApplyAssetsAccessoriesModify() {
  Send({"apply_assets_accessories_ai_modify", Look::Player, Section::Accessories, Free::WhenAny, false});
}

void QorvFireBaseEvents::ApplyAssetsAccessories_AI() {
  Send({"apply_assets_accessories_ai", Look::Ai, Section::Accessories, Free::WhenAny, false});
}

void QorvFireBaseEvents::ApplyAssetsJewelleries() {
  Send({"apply_assets_jewellery", Look::Player, Section::Jewelleries, Free::Always, true});
  ApplyCatalogAssetsJewelleries();
}

void QorvFireBaseEvents::ApplyCatalogAssetsJewelleries() {
  SendOfCatalogues("apply_assets_ctlog_jewellery", Section::CatalogueJewelleries, "total_jewellery_count",
                   Section::Jewelleries);
}

void QorvFireBaseEvents::ApplyAssetsJewelleriesModify() {
  Send({"apply_assets_jewellery_ai_modify", Look::Player, Section::Jewelleries, Free::Always, false});
  ApplyCatalogAssetsJewelleries();
}

void QorvFireBaseEvents::ApplyAssetsJewelleries_AI() {
  Send({"apply_assets_jewellery_ai", Look::Ai, Section::Jewelleries, Free::Always, false});
}
