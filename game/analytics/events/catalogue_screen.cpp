/*
 * Reports what the player does on the catalogue's screen and in its download popups. Each public
 * function fills one Report in a chain and sends it once, mixing the caller's texts with the state
 * in report.now. The source usually starts from Scene, the current screen, and may be extended for
 * the list of more catalogues. CatalogueType supplies the catalogue's type to the two functions
 * that describe an open catalogue.
 */
#include "game/analytics/events/catalogue_screen.h"

#include "game/analytics/report.h"

using analytics::Report;

namespace {

// The type depends on a flag of the game's state, so it describes the catalogue at the moment of
// the report, not at an earlier tap.
std::string_view CatalogueType(const analytics::State& now) {
  return now.catalogue.whole ? "full_catalog" : "single_item";
}

}  // namespace

void QorvFireBaseEvents::DisplayCatalogBuyOption(Text eventName, Text catalogname, GameAction action,
                                                 Text buttonname, Text itemname, Text itemtype,
                                                 Text itemcategory, GameScreen source) {
  Report report(eventName);
  report.ContentName()
      .Level()
      .Add("action", action)
      .Add("catalog_name", catalogname)
      .Add("button_name", buttonname)
      .Add("item_name", itemname)
      .Add("item_type", itemtype)
      .Add("Item_category", itemcategory)
      .ModeName()
      .Add("source", WithMoreCatalogues(report.now, engine::NameOf(source)))
      .Send();
}

void QorvFireBaseEvents::TapBackButtonCatalog() {
  Report report("tap_back_button_catalog");
  // The reference points into the report, so it stays usable only as long as the report lives.
  const auto& now = report.now;
  report.Level().ContentName().Add("source", WithMoreCatalogues(now, Scene(now)));
  // The back button is reported even with no catalogue open; the catalogue and its type are then
  // left out.
  if (now.open.catalogue) report.OpenCatalogue().Add("catalog_type", CatalogueType(now));
  report.Add("action", "tap").Send();
}

// The first argument, named source in the header, is not used: the source is built from the
// current scene, with "_morecatalog" appended unconditionally.
void QorvFireBaseEvents::DisplayMoreCatalog(Text, Text action) {
  Report report("display_more_catalog");
  report.Level()
      .ContentName()
      .Add("source", std::string(Scene(report.now)) + "_morecatalog")
      .OpenCatalogue()
      .Add("catalog_type", CatalogueType(report.now))
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::DisplayCatalogAssetDownloadPopup(Text action, Text button_name, Text status) {
  Report report("display_catalog_asset_download_popup");
  report.ContentName()
      .Level()
      .Add("action", action)
      .AddGiven("button_name", button_name)
      .Add("source", Scene(report.now))
      .Add("status", status)
      .Send();
}

void QorvFireBaseEvents::DisplayCatalogNoInternetDownloadPopup(Text action, Text buttonname) {
  Report report("dsplay_catlog_asset_dwnld_nointrnt_popup");
  report.ContentName()
      .Level()
      .AddGiven("button_name", buttonname)
      .Add("action", action)
      .Add("source", Scene(report.now))
      .Send();
}
