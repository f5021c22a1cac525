/*
 * Answers HTTP requests on a loopback port with whatever the given function returns, including
 * silence, a pause or a body cut short. The constructor listens before it starts the thread, so a
 * client can connect as soon as the address is known. Run then takes one connection at a time, and
 * Serve handles a single request on it.
 */
#include "tests/support/web_server.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

WebServer::WebServer(std::function<Answer(const std::string& request)> answer) : answer_(std::move(answer)) {
  listener_ = socket(AF_INET, SOCK_STREAM, 0);
  sockaddr_in place{};
  place.sin_family = AF_INET;
  place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  EXPECT_EQ(bind(listener_, reinterpret_cast<sockaddr*>(&place), sizeof place), 0);
  EXPECT_EQ(listen(listener_, 16), 0);
  socklen_t length = sizeof place;
  // The port was left at 0, so the system picked a free one; this reads it back.
  getsockname(listener_, reinterpret_cast<sockaddr*>(&place), &length);
  address = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port));
  thread_ = std::thread([this] { Run(); });
}

WebServer::~WebServer() {
  stop_ = true;
  // Joined before the listener closes, because Run still polls it.
  thread_.join();
  close(listener_);
}

void WebServer::Run() {
  while (!stop_) {
    pollfd waiting{listener_, POLLIN, 0};
    // Waits 20 milliseconds at most, so that stop_ is noticed without a client.
    if (poll(&waiting, 1, 20) <= 0) continue;
    int client = accept(listener_, nullptr, nullptr);
    Serve(client);
    close(client);
  }
}

void WebServer::Serve(int client) {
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
  Answer answer = answer_(request);
  if (answer.isSilent) {
    // Blocks until the client closes or sends more.
    recv(client, part, sizeof part, 0);
    return;
  }
  auto send = [client](std::string_view text) {
    while (!text.empty()) {
      ssize_t sent = ::send(client, text.data(), text.size(), MSG_NOSIGNAL);
      if (sent <= 0) return;
      text.remove_prefix(static_cast<std::size_t>(sent));
    }
  };
  send("HTTP/1.1 " + answer.status + "\r\nConnection: close\r\nContent-Length: " +
       std::to_string(answer.body.size() + answer.missing) + "\r\n\r\n");
  std::string_view body = answer.body;
  send(body.substr(0, body.size() / 2));
  usleep(static_cast<useconds_t>(answer.pause * 1e6));
  send(body.substr(body.size() / 2));
}
