/*
 * Tests requests first against a small web server in the test itself, then against faked answers.
 * Requests are started at once but finish while frames run, so Wait keeps stepping the world until
 * they are done. The last test leaves the network switched off and steps the time by hand, which
 * makes the moment of each faked answer exact.
 */
#include "engine/net/http.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>

#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "tests/support/web_server.h"

using namespace engine;

namespace {

void Frame(double seconds = 0.01) {
  World::Step(seconds);
  World::EndFrame();
}

// The server's pages:
//   /echo     what was sent, head and body
//   /missing  status 404 with a body
//   /half     a longer answer is announced than comes
//   /moved    on to /echo
//   /silent   nothing, until the other side gives up
WebServer::Answer Answer(const std::string& request) {
  // The spaces around a path keep the match to the whole address in the request's first line.
  auto asksFor = [&](const char* path) { return request.find(path) != std::string::npos; };
  if (asksFor(" /missing ")) return {"none", "404 Not Found"};
  if (asksFor(" /half ")) return {.body = std::string(50, 'x'), .missing = 50};
  // The status text carries a further header line, which sends the client on to /echo.
  if (asksFor(" /moved ")) return {"", "302 Found\r\nLocation: /echo"};
  if (asksFor(" /silent ")) return {.isSilent = true};
  return {request};
}

void Wait(const std::vector<Http::Request>& requests) {
  Http::useNetwork = true;
  // 1000 turns of 5 milliseconds make the five seconds. FAIL leaves this function alone, so the
  // calling test goes on with its own checks.
  for (int i = 0; i < 1000; ++i) {
    if (std::ranges::all_of(requests, &HttpRequest::IsDone)) return;
    Frame();
    usleep(5000);
  }
  FAIL() << "no answer within five seconds";
}

TEST(Http, SpeaksWithAServer) {
  Http::useNetwork = true;
  WebServer server(Answer);
  auto get = Http::Get(server.address + "/echo", {.headers = {{"X-Game", "vow"}}});
  // The separators inside a value have to be escaped, and ü becomes its two UTF-8 bytes, %C3%BC.
  // An empty value still sends its name.
  auto post = Http::Post(server.address + "/echo", {{"v", "13.0"}, {"feedback", "a&b=ü"}, {"a", ""}});
  auto put = Http::Put(server.address + "/echo", Bytes(100000, 'p'));
  auto missing = Http::Get(server.address + "/missing");
  auto moved = Http::Get(server.address + "/moved");
  EXPECT_FALSE(get->IsDone());
  Wait({get, post, put, missing, moved});

  EXPECT_EQ(get->Result(), HttpRequest::State::Success);
  EXPECT_TRUE(get->Text().starts_with("GET /echo ")) << get->Text();
  EXPECT_NE(get->Text().find("X-Game: vow\r\n"), std::string::npos);
  EXPECT_EQ(get->Progress(), 1);
  EXPECT_TRUE(post->Text().ends_with("\r\n\r\nv=13.0&feedback=a%26b%3D%C3%BC&a=")) << post->Text();
  EXPECT_TRUE(put->Text().starts_with("PUT ") &&
              put->Text().ends_with("\r\n\r\n" + std::string(100000, 'p')));
  // An error status is an answer all the same, so the status and the body can be read.
  EXPECT_EQ(missing->Result(), HttpRequest::State::ErrorStatus);
  EXPECT_EQ(missing->Status(), 404);
  EXPECT_EQ(missing->Text(), "none");
  EXPECT_TRUE(moved->Text().starts_with("GET /echo "));
}

TEST(Http, TellsNetworkErrorsApart) {
  Http::useNetwork = true;
  WebServer server(Answer);
  auto half = Http::Get(server.address + "/half");
  // The echo begins with "GET /echo ", which is ten bytes already, so it is bound to pass the
  // limit.
  auto longer = Http::Get(server.address + "/echo", {.limit = 10});
  auto silent = Http::Get(server.address + "/silent", {.timeout = 0.2});
  auto nobody = Http::Get("http://127.0.0.1:1/");
  auto file = Http::Get("file:///etc/passwd");
  auto aborted = Http::Get(server.address + "/silent");
  aborted->Abort();
  Wait({half, longer, silent, nobody, file, aborted});
  for (const auto& request : {half, longer, silent, nobody, file, aborted}) {
    EXPECT_EQ(request->Result(), HttpRequest::State::NetworkError) << request->address;
    EXPECT_FALSE(request->Error().empty());
  }
  // The bytes that came before the break are kept, although the request failed.
  EXPECT_EQ(half->Body().size(), 50u);
  EXPECT_EQ(longer->Error(), "the answer is longer than 10 bytes");
}

class Host : public Component {};

TEST(Http, RoutinesWaitForFakedAnswers) {
  Http::Fake("https://shop.example/*", {.body = "prices", .delay = 0.1});
  // This address fits the pattern above too, but gets this answer.
  Http::Fake("https://shop.example/form", [](const HttpRequest& request) {
    return HttpAnswer{.body = std::string(AsText(request.sent)), .status = 500};
  });
  std::string story;
  // The routines reach story through this lambda, so it has to live until they end. The request is
  // passed by value and stays with the routine across the wait.
  auto tell = [&](Http::Request request) -> Routine {
    bool success = co_await request->End();
    story += fmt::format("{} {} {};", success, request->Status(), request->Text());
  };
  Host* host = Object::Make("host")->Add<Host>();
  host->StartRoutine(tell(Http::Get("https://shop.example/prices")));
  host->StartRoutine(tell(Http::Post("https://shop.example/form", {{"a", "1"}})));
  host->StartRoutine(tell(Http::Get("https://other.example/")));
  EXPECT_EQ(story, "") << "no answer inside the call";
  Frame(0.05);
  // The first request still waits for its delay of 0.1. The address without a fake fails with
  // status 0 and no text.
  EXPECT_EQ(story, "false 500 a=1;false 0 ;");
  Frame(0.05);
  EXPECT_EQ(story, "false 500 a=1;false 0 ;true 200 prices;");

  auto late = Http::Get("https://shop.example/prices", {.timeout = 0.05});
  // Set after the late request has begun, so that one still runs into its timeout, while the next
  // is refused as offline.
  Device::Facts().network = Reachability::None;
  auto offline = Http::Get("https://shop.example/prices");
  Frame(0.06);
  EXPECT_EQ(late->Error(), "timed out");
  EXPECT_EQ(offline->Error(), "the device is offline");
}

}  // namespace
