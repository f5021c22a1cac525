// Files of the game in which bytes were changed, cut out or repeated. Whatever they then read as, the game's own
// readers do no harm. Only the build "sanitize" notices all of it.
//
//   DAMAGE_SECONDS   how long each kind of file is tried; unless set, a few are
//   DAMAGE_SEED      the first try (1): each has a number, and a long run tells from time to time how far it is
#include <fmt/format.h>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>
#include <zip.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <functional>
#include <random>
#include <utility>

#include "engine/audio/sound_clip.h"
#include "engine/bundles/bundle.h"
#include "engine/files/places.h"
#include "engine/render/bands.h"
#include "engine/render/packed_texture.h"
#include "engine/render/pixels.h"
#include "engine/scene/background.h"
#include "engine/testing/playtest.h"
#include "tests/monkey/settings.h"
#include "tests/support/sounds.h"
#include "tests/support/styling.h"

using namespace engine;
using monkey::Number;

namespace {

// Holds the dice and the ways to damage a file. All chance comes from one generator, so that a
// seed and the same content repeat a try exactly.
class Damage : public testing::Test {
 protected:
  // Gives a number from 0 to one below the limit. A limit of 0 gives 0, which avoids a division by
  // zero for empty files.
  std::size_t Below(std::size_t limit) { return limit > 0 ? dice() % limit : 0; }

  // Most of what a reader goes by stands near the beginning or the end.
  std::size_t PlaceIn(const Bytes& file) {
    const std::size_t near = Below(std::min<std::size_t>(file.size(), 300));
    // The three choices are anywhere, near the start, and equally near the end. With 1000 bytes
    // and a distance of 20 the last two are 20 and 979. The end is counted back one more byte, so
    // that the place always lies inside the file.
    const std::size_t places[] = {Below(file.size()), near, file.size() - near - !file.empty()};
    return file.empty() ? 0 : places[Below(3)];
  }

  Bytes Damaged(Bytes file) {
    // One to four changes are made one after another, and the loop stops early if a cut has left
    // nothing to change.
    for (std::size_t left = 1 + Below(4); left > 0 && !file.empty(); --left) {
      const std::size_t place = PlaceIn(file);
      const auto at = file.begin() + static_cast<std::ptrdiff_t>(place);
      // The stretch has at least one byte and never passes the end of the file. Seven times in
      // eight it is at most 16 bytes long, otherwise up to a mebibyte.
      const auto end =
          at + static_cast<std::ptrdiff_t>(
                   1 + Below(std::min<std::size_t>(file.size() - place, Below(8) ? 16 : 1 << 20)));
      switch (Below(5)) {
        case 0: *at = static_cast<std::uint8_t>(dice()); break;
        case 1: file.erase(at, end); break;
        case 2: {
          // The bytes are copied out first, because inserting a vector's own range into itself is
          // not allowed and the insertion may move its memory.
          const Bytes part(at, end);
          file.insert(file.begin() + static_cast<std::ptrdiff_t>(PlaceIn(file)), part.begin(), part.end());
          break;
        }
        // Two of the five outcomes land here and flip a single bit, which leaves the rest of the
        // byte as it was.
        default: *at ^= static_cast<std::uint8_t>(1 << Below(8));
      }
    }
    return file;
  }

  // With one of the files in a bundle damaged before it was packed: its checksum fits.
  Bytes DamagedInside(const Bytes& bundle) {
    const std::string path = Places::Temporary() + "/bundle";
    Files::Write(path, bundle);
    zip_t* zip = zip_open(path.c_str(), 0, nullptr);
    const zip_int64_t manifest = zip_name_locate(zip, "manifest.json", 0);
    // Half of the tries hit the manifest. The others pick among all entries, the manifest
    // included.
    const auto index = Below(2) ? static_cast<zip_uint64_t>(manifest)
                                : Below(static_cast<std::size_t>(zip_get_num_entries(zip, 0)));
    zip_stat_t facts;
    zip_stat_index(zip, index, 0, &facts);
    Bytes part(facts.size);
    zip_file_t* open = zip_fopen_index(zip, index, 0);
    zip_fread(open, part.data(), part.size());
    zip_fclose(open);
    part = Damaged(std::move(part));
    // The archive does not copy the buffer but reads it when it is closed, so the damaged part has
    // to live until then.
    zip_file_replace(zip, index, zip_source_buffer(zip, part.data(), part.size(), 0), 0);
    zip_set_file_compression(zip, index, ZIP_CM_STORE, 0);
    zip_close(zip);
    return *Files::Read(path);
  }

  void Try(const std::vector<Bytes>& files, const std::function<void(const Bytes&)>& read) {
    ASSERT_FALSE(files.empty()) << "the content is not built";
    using Clock = std::chrono::steady_clock;
    // With 0 seconds the end is reached at once, and only the 50 tries that are always made
    // remain.
    const auto end = Clock::now() + std::chrono::seconds(Number("DAMAGE_SECONDS", "0"));
    const int first = Number("DAMAGE_SEED", "1");
    Log::enabled = false;
    int seed = first;
    for (; seed < first + 50 || Clock::now() < end; ++seed) {
      if (seed % 1000 == 0) fmt::print("Now from DAMAGE_SEED={}\n", seed), std::fflush(stdout);
      // Seeding anew for every try makes it independent of those before it: starting with its
      // number repeats it without the whole run.
      dice.seed(static_cast<unsigned>(seed));
      read(files[Below(files.size())]);
      // Work that a reader has handed to the background must finish within its own try, or its
      // failure would be blamed on a later seed.
      Background::Finish();
      game.Frame();
      game.ForgetLog();
    }
    fmt::print("{} damaged files\n", seed - first);
  }

  static std::vector<Bytes> Content(const std::string& folder, const std::string& pattern = "*") {
    constexpr std::int64_t kLargest = 300'000;  // bytes; larger ones only take longer
    std::vector<Bytes> files;
    for (const std::string& path : Files::List(Places::Content() + folder, pattern, Files::Depth::All))
      if (Files::Size(path) <= kLargest) files.push_back(*Files::Read(path));
    return files;
  }

  Playtest game;
  std::mt19937 dice;
};

}  // namespace

TEST_F(Damage, OfPictures) {
  std::vector<Bytes> files = Content("/kit", "*.webp");
  // At most 20 pictures are converted, spread over the list. Of 100 files every sixth is taken,
  // which makes 17. The count is fixed beforehand because the loop itself appends to the list.
  const std::size_t step = files.size() / 20 + 1;
  for (std::size_t i = 0, count = files.size(); i < count; i += step) {  // photographs are of these kinds
    const Pixels picture = Pixels::Decode(files[i], "whole");
    files.push_back(picture.EncodePng());
    files.push_back(picture.EncodeJpeg());
  }
  Try(files, [&](const Bytes& file) {
    const Bytes damaged = Damaged(file);
    const Pixels read = Pixels::Decode(damaged, "damaged");
    // A picture has four bytes for each pixel. The width is widened before multiplying, so that a
    // huge size cannot overflow an int here.
    EXPECT_EQ(read.rgba.size(), std::size_t(read.width) * read.height * 4);
    // An update may put another file where one was that is known.
    const std::vector<Band> bands = BandsOf(Below(2) ? file : damaged);
    if (!bands.empty()) PackedTexture("damaged", bands, [&] { return damaged; }).Read();
  });
}

TEST_F(Damage, OfSounds) {
  std::vector<Bytes> files = Content("/resources/Sounds");
  // The generated tone keeps the list from being empty even if every sound of the game is above
  // the size limit.
  files.push_back(MakeTone(0.2));
  Try(files, [&](const Bytes& file) {
    const std::string path = Places::Temporary() + "/song.ogg";
    const Bytes damaged = Damaged(file);
    Files::Write(path, damaged);
    // Sounds are decoded from memory or streamed from a file, and the damage has to be tried on
    // both ways.
    const auto clip = Below(2) ? SoundClip::Decode(damaged, "damaged") : SoundClip::OfFile(path, "damaged");
    if (!clip) return;
    const auto stream = clip->Open();
    std::vector<std::int16_t> samples(4096 * static_cast<std::size_t>(stream->channels));
    // Seeking may go backwards again and again, so the number of reads is limited to keep a try
    // from running on without end.
    for (int reads = 0; reads < 50 && stream->Read(samples.data(), 4096) > 0; ++reads)
      if (Below(10) == 0)
        stream->Seek(static_cast<std::int64_t>(Below(static_cast<std::size_t>(stream->length))));
  });
}

TEST_F(Damage, OfBundles) {
  std::vector<Bytes> files = Content("/bundles");
  std::ranges::copy(Content("/sets"), std::back_inserter(files));
  Try(files, [&](const Bytes& file) {
    // One way damages the archive itself, the other keeps the archive whole and damages what it
    // contains, which gets past the opening more easily.
    const auto bundle = Bundle::Open(Below(2) ? Damaged(file) : DamagedInside(file), "damaged");
    if (!bundle) return;
    for (int i = 0; i < 5 && !bundle->Assets().empty(); ++i) {
      const std::string& asset = bundle->Assets()[Below(bundle->Assets().size())];
      // Finding a sprite is not enough: its picture is read as well, so that the damaged bytes
      // reach the decoder.
      if (const auto sprite = bundle->GetSprite(asset)) sprite->texture->Read();
      bundle->GetText(asset);
      if (const auto sound = bundle->GetSound(asset)) sound->Open();
    }
  });
}

// The game reads what ships from the folder that it was started in. There every screen opens without a single table, or
// at least does no harm.
TEST(DamagedTables, EndNoGame) {
  // The test runs in two processes. The first builds the folder and starts a copy of this program
  // with the variable set; the copy runs the same test, skips this block and plays the game.
  if (!std::getenv("TABLES_ARE_DAMAGED")) {
    namespace fs = std::filesystem;
    const fs::path folder = Places::Temporary() + "/installed";
    for (const auto& [from, name] : {std::pair{Places::Assets(), "assets"}, {Places::Content(), "content"}}) {
      fs::create_directories(folder / name);
      for (const fs::directory_entry& file : fs::recursive_directory_iterator(from)) {
        const fs::path copy = folder / name / file.path().lexically_relative(from);
        // Folders are really created and files only linked, which saves copying the content. The
        // comma gives both branches the same type.
        file.is_directory() ? fs::create_directory(copy) : (fs::create_symlink(file, copy), true);
      }
    }
    for (const char* tables : {"/assets/resources", "/content/resources"})
      for (const std::string& file : Files::List(folder.string() + tables, "*.json")) {
        // The link has to go before the file is written, because writing through it would damage
        // the real table.
        Files::Delete(file);
        Files::Write(file, "{damaged");
      }
    fs::copy_file("/proc/self/exe", folder / "game");
    setenv("TABLES_ARE_DAMAGED", "1", 1);
    if (const pid_t game = fork(); game == 0) {
      execl((folder / "game").c_str(), "game", "--gtest_filter=DamagedTables.*", nullptr);
      // Reached only if the program could not be started. It leaves the child at once with a
      // failure, so that the child does not go on with the parent's tests.
      _exit(1);
    }
    int result = -1;
    wait(&result);
    // The status is 0 only after a normal exit without failures, so a crash by a signal is noticed
    // as well as a failed expectation.
    EXPECT_EQ(result, 0);
    return;
  }
  Playtest game;
  Log::enabled = false;
  Guard("the first run", [&] { styling::Arrive(game); });
  Guard("a level", [&] { styling::OpenLevel(game, 0); });
  // Every scene is loaded and runs for a second, so that what it does after opening meets the
  // damaged tables too.
  for (const std::string& file : Files::List(Places::Assets() + "/scenes", "*.xml")) {
    game.Load(std::filesystem::path(file).stem());
    game.Wait(1);
  }
  // Proves that the game really read the damaged tables: without this the run would also pass on
  // whole ones.
  EXPECT_TRUE(game.HasLogged("GameListSO.json is damaged"));
}
