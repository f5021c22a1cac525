#pragma once
// Tells the attribution service what each ad has earned. It connects a second after the ads have started;
// impressions before that are not sent.
#include <string>

#include "engine/core/event.h"
#include "engine/object/component.h"

namespace platform {
struct AdImpression;
}

class TenjinManager : public engine::Component {
 public:
  COMPONENT_TYPE(TenjinManager)
  static inline engine::Ref<TenjinManager> instance;
  static inline engine::Event<> CallInitializeTenjin;
  std::string APP_KEY;

  // As the service reads it.
  struct ImpressionDataObject {
    std::string auction_id, segment_name, precision;
    double revenue = 0;  // dollars
    std::string instance_id;
    double lifetime_revenue = 0;
    std::string placement, ab, encrypted_cpm, country, ad_unit, ad_network, instance_name;
  };
  static void ImpressionDataReadyEvent(const platform::AdImpression& impression);

  void OnCreate() override;

 private:
  void Connect();
  bool isConnected_ = false;
};
DESCRIBE(TenjinManager::ImpressionDataObject, auction_id, segment_name, precision, revenue, instance_id,
         lifetime_revenue, placement, ab, encrypted_cpm, country, ad_unit, ad_network, instance_name)
