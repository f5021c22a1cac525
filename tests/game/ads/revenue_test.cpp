/*
 * Follows the income of ad impressions to the saved totals and the file of the local attribution
 * service. The first test checks the milestones by themselves with a table, the second inside a
 * running game.
 */
#include "engine/files/files.h"
#include "game/ads/revenue/lifetime_revenue.h"
#include "platform/ads/ads.h"
#include "platform/attribution/local_attribution.h"
#include "tests/game/economy/player.h"

using namespace engine;

TEST(AdRevenue, ReportsTheMilestonesThatAnImpressionCarries) {
  // A last of -1 means that no milestone has been reached yet. In the fifth row the impression's
  // own 25 exceeds the total of 12: the milestone counts, but without a breakdown.
  const struct {
    int last;
    float total, own;
    int count;
    bool hasBreakdown;
  } cases[] = {{-1, 0.4f, 0.4f, 0, false}, {-1, 1.2f, 0.4f, 1, true}, {-1, 3.2f, 2.7f, 2, true},
               {1, 3.6f, 0.4f, 1, true},   {4, 12, 25, 1, false},     {13, 612, 1, 1, true},
               {14, 900, 1, 0, false}};
  for (const auto& want : cases) {
    const auto reached = LifetimeRevenue::Reached(want.last, want.total, want.own);
    EXPECT_EQ(reached.count, want.count) << want.total;
    EXPECT_EQ(reached.hasBreakdown, want.hasBreakdown) << want.total;
  }
}

TEST(AdRevenue, OfAWatchedVideoReachesTheRecordAndTheAttributionService) {
  Playtest game;
  ComeHome(game);
  Open(game, "Places/Store");
  Watch(game, "FreeCoins/Watch");
  EXPECT_FLOAT_EQ(Saved::TotalRevenueLTV, 1.2f);
  EXPECT_EQ(Saved::LtvEventIndex, 0);
  EXPECT_EQ(Saved::TotalRewardedRevenueLTV, 0) << "the milestone has carried it";

  // The totals hold a hundred times the revenue: 0.012 was saved as 1.2, and 0.004 adds 0.4 to
  // make 1.6. The impressions with no revenue or -1 leave them alone.
  platform::Ads().impression.Raise({.format = "Banner"});
  platform::Ads().impression.Raise({.revenue = -1, .format = "Banner"});
  platform::Ads().impression.Raise({.revenue = 0.004, .format = "Banner"});
  EXPECT_FLOAT_EQ(Saved::TotalRevenueLTV, 1.6f);
  EXPECT_FLOAT_EQ(Saved::TotalBannerRevenueLTV, 0.4f);
  const std::string sent = Files::ReadText(platform::LocalAttribution::Path()).value();
  EXPECT_EQ(std::ranges::count(sent, '\n'), 4);
  EXPECT_TRUE(
      sent.starts_with(R"({"auction_id":"","segment_name":"","precision":"estimated","revenue":0.012,)"));
}
