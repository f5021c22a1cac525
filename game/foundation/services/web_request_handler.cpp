/*
 * Uploads bytes with one HTTP PUT in a routine, so PutRawData returns without waiting and its
 * caller gets no result.
 */
#include "game/foundation/services/web_request_handler.h"

#include "engine/core/log.h"
#include "engine/net/http.h"
#include "game/foundation/timing/singleton.h"

COMPONENT(WebRequestHandler, (), ())

void WebRequestHandler::OnCreate() { BecomeTheOne(instance, this); }

void WebRequestHandler::PutRawData(const std::string& url, engine::Bytes data) {
  StartRoutine(UploadRawData(url, std::move(data)));
}

// Both parameters are taken by value: the routine outlives the call, and a reference could dangle
// once it suspends.
engine::Routine WebRequestHandler::UploadRawData(std::string url, engine::Bytes data) {
  auto request = engine::Http::Put(url, std::move(data), {.timeout = 20});
  if (co_await request->End()) engine::LogInfo("Byte data upload successful!");
  else engine::LogError("[WebRequestHandler:] QORV_ERROR: UploadRawData {}", request->Error());
}
