#pragma once
// The consent platform: where the law wants it, it asks the player whether ads may use their data.
#include <functional>
#include <memory>
#include <string>

namespace platform {

// The numbers are stored and reported: keep them.
enum class ConsentStatus {
  Unknown,      // nobody has asked yet
  NotRequired,  // the law of the player's country does not want it
  Required,     // the player has to answer a form
  Obtained      // they have; what they said is in the additional consent
};

class ConsentService {
 public:
  struct Fault {
    int code = 0;  // 0: none
    std::string message;
    explicit operator bool() const { return code != 0; }
  };
  using Answer = std::function<void(const Fault&)>;
  // For trying out: as if the device were in a country that wants consent.
  enum class Region { OfTheDevice, WithConsent, WithoutConsent };

  virtual ~ConsentService() = default;
  // Finds out what holds for this player.
  virtual void Update(Region region, Answer answer) = 0;
  // Answers when the player has closed the form, or at once when none is needed.
  virtual void ShowFormIfRequired(Answer answer) = 0;
  // Forgets the answer: the next request asks again.
  virtual void Reset() = 0;

  virtual ConsentStatus Status() const = 0;
  virtual bool MayRequestAds() const = 0;
  // The companies that the player has agreed to, as "2~2878.3115~dv.70": a version, the ids of those with
  // consent, and of those that the player only heard of.
  virtual std::string AdditionalConsent() const = 0;
  // The form covers the game: keys are meant for it.
  virtual bool IsFormShown() const = 0;
};

ConsentService& Consent();
void SetConsent(std::shared_ptr<ConsentService> service);

}  // namespace platform
