/*
 * Runs web requests inside the frame loop without blocking it. Send puts a request on the running
 * list and picks its answer: a registered fake, an error, or curl, whose library is loaded in the
 * background when first needed. Step drives curl, finishes the transfers that have ended, answers
 * the others by the clock and then clears the list. Curl holds bare pointers to a request, so the
 * list keeps it alive meanwhile. Finish ends a request once and frees its Transfer, which may
 * therefore be touched only while the request is not done.
 */
#include "engine/net/http.h"

#include <curl/curl.h>
#include <fnmatch.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

#include "engine/core/late_library.h"
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/net/address.h"
#include "engine/scene/background.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"

namespace engine {

// What a running request needs of the network library, or of the test that answers it.
struct HttpRequest::Transfer {
  // Null for requests that curl does not carry; Step and the destructor tell the two kinds apart
  // by it.
  CURL* easy = nullptr;
  // Curl does not copy this list, so it must live as long as the handle.
  curl_slist* headers = nullptr;
  // How many bytes of the request's body curl has fetched so far.
  std::size_t uploaded = 0;
  // Curl writes its message here during the transfer, so the buffer must not move or go before the
  // handle.
  char reason[CURL_ERROR_SIZE] = "";
  // Tells an answer over the limit from other failures, as curl reports just a failed write for
  // it.
  bool tooLong = false;

  // Also carries the errors found before anything is sent, so that Step reports them like any
  // other answer.
  HttpAnswer fake;
  // The answer is given from due on; latest is when the request times out.
  double due = 0, latest = 0;  // real time
  bool waitsForLibrary = false;

  // Beside the game: it brings so much along that a frame would take twice its time. Those who wait then start.
  static void LoadLibrary();
  // Hands the request to the network library, which must be loaded.
  void Start(HttpRequest& request);
  void SetUpSending(HttpRequest& request);
  void SetUpReceiving(HttpRequest& request);
  ~Transfer();
};

namespace {

struct Fake {
  std::string addresses;
  std::function<HttpAnswer(const HttpRequest&)> answer;
};

// Loaded beside the game with the first request that leaves the device.
struct Curl : LateLibrary {
  LATE_FUNCTION(curl_easy_cleanup);
  LATE_FUNCTION(curl_easy_getinfo);
  LATE_FUNCTION(curl_easy_init);
  LATE_FUNCTION(curl_easy_setopt);
  LATE_FUNCTION(curl_easy_strerror);
  LATE_FUNCTION(curl_global_init);
  LATE_FUNCTION(curl_multi_add_handle);
  LATE_FUNCTION(curl_multi_info_read);
  LATE_FUNCTION(curl_multi_init);
  LATE_FUNCTION(curl_multi_perform);
  LATE_FUNCTION(curl_multi_remove_handle);
  LATE_FUNCTION(curl_slist_append);
  LATE_FUNCTION(curl_slist_free_all);

  Curl() : LateLibrary({"libcurl.so.4"}) {
    // Must come before any other call to curl.
    curl_global_init(CURL_GLOBAL_DEFAULT);
    multi = curl_multi_init();
  }
  CURLM* multi;
};

struct Network {
  std::unique_ptr<const Curl> curl;
  bool isCurlComing = false;
  // Shared ownership: a request goes on even when its sender has dropped it.
  std::vector<Http::Request> running;
  std::vector<Fake> fakes;
};

// Never destroyed: requests may end with the program.
Network& TheNetwork() {
  static auto* network = new Network;
  return *network;
}

bool Matches(const std::string& pattern, const std::string& address) {
  return fnmatch(pattern.c_str(), address.c_str(), 0) == 0;
}

}  // namespace

void HttpRequest::Transfer::Start(HttpRequest& request) {
  const Curl& curl = *TheNetwork().curl;
  easy = curl.curl_easy_init();
  curl.curl_easy_setopt(easy, CURLOPT_URL, request.address.c_str());
  // Step gets from an ended handle back to its request through this pointer.
  curl.curl_easy_setopt(easy, CURLOPT_PRIVATE, &request);
  curl.curl_easy_setopt(easy, CURLOPT_ERRORBUFFER, reason);
  // Keeps curl from using signals for its timeouts, which do not go together with threads.
  curl.curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
  curl.curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
  curl.curl_easy_setopt(easy, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
  curl.curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, 1L);
  curl.curl_easy_setopt(easy, CURLOPT_MAXREDIRS, 10L);
  curl.curl_easy_setopt(easy, CURLOPT_ACCEPT_ENCODING, "");
  curl.curl_easy_setopt(easy, CURLOPT_CONNECTTIMEOUT, 30L);
  // Seconds become milliseconds: 2.5 is 2500. For curl 0 means no limit, as it does in Send.
  curl.curl_easy_setopt(easy, CURLOPT_TIMEOUT_MS, static_cast<long>(request.options_.timeout * 1000));

  for (const auto& [name, value] : request.options_.headers)
    headers = curl.curl_slist_append(headers, (name + ": " + value).c_str());
  SetUpSending(request);
  SetUpReceiving(request);
  // Only now, because SetUpSending may have added to the list.
  curl.curl_easy_setopt(easy, CURLOPT_HTTPHEADER, headers);
  // This only registers the handle; data moves when Step calls curl_multi_perform.
  curl.curl_multi_add_handle(curl.multi, easy);
}

void HttpRequest::Transfer::SetUpSending(HttpRequest& request) {
  const Curl& curl = *TheNetwork().curl;
  if (request.method == "PUT") {
    // No "Expect: 100-continue": it costs a round trip, or a second with servers that do not know it.
    headers = curl.curl_slist_append(headers, "Expect:");
    curl.curl_easy_setopt(easy, CURLOPT_UPLOAD, 1L);
    curl.curl_easy_setopt(easy, CURLOPT_INFILESIZE_LARGE, static_cast<curl_off_t>(request.sent.size()));
    curl.curl_easy_setopt(easy, CURLOPT_READDATA, &request);
    curl.curl_easy_setopt(
        easy, CURLOPT_READFUNCTION, +[](char* to, std::size_t size, std::size_t count, void* data) {
          auto& self = *static_cast<HttpRequest*>(data);
          std::size_t& at = self.transfer_->uploaded;
          // Curl's buffer may be smaller than the rest: 100000 bytes go through one of 65536 as
          // 65536 and 34464. A length of 0 tells curl that the body is over.
          std::size_t length = std::min(size * count, self.sent.size() - at);
          std::copy_n(self.sent.data() + at, length, to);
          at += length;
          return length;
        });
    curl.curl_easy_setopt(easy, CURLOPT_SEEKDATA, &request);
    // Curl goes back in the body when it has to send it again, for example after a redirect. The
    // origin is left out, as curl counts from the start.
    curl.curl_easy_setopt(
        easy, CURLOPT_SEEKFUNCTION, +[](void* data, curl_off_t offset, int) {
          static_cast<HttpRequest*>(data)->transfer_->uploaded = static_cast<std::size_t>(offset);
          return CURL_SEEKFUNC_OK;
        });
  } else if (request.method == "POST") {
    // The size is given because the body may contain zero bytes. Curl reads the body in place, so
    // it must stay unchanged until the transfer ends.
    curl.curl_easy_setopt(easy, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.sent.size()));
    curl.curl_easy_setopt(easy, CURLOPT_POSTFIELDS, request.sent.data());
  }
}

void HttpRequest::Transfer::SetUpReceiving(HttpRequest& request) {
  const Curl& curl = *TheNetwork().curl;
  curl.curl_easy_setopt(easy, CURLOPT_WRITEDATA, &request);
  curl.curl_easy_setopt(
      easy, CURLOPT_WRITEFUNCTION, +[](char* from, std::size_t size, std::size_t count, void* data) {
        auto& self = *static_cast<HttpRequest*>(data);
        const std::size_t length = size * count;
        // Tested before anything is added, so the body never grows beyond the limit: with a limit
        // of 10 and 8 bytes there, 2 more fit and 3 do not.
        self.transfer_->tooLong = self.body_.size() + length > self.options_.limit;
        if (self.transfer_->tooLong) return std::size_t{0};  // ends the transfer
        self.body_.insert(self.body_.end(), from, from + length);
        return length;
      });
  // Curl calls the progress function only when this is switched off.
  curl.curl_easy_setopt(easy, CURLOPT_NOPROGRESS, 0L);
  curl.curl_easy_setopt(easy, CURLOPT_XFERINFODATA, &request);
  curl.curl_easy_setopt(
      easy, CURLOPT_XFERINFOFUNCTION,
      +[](void* data, curl_off_t total, curl_off_t now, curl_off_t, curl_off_t) {
        // The total is 0 while the length is unknown; the progress then stays as it was.
        if (total > 0)
          static_cast<HttpRequest*>(data)->progress_ =
              std::min(1.0f, static_cast<float>(now) / static_cast<float>(total));
        // Any other value would abort the transfer.
        return 0;
      });
}

HttpRequest::Transfer::~Transfer() {
  if (!easy) return;
  const Curl& curl = *TheNetwork().curl;
  // The handle leaves the multi handle before it is cleaned up, and the headers go last, as the
  // handle refers to them. Curl forbids this inside its callbacks, so they must not finish a
  // request.
  curl.curl_multi_remove_handle(curl.multi, easy);
  curl.curl_easy_cleanup(easy);
  curl.curl_slist_free_all(headers);
}

HttpRequest::HttpRequest(std::string method, std::string address, Bytes sent, HttpOptions options)
    : method(std::move(method)),
      address(std::move(address)),
      sent(std::move(sent)),
      options_(std::move(options)),
      transfer_(std::make_unique<Transfer>()) {}

// Stands here because the unique_ptr needs the complete Transfer to delete it.
HttpRequest::~HttpRequest() = default;

void HttpRequest::Finish(State state, std::string error) {
  // The first end counts: a late answer does not change an aborted request.
  if (IsDone()) return;
  state_ = state;
  error_ = std::move(error);
  if (state == State::Success) progress_ = 1;
  // Before those who wait are told, since they may run code that sends or aborts requests.
  // References to the transfer are dead from here on.
  transfer_.reset();
  end_->Finish(state == State::Success);
}

// The request stays on the running list until the next Step removes it.
void HttpRequest::Abort() { Finish(State::NetworkError, "aborted"); }

Http::Request Http::Get(const std::string& address, HttpOptions options) {
  return Send("GET", address, {}, std::move(options));
}

Http::Request Http::Put(const std::string& address, Bytes body, HttpOptions options) {
  return Send("PUT", address, std::move(body), std::move(options));
}

Http::Request Http::Post(const std::string& address,
                         const std::vector<std::pair<std::string, std::string>>& fields,
                         HttpOptions options) {
  constexpr std::string_view unreserved =
      "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~";
  std::string form;
  auto add = [&](const std::string& text) {
    // Unsigned, so that bytes above 127 keep two digits: a UTF-8 é becomes %C3%A9, and "a b&c"
    // becomes "a%20b%26c".
    for (const unsigned char letter : text)
      if (unreserved.find(letter) != unreserved.npos) form += letter;
      else form += fmt::format("%{:02X}", letter);
  };
  for (const auto& [name, value] : fields) {
    if (!form.empty()) form += '&';
    add(name);
    form += '=';
    add(value);
  }
  auto bytes = AsBytes(form);
  return Send("POST", address, Bytes(bytes.begin(), bytes.end()), std::move(options));
}

void Http::Fake(const std::string& addresses, HttpAnswer answer) {
  Fake(addresses, [answer = std::move(answer)](const HttpRequest&) { return answer; });
}

void Http::Fake(const std::string& addresses, std::function<HttpAnswer(const HttpRequest&)> answer) {
  TheNetwork().fakes.push_back({addresses, std::move(answer)});
}

Http::Request Http::Send(std::string method, const std::string& address, Bytes body, HttpOptions options) {
  Network& network = TheNetwork();
  // A static, so Step is added once, with the first request.
  static const int stepping = World::beforeUpdate.Add(&Http::Step);
  (void)stepping;

  Request request(new HttpRequest(std::move(method), address, std::move(body), std::move(options)));
  // Even a request that fails at once goes on the list and ends in Step, so the sender gets it
  // back before it is done.
  network.running.push_back(request);
  HttpRequest::Transfer& transfer = *request->transfer_;
  const double timeout = request->options_.timeout;
  transfer.due = Time::RealNow();
  // Without a timeout the limit lies so far ahead that it is never reached.
  transfer.latest = timeout > 0 ? transfer.due + timeout : 1e300;

  // From the back, so that a later fake overrides an earlier one for the same address.
  auto fake = std::find_if(network.fakes.rbegin(), network.fakes.rend(),
                           [&](const engine::Fake& fake) { return Matches(fake.addresses, address); });
  // Comes before the fakes, so these do not answer an offline device either.
  if (!Device::IsOnline()) {
    transfer.fake.networkError = "the device is offline";
    return request;
  }
  if (fake != network.fakes.rend()) {
    transfer.fake = fake->answer(*request);
    transfer.due += transfer.fake.delay;
    return request;
  }
  if (!IsWebAddress(address) || !useNetwork) {
    transfer.fake.networkError = IsWebAddress(address) ? "the network is not used" : "this is no web address";
    return request;
  }
  if (network.curl) {
    transfer.Start(*request);
  } else {
    transfer.waitsForLibrary = true;
    // Keeps Step from answering while the library is on its way; with a timeout set, the request
    // can still time out.
    transfer.due = 1e300;
    HttpRequest::Transfer::LoadLibrary();
  }
  return request;
}

void HttpRequest::Transfer::LoadLibrary() {
  // Only the first caller starts loading; the others are served when it arrives.
  if (std::exchange(TheNetwork().isCurlComing, true)) return;
  struct Arrival {
    std::unique_ptr<const Curl> curl;
    std::string problem;
  };
  // Shared by both functions, as this one returns before they are through.
  const auto arrival = std::make_shared<Arrival>();
  const auto load = [=] {
    try {
      arrival->curl = std::make_unique<const Curl>();
    } catch (const std::runtime_error& error) {
      arrival->problem = error.what();
    }
  };
  Background::Run(load, [=] {
    Network& network = TheNetwork();
    // After a failure the next request that needs the library tries again.
    network.isCurlComing = false;
    network.curl = std::move(arrival->curl);
    for (const Http::Request& request : network.running) {
      // A request that timed out or was aborted meanwhile has no transfer left, so IsDone is asked
      // first.
      if (request->IsDone() || !std::exchange(request->transfer_->waitsForLibrary, false)) continue;
      if (network.curl) {
        request->transfer_->Start(*request);
      } else {
        request->transfer_->fake.networkError = arrival->problem;
        // Due at once, so that the next Step reports the problem.
        request->transfer_->due = Time::RealNow();
      }
    }
  });
}

void Http::Step() {
  using State = HttpRequest::State;
  Network& network = TheNetwork();
  auto finish = [](HttpRequest& request) {
    // 200 to 299 count as success; a 404 ends as ErrorStatus with its number in the message.
    const bool success = request.status_ >= 200 && request.status_ < 300;
    request.Finish(success ? State::Success : State::ErrorStatus,
                   success ? "" : fmt::format("the server answers {}", request.status_));
  };

  if (network.curl) {
    const Curl& curl = *network.curl;
    int left = 0;
    // Does what can be done without waiting; the callbacks for sending, receiving and progress run
    // in here.
    curl.curl_multi_perform(curl.multi, &left);
    // The messages are gone once a handle is removed, so they are taken down before any request ends.
    std::vector<std::pair<Request, CURLcode>> ended;
    while (CURLMsg* message = curl.curl_multi_info_read(curl.multi, &left)) {
      char* data = nullptr;
      curl.curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &data);
      // Finds the owning reference for the bare pointer, so the request stays alive while it is
      // finished.
      auto found = std::ranges::find(network.running, reinterpret_cast<HttpRequest*>(data), &Request::get);
      if (found != network.running.end()) ended.emplace_back(*found, message->data.result);
    }
    for (auto& [request, code] : ended) {
      if (request->IsDone()) continue;  // aborted by one that ended before it
      HttpRequest::Transfer& transfer = *request->transfer_;
      long status = 0;
      // Asked before the request is finished, because that frees the handle.
      curl.curl_easy_getinfo(transfer.easy, CURLINFO_RESPONSE_CODE, &status);
      request->status_ = static_cast<int>(status);
      if (code == CURLE_OK) finish(*request);
      else if (transfer.tooLong)
        request->Finish(State::NetworkError,
                        fmt::format("the answer is longer than {} bytes", request->options_.limit));
      else
        request->Finish(State::NetworkError,
                        *transfer.reason ? transfer.reason : curl.curl_easy_strerror(code));
    }
  }

  // By index: whoever waits for an answer may send the next request, which is answered in a later frame.
  for (std::size_t i = 0, n = network.running.size(); i < n; ++i) {
    // A copy, as a request sent meanwhile may move the list's memory.
    Request request = network.running[i];
    if (request->IsDone() || request->transfer_->easy) continue;
    HttpRequest::Transfer& transfer = *request->transfer_;
    HttpAnswer& fake = transfer.fake;
    // Compares the planned times and not just the clock: with a timeout of 2, a delay of 3 times
    // out, but a delay of 1 is answered even if the next frame comes after 5 seconds.
    if (Time::RealNow() >= transfer.latest && transfer.due > transfer.latest) {
      request->Finish(State::NetworkError, "timed out");
    } else if (Time::RealNow() >= transfer.due) {
      if (!fake.networkError.empty()) {
        request->Finish(State::NetworkError, std::move(fake.networkError));
      } else if (fake.body.size() > request->options_.limit) {
        request->Finish(State::NetworkError,
                        fmt::format("the answer is longer than {} bytes", request->options_.limit));
      } else {
        request->status_ = fake.status;
        request->body_.assign(fake.body.begin(), fake.body.end());
        finish(*request);
      }
    }
  }
  // Ended requests are removed only here, so the indices above stay valid while others end.
  std::erase_if(network.running, [](const Request& request) { return request->IsDone(); });
}

}  // namespace engine
