// A server that means harm: whatever it answers, the game goes on, and the player's files stay hers.
#include <gtest/gtest.h>
#include <unistd.h>
#include <zlib.h>

#include <atomic>
#include <nlohmann/json.hpp>
#include <vector>

#include "engine/core/json.h"
#include "engine/core/late_library.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/render/pixels.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "game/content/content_server.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/persistence/saved.h"
#include "tests/support/journey.h"
#include "tests/support/web_server.h"

using namespace engine;

namespace {

using Answer = WebServer::Answer;

// Small on the way, large in the memory.
std::string Zipped(const std::string& text) {
  // Loads zlib by its file name at run time; each member carries the name of the function it
  // stands for.
  struct Zlib : LateLibrary {
    Zlib() : LateLibrary({"libz.so.1"}) {}
    LATE_FUNCTION(deflateInit2_);
    LATE_FUNCTION(deflate);
    LATE_FUNCTION(deflateEnd);
  };
  static const Zlib zlib;
  // Enough only for text that shrinks to about a hundredth, as long runs of blanks do. Other text
  // would not fit, and the check for Z_STREAM_END would fail.
  std::string packed(text.size() / 100 + 1000, '\0');
  z_stream stream{};
  // 15 is the largest window, and the added 16 asks for a gzip wrapper, which has to match the
  // Content-Encoding header sent with the result.
  zlib.deflateInit2_(&stream, 9, Z_DEFLATED, 15 + 16, 9, Z_DEFAULT_STRATEGY, ZLIB_VERSION, sizeof stream);
  stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(text.data()));
  stream.avail_in = static_cast<uInt>(text.size());
  stream.next_out = reinterpret_cast<Bytef*>(packed.data());
  stream.avail_out = static_cast<uInt>(packed.size());
  EXPECT_EQ(zlib.deflate(&stream, Z_FINISH), Z_STREAM_END);
  packed.resize(stream.total_out);
  zlib.deflateEnd(&stream);
  return packed;
}

Json ShippedValues() { return ParseJson(Resources::Text("RemoteConfigDefaults").value()); }

// Every remote value is the same nonsense.
Answer AllAre(const Json& value) {
  Json values = ShippedValues();
  // The shipped keys are kept, so each value is found under a name the game knows and reaches the
  // code that reads it.
  for (auto& [key, old] : values.items()) old = value;
  return {values.dump()};
}

Answer WithManyKeys() {
  std::string text = "{";
  // The loop leaves a comma at the end, which the closing "last" entry uses up, so the text stays
  // valid JSON.
  for (int key = 0; key < 160'000; ++key) text += fmt::format("\"key{}\":1,", key);
  return {text + "\"last\":1}"};
}

// Bundles that are called like the player's files.
Answer WithNamesOfFiles() {
  Json values = ShippedValues();
  Json rows = Json::array();
  for (const char* name : {".", "..", "/", "PlayerState.bin", "settings.json", "Inventory", "../persistent"})
    rows.push_back({{"id", 1}, {"name", name}, {"bundleName", name}, {"assetBundles", Json::array({name})}});
  // The list travels as text inside a JSON value, hence the inner dump.
  values["catalog_store_data"] = Json{{"catalogDataStoreList", rows}}.dump();
  for (const char* mode : {"Event", "Challenge"})
    values[fmt::format("Special{}_Config", mode)] = Json{
        {fmt::format("special{}Set", mode), 7},
        {"metaBundleName", "."},
        {"metaBundleVersion", 9}}.dump();
  return {values.dump()};
}

constexpr const char* kSet = "se_meta_102";

// Names a new set of events, whose bundle lies on this server too.
Answer WithANewSet(const std::string& request) {
  const std::size_t host = request.find("127.0.0.1");
  Json values = ShippedValues();
  values["SpecialEvent_Config"] =
      Json{{"specialEventSet", 102},
           {"metaBundleName", kSet},
           {"metaBundleVersion", 1},
           {"bundleUrl", "http://" + request.substr(host, request.find_first_of("\r\n", host) - host)}}
          .dump();
  return {values.dump()};
}

// A sound bundle in which some bytes behind each such signature are others.
struct Change {
  // The offset counts from the first byte of the signature, not from the byte behind it.
  std::string_view signature;
  std::size_t offset;
  std::string_view bytes;
};
Answer BundleWith(const std::vector<Change>& changes) {
  std::string bundle =
      Files::ReadText(Places::Content() + "/sets/special_events/set102/" + kSet).value_or("");
  // Overwrites bytes behind each occurrence and never changes the length, so all other positions
  // recorded in the bundle stay true. A change that would reach past the end is left out.
  for (const auto& [signature, offset, bytes] : changes)
    for (std::size_t at = 0; (at = bundle.find(signature, at)) != bundle.npos; at += signature.size())
      if (at + offset + bytes.size() <= bundle.size()) bundle.replace(at + offset, bytes.size(), bytes);
  return {bundle};
}
// Signatures of the zip format: a file's local header, its entry in the directory, and the record
// at the end. kMost is 2,147,483,647 with its lowest byte first, the largest signed 32-bit number.
constexpr std::string_view kFile = "PK\3\4", kEntry = "PK\1\2", kEnd = "PK\5\6", kMost = "\xff\xff\xff\x7f";

std::string HugePicture() {
  std::vector<std::uint8_t> png = Pixels::Blank(64, 64).EncodePng();
  // Width and height are stored highest byte first, at 16 and 20. With 0x4e in the third byte, 64
  // becomes 0x4e40, which is 20,032. This has to come before the insertion below, which moves the
  // header by 12 bytes.
  png[18] = png[22] = 0x4e;  // 20,000 pixels each way
  // An empty text chunk of 12 bytes, put between the signature and the header, so that a reader
  // looking for the size at its usual place finds something else. The length is given because the
  // text contains zero bytes.
  const std::string chunk("\0\0\0\0tEXt\0\0\0\0", 12);
  png.insert(png.begin() + 8, chunk.begin(), chunk.end());
  return {png.begin(), png.end()};
}

// A row has either an answer for all requests or changes to a bundle; a null answer selects the
// bundle.
struct Harm {
  const char* name;
  Answer (*answer)();
  std::vector<Change> bundle = {};
};
void PrintTo(const Harm& harm, std::ostream* out) { *out << harm.name; }

const Harm kHarms[] = {
    {"Nothing", [] { return Answer{}; }},
    {"NoJson", [] { return Answer{"<html>Please sign in to this network</html>"}; }},
    {"ManyKeys", WithManyKeys},
    {"Deep", [] { return Answer{std::string(1'000'000, '[')}; }},
    {"Endless", [] { return Answer{std::string(32 << 20, ' ')}; }},
    {"Zipped",
     [] {
       // About 210 million blanks once unpacked. The header is sent by placing it behind the
       // status, after a line break.
       return Answer{Zipped(std::string(200 << 20, ' ')), "200 OK\r\nContent-Encoding: gzip"};
     }},
    {"FalseLength", [] { return Answer{.body = "{}", .missing = 1u << 30}; }},
    {"RoundAndRound",
     [] {
       // The server gives the same answer to every path, so following this redirect never comes to
       // an end.
       return Answer{"", "302 Found\r\nLocation: /again"};
     }},
    {"ToAFile",
     [] {
       return Answer{"", "302 Found\r\nLocation: file:///etc/passwd"};
     }},
    {"NamesOfFiles", WithNamesOfFiles},
    {"Pictures", [] { return Answer{HugePicture()}; }},
    {"Negative", [] { return AllAre(-2'147'483'647); }},
    {"Huge", [] { return AllAre(1e300); }},
    {"Texts", [] { return AllAre("%s{0}\u0000\u202e<b>"); }},
    {"Lists",
     [] {
       return AllAre(Json::array({Json::object(), Json::array(), nullptr}));
     }},
    {"Objects",
     [] {
       return AllAre(Json{{"rewards", -1}, {"datas", "x"}, {"RewardSets", {1, 2}}});
     }},
    {"BundleOfMany", {}, {{kEnd, 8, "\xff\xff\xff\xff"}}},
    {"BundleFarAway", {}, {{kEntry, 42, kMost}}},
    {"BundleBehindItsEnd", {}, {{kEnd, 16, kMost}}},
    {"HugeBundle", {}, {{kFile, 22, kMost}, {kEntry, 24, kMost}}},
    {"DamagedBundle", {}, {{kFile, 60, "damaged"}}}};

class HostileServer : public testing::TestWithParam<Harm> {};
INSTANTIATE_TEST_SUITE_P(Answers, HostileServer, testing::ValuesIn(kHarms),
                         [](const auto& test) { return std::string(test.param.name); });

}  // namespace

TEST_P(HostileServer, StopsNoGameAndTouchesNoFile) {
  const std::string folder = Places::Persistent() + "/player";
  // Creates the files whose survival is checked at the end, before any server is involved.
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    journey::PlayFirstRun(game);
    World::Quit();
  });
  const Harm& harm = GetParam();
  // Built once, since some answers are large and both runs get the same one.
  const Answer answer = harm.answer ? harm.answer() : BundleWith(harm.bundle);
  std::atomic<bool> isAsked = false;
  WebServer server([&](const std::string& request) {
    // For a bundle the values are sound and name the new set; only what is asked for afterwards is
    // damaged. isAsked is then set by that later request alone, which proves that the game went to
    // fetch the bundle.
    if (!harm.answer && request.starts_with("GET /values")) return WithANewSet(request);
    isAsked = true;
    return answer;
  });
  // The second run begins with what the first has kept.
  for (int run = 0; run < 2; ++run) {
    journey::InAnEarlierRun(folder, [&](Playtest& game) {
      Settings::Reload();
      Http::useNetwork = true;
      for (const char* address : {"remote_configuration_address", "time_feed_address"})
        Settings::SetText(address, server.address + "/values");
      // The addresses have to be in place before the start below, which is when the game begins to
      // ask.
      ContentServer::AssetBundleBaseUrl() = server.address + "/";
      journey::StartAgain(game);
      // The server answers in real time, the game's clock runs faster.
      for (int tries = 0; tries < 5000 && !RemoteConfigManager::HasFetchCompleted; ++tries) {
        // Waits at least a millisecond of real time per frame, up to 5000 times, so a fetch that
        // never completes ends in the failed check below and not in a hang.
        usleep(1000);
        game.Frame(0.001);
      }
      for (int frames = 0; frames < 500; ++frames) {
        if (!harm.answer) usleep(2000);  // the bundle comes only now
        game.Frame(0.01);
      }
      EXPECT_TRUE(RemoteConfigManager::HasFetchCompleted);
      // The balance from the first run must come through both visits unchanged, whatever the
      // values said.
      EXPECT_EQ(Saved::CoinBalance, 18'000);
      World::Quit();
    });
  }
  EXPECT_TRUE(isAsked);
  Places::Use(folder);
  // Among these are names that the rows of WithNamesOfFiles use for bundles, so handling such a
  // bundle must not have replaced or removed them.
  for (const char* file : {"PlayerState.bin", "GameData.bin", "settings.json", "CurrentEventInfo.json"})
    EXPECT_TRUE(Files::Exists(Places::Persistent() + "/" + file)) << file;
  EXPECT_FALSE(Files::Exists(Places::Persistent() + "/" + kSet));
  // No file may have been set aside as damaged either, at any depth, because that would mean the
  // game could not read its own data.
  EXPECT_TRUE(Files::List(Places::Persistent(), "*.damaged", Files::Depth::All).empty());
}
