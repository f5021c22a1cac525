#pragma once
#include <atomic>
#include <functional>
#include <string>
#include <thread>

// A real server on this machine, for one connection after the other.
class WebServer {
 public:
  struct Answer {
    std::string body;
    std::string status = "200 OK";  // more lines of the head may follow it
    std::size_t missing = 0;        // bytes that are announced and do not come
    bool isSilent = false;          // no answer until the other side gives up
    double pause = 0;               // seconds in the middle of the body
  };
  // The function gets each request as text. It runs on the server's own thread.
  explicit WebServer(std::function<Answer(const std::string& request)> answer);
  ~WebServer();
  std::string address;  // "http://127.0.0.1:1234"

 private:
  void Run();
  void Serve(int client);

  std::function<Answer(const std::string&)> answer_;
  int listener_;
  std::atomic<bool> stop_ = false;
  std::thread thread_;
};
