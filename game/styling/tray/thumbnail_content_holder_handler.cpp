/*
 * Turns a tray key into ordered rows, lays them out as cards on panels side by side, and scrolls
 * to the first card. CreateThumbnailHolder drives this: it gathers the rows, drops a stale tray,
 * sorts and builds where none is kept, then sizes the scroll content and slides it in if the key
 * is new. The list of holders is the shared state, and its entries can move when it grows, so a
 * pointer from Find must not be held across a build. Sorting a shop tray may record a pinned
 * label, which theme trays of that category then leave out. The sparkles follow a separate set of
 * categories.
 */
#include "game/styling/tray/thumbnail_content_holder_handler.h"

#include <algorithm>

#include "engine/core/random.h"
#include "engine/tween/interface.h"
#include "engine/ui/fade_group.h"
#include "game/boutique_gameplay/level/skin_tones.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/items/table.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "game/styling/tray/none_cards.h"
#include "game/styling/tray/thumbnail_script.h"
#include "game/styling/tray/tray_shape.h"
#include "game/ui/tips/closet_tip.h"

using namespace engine;
using MyGame::Category;

COMPONENT(ThumbnailContentHolderHandler,
          (m_lowerContentPanel, m_lowerThumbPrefab, noneCard, noMusicCard, goAloneCard, scroll,
           m_shiftableContainer, m_parentThumbPanel, scrollTrack, m_noItemParent, m_noItemText,
           dressUpSparkles, makeUpSparkles, margin),
          ())

// --- Which tray is shown ---

void ThumbnailContentHolderHandler::CreateThumbnailHolder(const TrayKey& tray) {
  if (TryShowMYDSkintoneTray(tray)) return;
  Rows rows = TrayItems::Gather(tray);
  // Done before the popup and the count below, so a closet with nothing but the pinned item counts
  // as empty.
  if (!tray.isShop)
    std::erase_if(rows, [&](const Table* row) { return IsPinnedNoneLabel(tray.category, row->label()); });
  ShowClosetPopup(tray, !rows.empty());

  // A shuffled tray is stale each time it is asked for, so it is dealt in a new order on every
  // call, even while it is the one shown.
  const bool isShuffled =
      IsTimedLevel() && !IsDesignMode() && InGameScript::instance->CanCategoryShuffled(tray.category);
  std::erase_if(m_thumbnailContentHolderList, [&](const ThumbnailContentHolder& kept) {
    // Staleness is judged by number: 12 item cards against 13 rows means a rebuild. The extra card
    // for wearing nothing is not in thumbnailScriptList, so it doesn't upset the count.
    const bool isStale = kept.key == tray && (isShuffled || kept.thumbnailScriptList.size() != rows.size());
    if (isStale) kept.DestroyContent();
    else if (kept.key != tray) kept.SetActive(false);
    return isStale;
  });

  // An empty tray is still built if it can offer the card for nothing. Otherwise no holder is
  // made, and the message for an empty tray shows instead.
  if (!Find(tray) && (!rows.empty() || TrayItems::IsNoneEligibleCategory(tray))) {
    SortThumbnailTable(rows, tray, isShuffled);
    m_thumbnailContentHolderList.push_back(CreateThumbnail(tray, rows));
  }
  // Looked up only after the push, which may have moved the holders in memory.
  const ThumbnailContentHolder* holder = Find(tray);
  if (holder) holder->SetActive(true);
  InitThumbnailContentParent(holder ? holder->width : 0);

  m_noItemParent->SetActive(!holder);
  const bool isMakeup =
      tray.category == Category::Hair || tray.category == Category::Eyes || tray.category == Category::Lips;
  if (!holder) m_noItemText->SetKey(isMakeup ? "nothinginthemakeup" : "nothinginthecloset");
  // The key is stored in any case, but the slide plays only when it differs from the last one, so
  // a refresh of the same tray doesn't move.
  if (std::exchange(shown_, tray) != tray) SlideIn();
}

bool ThumbnailContentHolderHandler::TryShowMYDSkintoneTray(const TrayKey& tray) {
  if (!IsDesignMode() || tray.category != Category::Skintone) return false;
  const auto tones = std::ssize(MYDManager::Instance().GetModelCanvasData().skintoneSelectionData);
  // Without tones from the model the caller goes on and builds an ordinary tray.
  if (tones == 0) return false;
  if (!Find(tray)) {
    const TrayShape row{.cell = {150, 168}, .rows = 1, .topPadding = 50};
    // The reference stays good only while nothing else is added to the list, so the panel is
    // filled before that can happen.
    auto& holder = m_thumbnailContentHolderList.emplace_back(ThumbnailContentHolder{.key = tray});
    ModelThumbnail::MakeAll(*CreateThumbnailContentPanel(holder, row, static_cast<int>(tones)),
                            [](const MYDSkintonesData& tone) {
                              InGameScript::instance->ApplyMYDSkintoneSelection(tone.skintneID);
                            });
  }
  for (const ThumbnailContentHolder& kept : m_thumbnailContentHolderList) kept.SetActive(kept.key == tray);
  InitThumbnailContentParent(Find(tray)->width);
  m_noItemParent->SetActive(false);
  if (std::exchange(shown_, tray) != tray) SlideIn();
  return true;
}

// The pointer leads into the vector and is good until a holder is added or erased.
auto ThumbnailContentHolderHandler::Find(const TrayKey& tray) const -> const ThumbnailContentHolder* {
  auto found = std::ranges::find(m_thumbnailContentHolderList, tray, &ThumbnailContentHolder::key);
  return found == m_thumbnailContentHolderList.end() ? nullptr : &*found;
}

ThumbnailScript* ThumbnailContentHolderHandler::GetThumbnailScript(const std::string& itemId,
                                                                   Category category, bool isShop) const {
  // Hidden trays are searched too, and the subcategory is not compared. If two trays hold the
  // item, the card of the one built first is returned.
  for (const ThumbnailContentHolder& holder : m_thumbnailContentHolderList) {
    if (holder.key.category != category || holder.key.isShop != isShop) continue;
    for (const Ref<ThumbnailScript>& card : holder.thumbnailScriptList)
      if (card->itemId() == itemId) return card.Get();
  }
  return nullptr;
}

bool ThumbnailContentHolderHandler::IsPinnedNoneLabel(Category category, const std::string& itemId) const {
  auto pinned = pinnedNoneLabels.find(category);
  return pinned != pinnedNoneLabels.end() && pinned->second == itemId;
}

// The first closet that has something in it is explained.
void ThumbnailContentHolderHandler::ShowClosetPopup(const TrayKey& tray, bool hasItems) const {
  ToggleClosetPopup& popup = *InGameScript::instance->toggleClosetPopup;
  int& visits = IsDesignMode() ? MYDManager::ProgressData().ClosetAlertCount : Saved::ClosetAlertCount;
  // The count is raised last in the condition, so skin tones and an open popup don't use up the
  // first visit. Later visits go on counting, but only the step from 0 to 1 opens the popup.
  if (tray.isShop || !hasItems) popup.TogglePopup(false);
  else if (tray.category != Category::Skintone && !popup.IsActive() && ++visits == 1)
    popup.InitClosetPopup(tray.category);
}

// --- Building one ---

void ThumbnailContentHolderHandler::SortThumbnailTable(Rows& rows, const TrayKey& tray, bool isShuffled) {
  if (isShuffled) Random::Shuffle(rows);
  if (!IsTimedLevel() && !IsDesignMode() && Saved::SortHAndP != 1) {
    std::vector<TrayOrder::Row> marks;
    for (const Table* row : rows) marks.push_back(TrayItems::Describe(*row));
    // A category that already gets a card for nothing needs no item pinned in that role.
    const bool pinsLast = TrayOrder::PinLastItemConfig(tray.subCategory, tray.category) &&
                          !TrayItems::IsNoneEligibleCategory({tray.category, tray.subCategory, true});
    const TrayOrder order = TrayOrder::Of(marks, {.pattern = Tunables::TumbnailTagOrder,
                                                  .shufflesFavourites = Tunables::ShuffleHotPerfect == 1,
                                                  .shufflesRest = tray.category != Category::Skintone,
                                                  .pinsLast = pinsLast && tray.isShop});
    // The pinned place is an index into the rows as they stood when they were described, so the
    // label is read before they are rearranged.
    if (order.pinned) pinnedNoneLabels[tray.category] = rows[*order.pinned]->label();
    const Rows unsorted = std::exchange(rows, {});
    for (std::size_t place : order.places) rows.push_back(unsorted[place]);
  }
  Rows blanks;
  // One pass both collects and removes: emplace_back yields the stored pointer, which is not null
  // and so counts as true. The blanks keep their order and end up behind everything else,
  // whichever way the rows were sorted.
  std::erase_if(rows, [&](const Table* row) { return TrayItems::IsBlank(*row) && blanks.emplace_back(row); });
  rows.insert(rows.end(), blanks.begin(), blanks.end());
}

auto ThumbnailContentHolderHandler::CreateThumbnail(const TrayKey& tray, const Rows& rows) const
    -> ThumbnailContentHolder {
  const Object* lastCard = tray.category == Category::Music          ? noMusicCard.Get()
                           : tray.category == Category::Companion    ? goAloneCard.Get()
                           : TrayItems::IsNoneEligibleCategory(tray) ? noneCard.Get()
                                                                     : nullptr;
  // The caller builds only with rows or an eligible card for nothing, so there is at least one
  // card here.
  const int items = static_cast<int>(rows.size()), cards = items + (lastCard ? 1 : 0);
  TrayShape shape = TrayShape::Of(tray.category, tray.subCategory, IsMakeupLevel(), cards);
  shape.Fill(m_shiftableContainer->Size().x - 2 * margin, cards);

  ThumbnailContentHolder holder{.key = tray};
  Object* panel = nullptr;
  for (int i = 0; i < cards; ++i) {
    // A new panel starts at every multiple of cardsPerPanel. With 25 cards and 10 to a panel, they
    // begin at cards 0, 10 and 20 and hold 10, 10 and 5.
    if (i % shape.cardsPerPanel == 0)
      panel = CreateThumbnailContentPanel(holder, shape, std::min(cards - i, shape.cardsPerPanel));
    Object* card = Object::Copy(i < items ? m_lowerThumbPrefab.Get() : lastCard, panel);
    if (auto* none = card->Get<NoneCardHandler>()) none->InitCategory(tray.category);
    // The template of the last card must not carry a ThumbnailScript, since its index equals the
    // number of rows and would read past them.
    if (auto* thumbnail = card->Get<ThumbnailScript>()) {
      card->name = std::to_string(i);
      thumbnail->initObject(*rows[static_cast<std::size_t>(i)]);
      holder.thumbnailScriptList.push_back(thumbnail);
    }
  }
  return holder;
}

// To the right of those that the holder has.
Object* ThumbnailContentHolderHandler::CreateThumbnailContentPanel(ThumbnailContentHolder& holder,
                                                                   const TrayShape& shape, int cards) const {
  Object* panel = Object::Copy(m_lowerContentPanel.Get(), m_parentThumbPanel->GetObject());
  panel->name = fmt::format("THUMBS_CONTAINER_{}_{}", NameOf(holder.key.category),
                            holder.thumbnailContentPanelList.size());
  auto* grid = panel->Get<GridLayout>();
  grid->SetCellSize(shape.cell);
  grid->SetRows(shape.rows);
  grid->SetColumns(shape.columns);
  grid->SetPadding({.top = shape.topPadding});

  grid->SetSpacing({shape.gap, grid->Spacing().y});
  const float left = holder.thumbnailContentPanelList.empty() ? 0 : holder.width + shape.gap;
  // There is one gap fewer than columns. With cells of 150 and a gap of 10, three columns take 3 *
  // 160 - 10 = 470. A second panel then starts at 480, and with two columns of 310 it brings the
  // holder to 790.
  const float width = static_cast<float>(shape.ColumnsFor(cards)) * (shape.cell.x + shape.gap) - shape.gap;
  panel->GetRect()->SetWidth(width);
  panel->GetRect()->SetAnchoredPosition({margin + left, TrayShape::CONTENT_HOLDER_Y});
  holder.width = left + width;
  holder.thumbnailContentPanelList.push_back(panel);
  return panel;
}

void ThumbnailContentHolderHandler::InitThumbnailContentParent(float width) {
  m_parentThumbPanel->SetWidth(width + 2 * margin);
  m_parentThumbPanel->SetAnchoredX(0);
  // Stops a fling that is still running, which would carry the new tray away from its first card.
  scroll->SetSpeed({0, 0});
  scroll->SetHorizontal(0);
  room_ = m_shiftableContainer->Size().x;
  // The margin after the last card doesn't count. With a margin of 20 and room for 1000, a width
  // of 980 shows no track and 981 does.
  scrollTrack->SetActive(margin + width > room_);
}

// In a window of another width the tray begins with its first card again.
void ThumbnailContentHolderHandler::OnUpdate() {
  if (room_ != m_shiftableContainer->Size().x)
    InitThumbnailContentParent(m_parentThumbPanel->Size().x - 2 * margin);
}

void ThumbnailContentHolderHandler::ThumbnailContentHolder::SetActive(bool active) const {
  for (const Ref<Object>& panel : thumbnailContentPanelList) panel->SetActive(active);
}

void ThumbnailContentHolderHandler::ThumbnailContentHolder::DestroyContent() const {
  SetActive(false);
  for (const Ref<Object>& panel : thumbnailContentPanelList) panel->Destroy();
}

// --- Motion ---

void ThumbnailContentHolderHandler::SlideIn() {
  constexpr float kWay = 43, kSeconds = 0.2f;
  auto* fade = m_shiftableContainer->Get<FadeGroup>();
  // An earlier slide is ended first, so that two don't pull at the container when trays change
  // quickly.
  Tweens::Kill(m_shiftableContainer->GetObject());
  m_shiftableContainer->SetAnchoredY(-kWay);
  fade->SetAlpha(0);
  tween::MoveAnchoredY(m_shiftableContainer.Get(), 0, kSeconds);
  tween::Fade(fade, 1, kSeconds);
}

void ThumbnailContentHolderHandler::MoveOutOfView() {
  // The move is relative, so the flag lets it happen once: a second call would put the cards at
  // -1600, and one return would not bring them back. It shifts the content, while SlideIn moves
  // the container around it, so the two don't disturb each other.
  if (!std::exchange(isOutOfView_, true)) MoveCards(-kOutOfView);
}

void ThumbnailContentHolderHandler::MoveIntoView() {
  if (!std::exchange(isOutOfView_, false)) return;
  MoveCards(kOutOfView);
  SlideIn();
}

void ThumbnailContentHolderHandler::MoveCards(float y) {
  m_parentThumbPanel->SetAnchoredY(m_parentThumbPanel->AnchoredPosition().y + y);
}

// --- Sparkles ---

void ThumbnailContentHolderHandler::EnableParticle(Category category, bool isDressUp) {
  // Inserted first, because ToggleSparkles does nothing while the set is empty.
  m_HotAndPerfectSelectedCategory.insert(category);
  DisableSparkles();  // each new favourite begins them anew
  ToggleSparkles(isDressUp);
}

void ThumbnailContentHolderHandler::DisableParticle(Category category) {
  m_HotAndPerfectSelectedCategory.erase(category);
  // One category may lose its favourite while another keeps one: with Hair and Lips in the set,
  // removing Lips leaves the sparkles on.
  if (m_HotAndPerfectSelectedCategory.empty()) DisableSparkles();
}

void ThumbnailContentHolderHandler::ToggleSparkles(bool isDressUp) {
  if (m_HotAndPerfectSelectedCategory.empty()) return;
  dressUpSparkles->SetActive(isDressUp);
  makeUpSparkles->SetActive(!isDressUp);
}

void ThumbnailContentHolderHandler::DisableSparkles() {
  dressUpSparkles->SetActive(false);
  makeUpSparkles->SetActive(false);
}
