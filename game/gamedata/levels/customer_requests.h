#pragma once
// What the customers of the levels wish for, as text keys.
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

class CustomerRequestConfig {
 public:
  static constexpr const char* ASSETSPATH = "CustomerRequestConfigSO";
  struct CustomerRequest {
    int level = 0;
    std::vector<std::string> requests;  // in the order of speaking
  };
  struct CustomerRequestData {
    std::vector<CustomerRequest> customerRequestList;
    // Past the end of the list its last entry; null when the level has none.
    const CustomerRequest* GetCustomerRequest(int level) const;
    // Takes requests joined with "|"; an empty text changes nothing but that there is an entry.
    void AddOrUpdate(int level, const std::string& data);
  };
  CustomerRequestData customerRequestData_SP, customerRequestData_MP;

  std::vector<std::string> GetCustomerRequest(int level, GameMode gameMode) const;
};
DESCRIBE(CustomerRequestConfig::CustomerRequest, level, requests)
DESCRIBE(CustomerRequestConfig::CustomerRequestData, customerRequestList)
DESCRIBE(CustomerRequestConfig, customerRequestData_SP, customerRequestData_MP)
