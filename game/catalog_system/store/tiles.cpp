/*
 * Makes the tiles, gives each its catalogue and picture, and answers taps. FillWithCatalogues
 * calls Init on each copy; Init sets the texts and marks and starts LoadPicture, or leaves that to
 * OnEnable when the tile is hidden. The derived tiles differ in what a tap does, and the
 * carousel's also in its picture. GameManager::catalogConfig must be set before a tile is filled.
 */
#include "game/catalog_system/store/tiles.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/resources/resources.h"
#include "engine/tween/interface.h"
#include "game/analytics/events/catalogue_screen.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/catalog_system/data/progression.h"
#include "game/catalog_system/scene/scene_handler.h"
#include "game/catalog_system/store/carousel.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;

COMPONENT_BASE(CatalogTile, Component, (m_thumbImage, title, m_ownedTag, m_shopNowButton))
COMPONENT_DERIVED(CatalogStoreThumbData, CatalogTile, (), (ThumbHandler))
COMPONENT_DERIVED(MoreCatalogThumb, CatalogTile, (), (ThumbHandler))
COMPONENT_DERIVED(CatalogCarouselThumbData, CatalogTile, (line), (ThumbHandler, ShopNow))

namespace {
const CatalogConfig& Config() { return *Qorv::GameManager::catalogConfig; }
}  // namespace

void CatalogTile::FillWithCatalogues(Object& holder, const Object* tile, int leftOut) {
  std::vector<const CatalogDataStore*> rows;
  for (const CatalogDataStore& row : Config().catalogData.catalogDataStoreList)
    if (row.id != leftOut) rows.push_back(&row);
  // Owned ones keep the order of the rows.
  std::ranges::stable_sort(rows, {}, [](const CatalogDataStore* row) {
    // The pairs put false before true, then compare the index. With A owned, B at index 3 and C at
    // index 1 the keys are (true, 0), (false, 3) and (false, 1), which gives C, B, A.
    const bool isOwned = CatalogProgress::IsCatalogOwned(row->id);
    return std::pair(isOwned, isOwned ? 0 : row->index);
  });
  for (const CatalogDataStore* row : rows) Object::Copy(tile, &holder)->Get<CatalogTile>()->Init(row->id);
}

void CatalogTile::Init(int catalogid) {
  catalogId = catalogid;
  // The catalogue's key serves both as the object's name and as the key of the title's text.
  GetObject()->name = Config().catalogData.GetCatalogKey(catalogId);
  title->SetKey(GetObject()->name);
  const bool isOwned = CatalogProgress::IsCatalogOwned(catalogId);
  m_ownedTag->SetActive(isOwned);
  if (m_shopNowButton) m_shopNowButton->SetActive(!isOwned);
  if (IsActiveAndEnabled()) StartRoutine(LoadPicture());
}

void CatalogTile::OnEnable() {
  // An id of 0 means that Init has not run yet, as when a fresh copy is enabled first. A tile that
  // has its picture does not load it again.
  if (catalogId != 0 && !m_thumbImage->GetSprite()) StartRoutine(LoadPicture());
}

std::string CatalogTile::PicturePath() const { return Config().GetTileImage(catalogId); }

Routine CatalogTile::LoadPicture() {
  const std::string path = PicturePath();
  Sprite* picture = path.empty() ? nullptr : Resources::Get<Sprite>(path);
  if (!picture) co_return;
  // The texture is unpacked before the sprite is set, and the alpha is 0 before the fade, so the
  // picture comes in from nothing.
  co_await picture->texture->Unpack();
  m_thumbImage->SetFraming({.covers = true});
  m_thumbImage->SetSprite(picture);
  m_thumbImage->SetAlpha(0);
  tween::Fade(m_thumbImage.Get(), 1, 0.15f);
}

void CatalogStoreThumbData::ThumbHandler() {
  // The exchange sets the flag and returns its old value: the first tap gets false and goes on, a
  // second gets true and stops. While a catalogue is open the flag is not touched.
  if (CatalogSceneHandler::IsOpen() || std::exchange(RunState::CatalogThumbClicked, true)) return;
  CatalogSceneHandler::Open(CatalogId(), "catalog_thumb");
}

void MoreCatalogThumb::ThumbHandler() {
  CatalogSceneHandler::UnloadAndLoadCatalog(CatalogId());
  QorvFireBaseEvents::DisplayMoreCatalog("", "tap");
}

void CatalogCarouselThumbData::Refresh(int catalogid) {
  Init(catalogid);
  // The line's text hangs on the catalogue's key: "abc" would give "abc_line".
  line->SetKey(Config().catalogData.GetCatalogKey(catalogid) + "_line");
}

// LoadPicture of the base calls this, so the carousel needs no loading of its own.
std::string CatalogCarouselThumbData::PicturePath() const {
  return Config().GetCatalogCarouselImage(CatalogId());
}

void CatalogCarouselThumbData::ThumbHandler() { CatalogSceneHandler::Open(CatalogId(), "catalog_carousel"); }
void CatalogCarouselThumbData::ShopNow() { CatalogCarouselManager::LoadCatalog(CatalogId()); }
