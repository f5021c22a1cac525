#pragma once
// Sends bytes to a server in the background.
#include "engine/files/files.h"
#include "engine/object/component.h"

class WebRequestHandler : public engine::Component {
 public:
  COMPONENT_TYPE(WebRequestHandler)
  static inline engine::Ref<WebRequestHandler> instance;

  // Tries once, for at most 20 seconds; the log tells what came of it.
  void PutRawData(const std::string& url, engine::Bytes data);
  void OnCreate() override;

 private:
  engine::Routine UploadRawData(std::string url, engine::Bytes data);
};
