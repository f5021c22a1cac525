#pragma once
// The header pictures of levels. Most ship with the game; the others are small bundles, one for each picture,
// that are fetched when a list of levels opens.
//
// Screens show them with an EventHeaderPicture.
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/bundles/bundle.h"
#include "engine/object/component.h"
#include "game/content/downloads/bundle_download.h"
#include "game/foundation/vocabulary.h"

namespace EventHeaders {

struct EventHeaderInfo {
  int level = 0;
  std::string name;                    // of the bundle and of the picture in it: "event_header_7"
  std::string localEventHeaderSprite;  // the picture that ships with the game; empty when it is in a bundle
};
DESCRIBE(EventHeaderInfo, level, name, localEventHeaderSprite)

// The headers of a mode.
struct EventHeadersConfig {
  std::vector<EventHeaderInfo> eventHeaderInfos;
  // Null when there is none of this name.
  const EventHeaderInfo* GetEventHeaderInfo(const std::string& name) const;
  // Single player and versus have one; null for other modes.
  static EventHeadersConfig* Of(GameMode mode);
};
DESCRIBE(EventHeadersConfig, eventHeaderInfos)

// A header and the mode whose configuration knows it.
struct HeaderBundle {
  std::string name;  // empty for a level without a header
  GameMode mode = GameMode::SinglePlayer;

  // By the level's id. Special events and challenges show the header of the regular level they reuse.
  static HeaderBundle Of(int level, GameMode mode);
  static HeaderBundle OfSelectedLevel();

  // "eventheaders/event_header_7", on the device as on the content server.
  std::string File() const { return "eventheaders/" + name; }
  bool IsAvailable() const;
  // The resource of one that ships with the game; empty for all others.
  std::string ShippedPicture() const;
};

struct EventHeadersHandler {
  // Of a level of single player or versus, by its id; empty when it has none.
  static std::string GetBundlename(int level, GameMode mode);
  // Calls back with none when the picture is not on the device. A picture from a bundle comes a frame later,
  // when the caller may be gone.
  using OnHeader = std::function<void(const std::string& name, engine::Sprite*)>;
  static void LoadEventHeader(const std::string& name, GameMode mode, OnHeader callback);
};

class EventHeadersDownloader : public engine::Component {
 public:
  COMPONENT_TYPE(EventHeadersDownloader)
  // Made when it is first asked for; it lives through scene loads.
  static EventHeadersDownloader& Instance();

  // With the file of each bundle that has come; that of a header contains its name.
  static inline auto& OnBundleDownloaded = BundleDownload::OnBundleDownloaded;

  // Fetches what is missing: the headers of this mode first, then all others. Lists of levels call it when
  // they open.
  void StartDownloadBundles(GameMode mode);
  static std::vector<HeaderBundle> MissingHeaders(GameMode firstMode);

 private:
  friend EventHeadersHandler;
  engine::Routine LoadBundle(HeaderBundle header, EventHeadersHandler::OnHeader callback);
  engine::Routine Download(std::vector<HeaderBundle> headers);

  static inline engine::Ref<EventHeadersDownloader> instance_;
  // By name; they stay loaded, and all who ask for one share it.
  std::map<std::string, std::shared_ptr<engine::Bundle::Request>> loaded_;
  engine::RoutineHandle run_;
};

}  // namespace EventHeaders
