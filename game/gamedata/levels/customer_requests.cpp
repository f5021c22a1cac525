/*
 * Looks up the requests for a level: the two special modes ask their level source, while the
 * others read a stored table, one for multiplayer and one for the rest. A level without requests
 * gives an empty list.
 */
#include "game/gamedata/levels/customer_requests.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/foundation/levels/level_source.h"

using CustomerRequest = CustomerRequestConfig::CustomerRequest;

const CustomerRequest* CustomerRequestConfig::CustomerRequestData::GetCustomerRequest(int level) const {
  if (customerRequestList.empty()) return nullptr;
  // Compares the level with the number of entries, not with their level numbers. With 10 entries,
  // level 10 and above get the last one; lower levels are searched by number and may be missing.
  if (level >= static_cast<int>(customerRequestList.size())) return &customerRequestList.back();
  auto entry = std::ranges::find(customerRequestList, level, &CustomerRequest::level);
  return entry == customerRequestList.end() ? nullptr : &*entry;
}

void CustomerRequestConfig::CustomerRequestData::AddOrUpdate(int level, const std::string& data) {
  auto entry = std::ranges::find(customerRequestList, level, &CustomerRequest::level);
  // Inserting can move the list in memory, so the iterator has to be taken anew from insert.
  if (entry == customerRequestList.end()) entry = customerRequestList.insert(entry, {level, {}});
  // Replaces the earlier requests: "a|b" leaves exactly those two.
  if (!data.empty()) entry->requests = engine::Split(data, '|');
}

std::vector<std::string> CustomerRequestConfig::GetCustomerRequest(int level, GameMode gameMode) const {
  if (gameMode == GameMode::SpecialEvents || gameMode == GameMode::SpecialChallenge) {
    const LevelSource* source = LevelSource::Of(gameMode);
    return source ? source->GetCustomerRequests(level) : std::vector<std::string>();
  }
  const auto& table = gameMode == GameMode::Multiplayer ? customerRequestData_MP : customerRequestData_SP;
  const CustomerRequest* entry = table.GetCustomerRequest(level);
  if (!entry) return {};
  engine::LogInfo("Customer Requst{}", entry->requests.size());
  return entry->requests;
}
