#pragma once
// Where content comes from.
#include <string>
#include <vector>

#include "engine/core/describe.h"

// The settings file "ContentServer".
struct ContentServerConfig {
  // The beginning of an address that is no longer served, and what stands in its place now.
  struct Moved {
    std::string from, to;
  };
  std::string address;  // the folder of the regular bundles, with a slash at its end
  std::vector<Moved> moved;
};
using MovedAddress = ContentServerConfig::Moved;
DESCRIBE(MovedAddress, from, to)
DESCRIBE(ContentServerConfig, address, moved)

struct ContentServer {
  // The address of a regular bundle is this, followed by its name.
  static std::string& AssetBundleBaseUrl();
  // Replaces the beginnings of addresses that have moved; others stay as they are. Every address of content goes
  // through here.
  static std::string SanitizeBundleUrl(std::string url);
  static std::string AddressOf(const std::string& bundleName);
  // Takes the address that the remote configuration names, if any.
  static void TakeRemoteAddress();
};
