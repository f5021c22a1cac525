#pragma once
// The back end that the outside services stand on:
// it must be ready before any of them, and knows this installation.
#include <memory>
#include <string>

#include "engine/object/routine.h"

namespace platform {

class BackEndService {
 public:
  virtual ~BackEndService() = default;
  // Gets it ready. The fault says what is missing; empty when all is well.
  virtual engine::Routine Start(std::string& fault) = 0;
  // The same id at every start of the game, until it is installed anew; empty when there is none.
  virtual engine::Routine GetInstallationId(std::string& id) = 0;
};

BackEndService& BackEnd();
void SetBackEnd(std::shared_ptr<BackEndService> service);

}  // namespace platform
