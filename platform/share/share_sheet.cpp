#include "platform/share/share_sheet.h"

#include "engine/core/log.h"
#include "engine/device/device.h"

namespace platform {

std::function<void(const SharedThing&)> ShowShareSheet = [](const SharedThing& thing) {
  engine::Device::SetClipboard(thing.text);
  // Not OpenAddress, which keeps all but web pages out: this file is our own.
  if (!engine::Device::openWith("file://" + thing.file)) engine::LogError("No program opens {}", thing.file);
};

}  // namespace platform
