#include "platform/share/share_sheet.h"

#include "engine/device/device.h"

namespace platform {

std::function<void(const SharedThing&)> ShowShareSheet = [](const SharedThing& thing) {
  engine::Device::SetClipboard(thing.text);
  engine::Device::OpenAddress("file://" + thing.file);
};

}  // namespace platform
