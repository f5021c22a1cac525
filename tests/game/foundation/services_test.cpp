/*
 * Takes the services around the game through their start and everyday use: remote configuration,
 * reports, push messages, scene loading, delayed calls, preferences and diagnostics. Simulated
 * time moves on with RunFor, and answers from the network are faked. In the start-up tests the
 * configuration service and the faults are set before QorvCoreServicesMain::Initialize, and
 * listeners write each step into story, so that its order can be compared as a whole.
 */
#include <gtest/gtest.h>

#include "engine/core/text.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/diagnostics/anr_tracer.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/services/core_services.h"
#include "game/foundation/services/player_prefs.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/foundation/strings.h"
#include "game/foundation/timing/yielder.h"
#include "game/persistence/saved.h"
#include "platform/remote_config/file_remote_config.h"
#include "tests/support/frames.h"

using namespace engine;
using Remote = RemoteConfigManager;

namespace {

// Whoever is interested in what happened writes it down here.
std::vector<std::string> story;

class Start : public testing::Test {
 protected:
  Start() {
    // The text of the message itself goes into the story, which is how "RemoteConfig Initialized"
    // and its opposite get there.
    Messages::Listen(
        "DownloadResponse", &owner, [](const std::string& text) { story.push_back(text); }, true);
    Remote::OnFirebaseInitedAction.Add([] { story.push_back("back end ready"); });
    Remote::OnRemoteConfigLoadedAction.Add([] { story.push_back("configuration loaded"); });
    // Keeps requests off the real network, so results don't hang on the machine that runs the
    // tests.
    Http::useNetwork = false;
  }
  // Stands for the listener above and lives as long as the fixture.
  Referable owner;
};

TEST_F(Start, TheWholeChainTakesTheShippedConfigurationIn) {
  // Values come as numbers, as texts holding numbers, as lists in a text and as JSON inside a
  // text; a few are broken on purpose. Each form has its expectation further down.
  platform::SetRemoteConfig(std::make_shared<platform::FileRemoteConfig>(
      R"({"interstitial_timer": 75, "claim_tag_colorcode": "ff0000", "gift_interval_time": "0.25",
          "mainmenu_position": "myd,singleplayer", "vip_box_diamond_collection": "3,x",
          "coinMultiplierDataUrl": "{\"version\":\"2.0\"}", "bot_score_controller": "broken",
          "use_multiplayer_timer": 2})"));
  RemoteIntake::InitRemoteIntake();
  Saved::FTUE = MyGame::FTUEStates::Start;
  std::string table;
  // An owner that throws must not stop the keys and steps that come after it.
  RemoteIntake::OwnRemoteKey("bot_score_controller",
                             [](const std::string&) { throw std::runtime_error("no table"); });
  RemoteIntake::OwnRemoteKey("coinMultiplierDataUrl", [&](const std::string& text) { table = text; });

  auto reports = [] {
    return Split(Files::ReadText(Places::Persistent() + "/analytics.jsonl").value_or(""), '\n');
  };
  // Logged before any service runs, so it has to be held back and must still come out first.
  GAHelper::LogFireBaseEvent("app_started", "from", "icon", true);

  QorvCoreServicesMain::Initialize();
  // The second call must change nothing: the story below has a single entry, not two.
  QorvCoreServicesMain::Initialize();
  RunFor(0.1);
  EXPECT_EQ(story, std::vector<std::string>{"RemoteConfig Initialized"});
  Scenes::Define("Intro", [] {});
  LevelLoader::LoadLevel("Intro", "Preloader");
  RunFor(0.1);
  // Splitting an empty text gives one empty part, so a size of 1 means that nothing has been
  // written.
  EXPECT_EQ(reports().size(), 1u) << "reports wait for the back end";
  RunFor(1.1);
  // About 1.3 seconds in, the back end is ready but the configuration is not; that takes until the
  // next check at 1.8 seconds.
  EXPECT_EQ(story.size(), 2u);
  ASSERT_GE(reports().size(), 3u);
  EXPECT_EQ(reports()[0], R"({"event":"app_started","parameters":[["from","icon"]]})");
  EXPECT_NE(reports()[1].find("internet_on"), std::string::npos);
  EXPECT_EQ(reports()[2], R"({"user_id":")" + RunState::FirebaseUserID + "\"}");
  RunFor(0.5);
  EXPECT_EQ(story,
            (std::vector<std::string>{"RemoteConfig Initialized", "back end ready", "configuration loaded"}));

  EXPECT_EQ(Saved::InterstitialTimer, 75);
  EXPECT_EQ(Saved::ClaimTagColorCode, "ff0000");
  EXPECT_EQ(Saved::RewardIntervalTime, 0.25f);
  EXPECT_EQ(Saved::UseTimer_MP, 0) << "on at 1 only";
  EXPECT_EQ(Tunables::MainmenuPosition, (std::vector<std::string>{"myd", "singleplayer"}));
  // The x becomes 0 and is not dropped, so the entries of such a list keep their places.
  EXPECT_EQ(Tunables::VIPRewardDiamonds, (std::vector{3, 0}));
  // The owner receives the inner JSON with its escapes already undone, ready to be parsed.
  EXPECT_EQ(table, R"({"version":"2.0"})");
  EXPECT_EQ(Saved::FTUE, MyGame::FTUEStates::FTUE2Start);
  // Without their key: numbers stay or are reset, texts are empty where no other rule says otherwise.
  EXPECT_EQ(Saved::MultiplayerUnlockCost, 10000);
  EXPECT_EQ(Tunables::PlayAndEarnPopupTimer, 0);
  EXPECT_EQ(Tunables::DefaultRewards, "");
  EXPECT_EQ(Saved::RewardDoubleSequence, "2,2,3,2,2,3,2");
  EXPECT_EQ(Saved::BridalPerksVideoCount, 2);
  // The broken table did not keep the rest from being done.
  EXPECT_EQ(Saved::INSTALLED_VERSION, 13);
  EXPECT_FALSE(RunState::FirebaseUserID.empty());

  std::string late;
  RemoteIntake::OwnRemoteKey("claim_tag_colorcode", [&](const std::string& text) { late = text; });
  EXPECT_EQ(late, "ff0000") << "an owner that comes late is served at once";
}

TEST_F(Start, WithoutBackEndNothingIsFetched) {
  // Makes the back end fail at its start; the story then lacks both later steps, and a fetch hands
  // back the caller's own default.
  Settings::SetText("back_end_fault", "no account");
  QorvCoreServicesMain::Initialize();
  RunFor(3);
  EXPECT_EQ(story, (std::vector<std::string>{"RemoteConfig Initialized", "RemoteConfig Not Initialized"}));
  EXPECT_FALSE(Remote::HasFetchCompleted);
  EXPECT_EQ(Remote::FetchString("interstitial_timer", "mine"), "mine");
}

TEST_F(Start, TheConfigurationComesFromItsAddressAndIsKept) {
  const std::string address = "https://example.org/configuration";
  // Each call builds a new service with the same shipped text. What the server once sent can
  // therefore only come from the copy kept on the device, not from the memory of an earlier
  // service.
  auto value = [&] {
    auto service = std::make_shared<platform::FileRemoteConfig>(R"({"name": "shipped"})", address);
    platform::SetRemoteConfig(service);
    Remote::instance->fetchAgain();
    RunFor(0.3);
    return service->Get("name").value_or("none");
  };
  // Has to come before the first value(), which works through Remote::instance.
  QorvCoreServicesMain::Initialize();
  RunFor(2);
  EXPECT_EQ(value(), "shipped") << "offline";
  Http::Fake(address, {.body = R"({"name": "server's"})"});
  EXPECT_EQ(value(), "server's");
  Http::Fake(address, {.networkError = "gone"});
  EXPECT_EQ(value(), "server's") << "offline again";
  // An answer that arrives but can't be read must not overwrite the kept copy.
  Http::Fake(address, {.body = "no JSON"});
  EXPECT_EQ(value(), "server's");
}

TEST(RemoteConfiguration, ASettingCountsBeforeItOnThisDevice) {
  platform::FileRemoteConfig service(R"({"show_daily_reward": 1, "title": "shipped", "share": 0.5})");
  // The service is activated before its values are asked for.
  service.Activate();
  EXPECT_EQ(service.Get("show_daily_reward"), "1");
  // A setting named "remote." plus the key wins over the configuration. Whatever its type, the
  // value is read back as text: 0 as "0", 0.25 as "0.25".
  Settings::SetInt("remote.show_daily_reward", 0);
  // An empty text is a value like others here and hides "shipped"; it does not count as missing.
  Settings::SetText("remote.title", "");
  Settings::SetFloat("remote.share", 0.25f);
  EXPECT_EQ(service.Get("show_daily_reward"), "0");
  EXPECT_EQ(service.Get("title"), "");
  EXPECT_EQ(service.Get("share"), "0.25");
}

TEST(RemoteIntake, EveryKeyHasItsPlaceInTheShippedSet) {
  // The line break before a key and the tab after it make the match cover the whole first column,
  // so a key that is merely the beginning of a longer one is not found by mistake.
  std::string set = Files::ReadText(Places::Assets() + "/design/remote-configuration.tsv").value_or("");
  for (const std::string& key : RemoteIntake::RemoteKeys())
    EXPECT_NE(set.find("\n" + key + "\t"), set.npos) << key;
  // Catches a key added or lost by accident; the number has to change along with the list.
  EXPECT_EQ(RemoteIntake::RemoteKeys().size(), 138u);
}

TEST(PushMessages, OnlyTheFirstOpenedNotificationShowsItsPage) {
  std::vector<std::string> opened;
  // The comma stores the address first and then reports success to the caller.
  Device::openWith = [&](const std::string& address) { return opened.push_back(address), true; };
  auto put = [](const char* name, const char* message) {
    Files::Write(Places::Persistent() + "/push/" + name, std::string_view(message));
  };
  // None of the first three may open a page: this one was not opened by the player, the second is
  // damaged, and the third was opened but leads to a file and not to the web.
  put("1.json", R"({"from":"shop","data":{"open_url":"https://example.org/unopened"}})");
  put("2.json", "damaged");
  put("3.json", R"({"from":"shop","data":{"open_url":"file:///etc/passwd"},"notificationOpened":true})");
  Object::Make("Push")->Add<PNSManager>();
  RunFor(2.5);
  EXPECT_TRUE(opened.empty());
  // Both of these would qualify, yet only the first is shown, however many are waiting.
  put("4.json", R"({"from":"shop","data":{"open_url":"https://example.org/1"},"notificationOpened":true})");
  put("5.json", R"({"from":"shop","data":{"open_url":"https://example.org/2"},"notificationOpened":true})");
  platform::Push().Start();
  EXPECT_EQ(opened, std::vector<std::string>{"https://example.org/1"});
}

TEST(LevelLoader, PanelsAndOpenScenes) {
  Object::Make("Loader")->Add<LevelLoader>()->GetObject()->SurviveSceneLoads();
  for (const char* scene : {"MainMenu", "Store", "PopUp", "NoInternet"}) Scenes::Define(scene, [] {});
  LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_PAUSE_SCREEN);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_NO_INTERNET_PANEL);
  // Asked for twice in one frame, the store is opened once: a single unload below removes it
  // altogether.
  LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
  LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
  RunFor(0.1);
  // The store came later with an empty panel name, and that did not wipe the panel set before.
  EXPECT_EQ(LevelLoader::activePanel2, "NoInternetPanel");
  // The active scene is the one at the bottom, not the overlay opened last.
  EXPECT_EQ(LevelLoader::GetActiveSceneName(), "MainMenu");
  LevelLoader::UnloadAdditive("Store");
  // Unloading what is not open does nothing.
  LevelLoader::UnloadAdditive("never opened");
  RunFor(0.1);
  EXPECT_EQ(LevelLoader::ActiveScene, (std::vector<std::string>{"MainMenu", "PopUp", "NoInternet"}));
}

TEST(Yielder, SceneLoadsEndOneShotCallsOnly) {
  Object* keeper = Object::Make("Keeper");
  keeper->Add<Yielder>();
  // Without this the Yielder could go with a scene, and the repeating call with it.
  keeper->SurviveSceneLoads();
  Scenes::Define("PopUp", [] {});
  auto say = [](const char* word) { return [word] { story.emplace_back(word); }; };
  // Due after one second, but the scene loaded below comes first and drops it; the clock ticks on.
  Yielder::InvokeAfterYield(say("lost"), 1);
  Yielder::InvokeRepeatingAfterYield(say("tick"), 0.5f, 1, "clock");
  LevelLoader::LoadLevelAdditive("PopUp");
  RunFor(0.1);
  // The order below fits "1" at 1.1, "2" at 2.1 and "3.5" at 3.6 seconds, with ticks at 1.5, 2.5
  // and 3.5. The last delay is thus the sum 1 + 2 + 0.5, while the call marked true comes 2
  // seconds after the start and not 3; otherwise two ticks would precede it.
  Yielder::MultiExecuteAfterYield({1, 2, 0.5f}, {false, true, false}, {say("1"), say("2"), say("3.5")});
  RunFor(4);
  EXPECT_EQ(story, (std::vector<std::string>{"1", "tick", "2", "tick", "tick", "3.5"}));
  Yielder::CancelRepeatingCall("clock");
  RunFor(2);
  EXPECT_EQ(story.size(), 6u);
}

TEST(PlayerPrefs, KeepsTextsAndReadsThemBack) {
  using Prefs = PlayerPrefsWrapper;
  Prefs::SetIntList("list", {3, -1, 20});
  EXPECT_EQ(Settings::GetText("list"), "3,-1,20");
  // Gaps and words are left out and don't become 0, so the list gets shorter.
  Settings::SetText("list", "3,,x,4");
  EXPECT_EQ(Prefs::GetIntList("list", {}), (std::vector{3, 4}));
  // An empty list can't be told from a missing one: reading it gives the default.
  Prefs::SetIntList("list", {});
  EXPECT_EQ(Prefs::GetIntList("list", {7}), std::vector{7});
  // A number that can't be read whole is 0, neither its leading 12 nor the default 5. The default
  // is for missing keys.
  Settings::SetText("number", "12abc");
  EXPECT_EQ(Prefs::GetInt("number", 5), 0);
  EXPECT_EQ(Prefs::GetInt("missing", 5), 5);
  // The same holds for flags: a stored 2 is false even where the default is true.
  Settings::SetText("flag", "2");
  EXPECT_FALSE(Prefs::GetBool("flag", true));
  EXPECT_TRUE(Prefs::GetBool("missing", true));
  Prefs::SetFloat("real", 0.1f);
  // Compared exactly, so the stored form must keep every digit a float needs.
  EXPECT_EQ(Prefs::GetFloat("real", 0), 0.1f);
}

TEST(Diagnostics, TheConfiguredAgentStarts) {
  // Static, so the listener can write to it without a capture and it outlives the test.
  static std::string log;
  Log::Listen([](LogLevel, std::string_view line) { log += line; });
  ANRTracer::Initialize(true);
  // As configured at first there is no agent to start, and nothing may be logged either.
  EXPECT_FALSE(ANRTracer::tracerAgent);
  EXPECT_EQ(log, "");
  // Changes the loaded configuration in place; the next Initialize sees it because it works on the
  // same resource.
  Resources::Get<ANRTracerConfig>(ANRTracerConfig::ResourcePath)->currentConfig->agentType =
      ANRDiagnostics::AgentType::BACKTRACE;
  ANRTracer::Initialize(true);
  ASSERT_TRUE(ANRTracer::tracerAgent);
  EXPECT_EQ(log, "NONE Initialising");
}

}  // namespace
