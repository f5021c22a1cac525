#pragma once
// What stores and devices are told about the game: the resource "CustomProjectSettingsSO", for the tools that
// pack it.
#include <string>

#include "engine/core/describe.h"

namespace QorvPlugin::CustomProjectSettings {

struct ProjectSettings {
  std::string appName_Android, bundleVersion_Android;
  int bundleVersionCode = 0;  // grows with every release
  std::string bundleIdentifier_Android;
  std::string texturePath_Android;  // of the icon
  bool muteOtherAudioSources_Android = false;

  std::string appName_iOS, bundleVersion_iOS, buildNumber, bundleIdentifier_iOS, texturePath_iOS;
  bool muteOtherAudioSources_iOS = false;
};
DESCRIBE(ProjectSettings, appName_Android, bundleVersion_Android, bundleVersionCode, bundleIdentifier_Android,
         texturePath_Android, muteOtherAudioSources_Android, appName_iOS, bundleVersion_iOS, buildNumber,
         bundleIdentifier_iOS, texturePath_iOS, muteOtherAudioSources_iOS)

struct SettingsSO {
  static constexpr const char* ASSE_PATH = "CustomProjectSettingsSO";

  ProjectSettings projectSettings;
  std::string virtualRealitySplashScreen_Android, virtualRealitySplashScreen_iOS;  // pictures
  float parameterWidth = 0.2f, valueWidth = 0.3f;  // columns of an editor, in parts of its width

  // Those of this platform.
  const std::string& productName() const { return projectSettings.appName_Android; }
  const std::string& bundleVersion() const { return projectSettings.bundleVersion_Android; }
  std::string versionCode() const { return std::to_string(projectSettings.bundleVersionCode); }
  const std::string& bundleIdentifier() const { return projectSettings.bundleIdentifier_Android; }
  const std::string& VirtualRealitySplashScreen() const { return virtualRealitySplashScreen_Android; }
};
DESCRIBE(SettingsSO, projectSettings, virtualRealitySplashScreen_Android, virtualRealitySplashScreen_iOS,
         parameterWidth, valueWidth)

}  // namespace QorvPlugin::CustomProjectSettings
