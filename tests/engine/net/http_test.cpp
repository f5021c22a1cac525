#include "engine/net/http.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <thread>

#include "engine/device/device.h"
#include "engine/scene/scenes.h"

using namespace engine;

namespace {

void Frame(double seconds = 0.01) {
  World::Step(seconds);
  World::EndFrame();
}

// Serves one connection after the other on this machine:
//   /echo     what was sent, head and body
//   /missing  status 404 with a body
//   /half     a longer answer is announced than comes
//   /moved    on to /echo
//   /silent   nothing, until the other side gives up
class Server {
 public:
  Server() {
    listener_ = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    EXPECT_EQ(bind(listener_, reinterpret_cast<sockaddr*>(&place), sizeof place), 0);
    EXPECT_EQ(listen(listener_, 16), 0);
    socklen_t length = sizeof place;
    getsockname(listener_, reinterpret_cast<sockaddr*>(&place), &length);
    address = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port));
    thread_ = std::thread([this] { Run(); });
  }
  ~Server() {
    stop_ = true;
    thread_.join();
    close(listener_);
  }
  std::string address;

 private:
  void Run() {
    while (!stop_) {
      pollfd waiting{listener_, POLLIN, 0};
      if (poll(&waiting, 1, 20) <= 0) continue;
      int client = accept(listener_, nullptr, nullptr);
      Serve(client);
      close(client);
    }
  }
  void Serve(int client) {
    std::string request;
    char part[4096];
    std::size_t whole = std::string::npos;
    while (request.size() < whole) {
      ssize_t got = recv(client, part, sizeof part, 0);
      if (got <= 0) return;
      request.append(part, static_cast<std::size_t>(got));
      std::size_t head = request.find("\r\n\r\n"), length = request.find("Content-Length: ");
      if (head != std::string::npos)
        whole = head + 4 + (length < head ? std::stoul(request.substr(length + 16)) : 0);
    }
    auto answer = [&](const std::string& status, std::size_t length, const std::string& body) {
      std::string text = "HTTP/1.1 " + status +
                         "\r\nConnection: close\r\nContent-Length: " + std::to_string(length) + "\r\n\r\n" +
                         body;
      send(client, text.data(), text.size(), MSG_NOSIGNAL);
    };
    if (request.find(" /missing ") != std::string::npos) answer("404 Not Found", 4, "none");
    else if (request.find(" /half ") != std::string::npos) answer("200 OK", 100, std::string(50, 'x'));
    else if (request.find(" /moved ") != std::string::npos) answer("302 Found\r\nLocation: /echo", 0, "");
    else if (request.find(" /silent ") != std::string::npos) recv(client, part, sizeof part, 0);
    else answer("200 OK", request.size(), request);
  }

  int listener_;
  std::atomic<bool> stop_ = false;
  std::thread thread_;
};

void Wait(const std::vector<Http::Request>& requests) {
  Http::useNetwork = true;
  for (int i = 0; i < 1000; ++i) {
    if (std::ranges::all_of(requests, &HttpRequest::IsDone)) return;
    Frame();
    usleep(5000);
  }
  FAIL() << "no answer within five seconds";
}

TEST(Http, SpeaksWithAServer) {
  Http::useNetwork = true;
  Server server;
  auto get = Http::Get(server.address + "/echo", {.headers = {{"X-Game", "vow"}}});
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
  EXPECT_EQ(missing->Result(), HttpRequest::State::ErrorStatus);
  EXPECT_EQ(missing->Status(), 404);
  EXPECT_EQ(missing->Text(), "none");
  EXPECT_TRUE(moved->Text().starts_with("GET /echo "));
}

TEST(Http, TellsNetworkErrorsApart) {
  Http::useNetwork = true;
  Server server;
  auto half = Http::Get(server.address + "/half");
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
  EXPECT_EQ(half->Body().size(), 50u);
  EXPECT_EQ(longer->Error(), "the answer is longer than 10 bytes");
}

class Host : public Component {};

TEST(Http, RoutinesWaitForFakedAnswers) {
  Http::Fake("https://shop.example/*", {.body = "prices", .delay = 0.1});
  Http::Fake("https://shop.example/form", [](const HttpRequest& request) {
    return HttpAnswer{.body = std::string(AsText(request.sent)), .status = 500};
  });
  std::string story;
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
  EXPECT_EQ(story, "false 500 a=1;false 0 ;");
  Frame(0.05);
  EXPECT_EQ(story, "false 500 a=1;false 0 ;true 200 prices;");

  auto late = Http::Get("https://shop.example/prices", {.timeout = 0.05});
  Device::Facts().network = Reachability::None;
  auto offline = Http::Get("https://shop.example/prices");
  Frame(0.06);
  EXPECT_EQ(late->Error(), "timed out");
  EXPECT_EQ(offline->Error(), "the device is offline");
}

}  // namespace
