#pragma once
// Requests to web servers, several at a time, without holding up the frame.
//
//   Routine Store::LoadPrices() {
//     auto request = Http::Get(address, {.timeout = 20});
//     if (co_await request->End()) Apply(request->Text());
//     else LogError("No prices: {}", request->Error());
//   }
//
// Answers arrive at the start of a frame, so requests can also be asked each frame whether they are done. A
// request that nobody holds any more runs on to its end.
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/files/files.h"
#include "engine/object/routine.h"

namespace engine {

struct HttpOptions {
  // For the whole exchange, in seconds; 0 waits for as long as it takes.
  double timeout = 0;
  // The longest answer that is taken, in bytes, as it is after unpacking.
  std::size_t limit = 4u << 20;
  static constexpr std::size_t kBundle = 256u << 20, kVideo = 256u << 20;  // for those who expect one
  std::vector<std::pair<std::string, std::string>> headers;
};

class HttpRequest {
 public:
  enum class State {
    Running,
    Success,       // a status from 200 to 299
    NetworkError,  // no answer: not reachable, timed out, cut off, too long, aborted
    ErrorStatus,   // the server answered with another status
  };

  const std::string method, address;
  // What was sent; tests read it.
  const Bytes sent;

  ~HttpRequest();
  State Result() const { return state_; }
  bool IsDone() const { return state_ != State::Running; }
  // Ends with true only on success.
  const std::shared_ptr<Completion>& End() const { return end_; }
  // Ends it with a network error; an answer that is already there stays.
  void Abort();

  // The server's status, 0 as long as there is none.
  int Status() const { return status_; }
  // Why it failed, for the log. Empty on success.
  const std::string& Error() const { return error_; }
  // From 0 to 1; it stays at 0 while the server does not say how much will come.
  float Progress() const { return progress_; }
  // The answer, as far as it has come; also that of an error status.
  const Bytes& Body() const { return body_; }
  std::string_view Text() const { return AsText(body_); }

 private:
  friend struct Http;
  struct Transfer;
  HttpRequest(std::string method, std::string address, Bytes sent, HttpOptions options);
  void Finish(State state, std::string error);

  HttpOptions options_;
  State state_ = State::Running;
  std::shared_ptr<Completion> end_ = std::make_shared<Completion>();
  std::unique_ptr<Transfer> transfer_;
  int status_ = 0;
  float progress_ = 0;
  std::string error_;
  Bytes body_;
};

// What a test lets an address answer.
struct HttpAnswer {
  std::string body;
  int status = 200;
  std::string networkError;  // this instead of an answer
  double delay = 0;          // seconds of real time, as the engine's clock counts them
};

struct Http {
  using Request = std::shared_ptr<HttpRequest>;

  static Request Get(const std::string& address, HttpOptions options = {});
  static Request Put(const std::string& address, Bytes body, HttpOptions options = {});
  // Sends a form; its fields keep their order.
  static Request Post(const std::string& address,
                      const std::vector<std::pair<std::string, std::string>>& fields,
                      HttpOptions options = {});

  // From now on these addresses ("*" stands for any text) are answered here. The last one that fits counts.
  static void Fake(const std::string& addresses, HttpAnswer answer);
  static void Fake(const std::string& addresses, std::function<HttpAnswer(const HttpRequest&)> answer);
  // False: only faked addresses answer, all others fail at once. Tests start this way.
  static inline bool useNetwork = true;

 private:
  static Request Send(std::string method, const std::string& address, Bytes body, HttpOptions options);
  static void Step();
};

}  // namespace engine
