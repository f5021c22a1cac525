/*
 * Picks the rows that a tray shows and answers with their places. One pass over the rows collects
 * those whose pictures are loaded and fit the model, and at the same time sorts ids into four
 * groups by relevance and price. The first tray of a category turns these groups into a list of
 * surplus ids, which the caller keeps and later trays apply unchanged. A shop may then be trimmed
 * to one free item, and the remaining places are moved out at the end.
 */
#include "game/persistence/tray/tray_filter.h"

#include <algorithm>
#include <array>
#include <optional>

#include "engine/core/log.h"
#include "game/foundation/game_variables.h"
#include "game/persistence/tray/model_family.h"

using MyGame::Category;
using Row = TrayFilter::Row;
using Request = TrayFilter::Request;
using Places = std::vector<std::size_t>;

namespace {

// Items without a choice that could overwhelm.
bool IsNeverThinned(Category category) {
  return category == Category::Hair || category == Category::Skintone || category == Category::Filters;
}
bool HasFamilies(Category category) {
  return category == Category::Hair || category == Category::Eyes || category == Category::Lips;
}

// Changes only the letters A to Z; other bytes are copied as they are.
void AppendLower(std::string& text, std::string_view more) {
  for (char c : more) text += c >= 'A' && c <= 'Z' ? static_cast<char>(c + ('a' - 'A')) : c;
}

// The name of the bundle with the item's pictures: theme_model_category_tag.
void WriteBundleKey(std::string& key, const Row& row, std::string_view category) {
  key.clear();
  AppendLower(key, row.theme);
  key += '_';
  // Items for all models have their pictures under "brd_a", so "none" never gets into a key.
  key += row.character == "none" ? "brd_a" : row.character;
  key += '_';
  key += category;
  key += '_';
  AppendLower(key, row.bundleTag);
}

class Choice {
 public:
  Choice(std::span<const Row> rows, const Request& request) : rows_(rows), request_(request) {
    const std::string category = MyGame::GameVariables::GetCategoryName(request.category);
    std::string key, theme;
    for (std::size_t place = 0; place < rows.size(); ++place) {
      const Row& row = rows[place];
      if (request.only && std::ranges::find(*request.only, row.label) == request.only->end()) continue;
      WriteBundleKey(key, row, category);
      bool isLoaded = request.bundles.contains(key);
      // An item of a catalogue is ready when the bundle of the catalogue is loaded, any other when
      // its own is.
      bool isReady = row.catalogueBundle.empty() ? isLoaded : request.bundles.contains(row.catalogueBundle);
      bool isOffered = isReady && Fits(row, key, theme);
      if (request.isShop) {
        // A shop needs the item's own bundle in any case, also for a catalogue item. Rows skipped
        // here are not counted in the groups either.
        if (!isOffered || !isLoaded || (row.isUnlocked && !request.showsOwned)) continue;
        if (row.hasLayout) shown_.push_back(place);
        else
          engine::LogInfo("[QorvPlayerState:] Item {} Doesnot contain in {} Outfit", row.label,
                          engine::NameOf(request.category));
      } else if (isOffered && (row.isUnlocked || request.category == Category::Skintone)) {
        shown_.push_back(place);
      }
      // Outside the shop this is reached by rows that are not shown too, so they count towards the
      // size of their group.
      Classify(row);
    }
  }

  // The first items of each group, as far as it is too large.
  std::vector<std::string> Surplus() const {
    const auto& reduction = request_.reduction;
    // The order must match the group numbers that Classify works out.
    const QorvPlugin::PerTypeItemCount* counts[] = {
        &reduction.nonRelevantFreeItemCount, &reduction.nonRelevantLockedItemCount,
        &reduction.relevantFreeItemCount, &reduction.relevantLockedItemCount};
    std::vector<std::string> out;
    for (std::size_t group = 0; group < groups_.size(); ++group) {
      int count = static_cast<int>(groups_[group].size());
      // With 10 items of which 6 are kept, the first 4 go. A minimum of 5 for 3 items would give
      // -2, which becomes 0.
      int surplus = std::clamp(count - counts[group]->Kept(count), 0, count);
      // Copied into strings, because the list outlives the rows that the views point into.
      for (int i = 0; i < surplus; ++i) out.emplace_back(groups_[group][i]);
    }
    return out;
  }

  void Remove(const TrayFilter::Ids& items) {
    if (!items.empty())
      std::erase_if(shown_, [&](std::size_t place) { return items.contains(rows_[place].label); });
  }

  // Of the free items that the level does not favour, one stays.
  void TrimFree() {
    TrayFilter::Ids gone;
    std::vector<std::string_view> relevant;
    for (std::size_t place : shown_) {
      const Row& row = rows_[place];
      // Priced and favoured items are not touched, whatever else is trimmed.
      if (row.price > 0 || IsFavoured(row)) continue;
      if (!request_.relevant.contains(row.label)) gone.insert(row.label);
      else if (std::ranges::find(relevant, row.label) == relevant.end()) relevant.push_back(row.label);
    }
    bool isWorn = std::ranges::find(relevant, request_.worn) != relevant.end();
    if (!relevant.empty()) {
      // Of the relevant items a, b and c, b stays when it is worn, otherwise c. Without a relevant
      // one, no free item stays but the favoured.
      std::string_view stays = isWorn ? request_.worn : relevant.back();
      for (std::string_view item : relevant)
        if (item != stays) gone.insert(item);
    }
    Remove(gone);
  }

  // Empties the choice, so this must be the last call.
  Places Shown() { return std::move(shown_); }

 private:
  bool IsFavoured(const Row& row) const {
    return request_.hot.contains(row.label) || request_.perfect.contains(row.label);
  }

  bool Fits(const Row& row, std::string_view key, std::string& theme) const {
    if (request_.category == Category::Filters || row.character == "none") return true;
    // The key contains the code of the model that the pictures were made for, so finding the
    // customer's code in it is enough.
    if (!HasFamilies(request_.category)) return key.find(request_.model) != key.npos;
    theme.clear();
    // The theme lists of the families are in lower case.
    AppendLower(theme, row.theme);
    return key.find(ModelFamily(request_.model, theme)) != key.npos;
  }

  void Classify(const Row& row) {
    // The insertion comes last, so that only ids that are really counted are noted. An id that
    // occurs in several rows counts once.
    if (IsNeverThinned(request_.category) || IsFavoured(row) || !known_.insert(row.label).second) return;
    // A relevant item with a price gives 2 + 1 = 3, a free one that is not relevant gives 0.
    int group = (request_.relevant.contains(row.label) ? 2 : 0) + (row.price > 0 ? 1 : 0);
    groups_[group].push_back(row.label);
  }

  std::span<const Row> rows_;
  const Request& request_;
  Places shown_;
  TrayFilter::Ids known_;
  // Free, then priced; those that are not relevant to the level, then those that are.
  std::array<std::vector<std::string_view>, 4> groups_;
};

}  // namespace

Places TrayFilter::Choose(std::span<const Row> rows, const Request& request, LeftOut& leftOut) {
  Choice choice(rows, request);
  const auto [out, isFirst] = leftOut.try_emplace(request.category);
  // An empty surplus is a decision as well: the entry exists from now on, and later trays do not
  // work it out again.
  if (isFirst) out->second = choice.Surplus();
  choice.Remove({out->second.begin(), out->second.end()});
  // Comes after the surplus is removed, so that the one free item that stays is among those still
  // shown.
  if (request.isShop && request.isFreeTrimmed && !IsNeverThinned(request.category)) choice.TrimFree();
  return choice.Shown();
}
