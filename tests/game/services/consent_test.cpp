/*
 * Checks how the consent handler turns an answer, a failure or a consent text into one yes or no
 * for ads. Settings supply the region, an earlier answer or a fault before Send, and the results
 * are read after some game time.
 */
#include <gtest/gtest.h>

#include "engine/settings/settings.h"
#include "engine/testing/playtest.h"
#include "game/services/consent/google_cmp_handler.h"

using engine::Playtest;
using Qorv::CMP::ConsentResult;
using Qorv::CMP::GoogleCMPHandler;

namespace {

// One request can report several results, so they are collected in order. The callback captures
// this, so the object must outlive its request.
struct Asked {
  std::vector<ConsentResult> results;
  void Send() {
    GoogleCMPHandler::Instance().SendRequest([this](ConsentResult result) { results.push_back(result); });
  }
};
using Results = std::vector<ConsentResult>;

TEST(Consent, ThePlayerAnswersTheForm) {
  Playtest game;
  engine::Settings::SetText("consent.region", "eea");
  for (bool agrees : {true, false}) {
    // Without this the second round would find the first answer, and no form would appear.
    engine::Settings::SetText("consent.answer", "");
    Asked asked;
    asked.Send();
    game.Wait(1);
    EXPECT_EQ(asked.results, Results{ConsentResult::Required});
    game.Tap(agrees ? "ConsentForm/Form/Accept" : "ConsentForm/Form/Refuse");
    game.Wait(0.5);
    EXPECT_EQ(asked.results, (Results{ConsentResult::Required, ConsentResult::Obtained}));
    EXPECT_EQ(GoogleCMPHandler::GetConsent(), agrees);

    // The next request knows the answer.
    asked.results.clear();
    asked.Send();
    game.Wait(1);
    EXPECT_EQ(asked.results, Results{ConsentResult::Obtained});
    EXPECT_EQ(GoogleCMPHandler::GetConsent(), agrees);
  }
}

TEST(Consent, WithoutAnAnswerAdsGetNoData) {
  Playtest game;
  engine::Settings::SetText("consent.region", "eea");
  for (const char* fault : {"update", "form"}) {
    engine::Settings::SetText("consent.fault", fault);
    // Consent starts as true, so the false below proves that the failure withdrew it.
    GoogleCMPHandler::ForceSetConsent(true);
    Asked asked;
    asked.Send();
    game.Wait(1);
    ASSERT_FALSE(asked.results.empty());
    EXPECT_EQ(asked.results.back(), ConsentResult::NotRequired);
    EXPECT_FALSE(GoogleCMPHandler::GetConsent());
    EXPECT_TRUE(GoogleCMPHandler::CONSENT_REQUESTED());
  }
}

TEST(Consent, CountsOnlyForTheCompanyThatWasNamed) {
  // The number 2878 must stand whole in the list before "~dv.": 12878 does not count, nor does a
  // 2878 behind "dv.". Texts starting with 1 or 2 are accepted, one starting with 3 is not.
  const std::pair<const char*, bool> cases[] = {{"1~35.2878.40", true},  {"2~2878~dv.35", true},
                                                {"2~35~dv.2878", false}, {"2~12878~dv.", false},
                                                {"3~2878", false},       {"", false}};
  for (auto [text, agreed] : cases)
    EXPECT_EQ(GoogleCMPHandler::ContainAddtlConsentString(text), agreed) << text;
}

}  // namespace
