/*
 * Shows rewarded ads and interstitials through a local ad network whose answers the tests choose.
 * They check which callback runs, what is reported, when a failed load is tried again, and which
 * conditions an interstitial needs. Waiting times are part of the expectations, including the
 * short waits inside the helpers.
 */
#include "engine/device/ads.h"

#include "board/merging/merge.h"
#include "engine/device/reports.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "services/ads/i_ad_service.h"
#include "services/ads/interstitial_service.h"
#include "support/game_fixture.h"

using namespace engine;
using namespace game;

namespace {

class AdsTest : public GameTest {
protected:
    void SetUp() override {
        // The network is prepared before the game loads, so that the first ad already follows
        // these settings.
        Network().SecondsBetweenAds = 0;
        Network().Outcome.AtOnce = AdOutcome::Watched;
        Game.Load();
        Game.Wait(0.2f);
    }
    LocalAdNetwork& Network() { return Get<LocalAdNetwork>(); }
    IRewardedAdProvider& Ads() { return Get<IAdService>().RewardedAdProvider(); }
    // Returns the callbacks that ran, joined together; an empty text means that neither did.
    std::string Show() {
        std::string heard;
        Ads().ShowAd([&] { heard += "paid"; }, [&] { heard += "failed"; }, "test");
        Game.Wait(0.2f);
        return heard;
    }
};

TEST_F(AdsTest, EachOutcomeHasItsActionAndItsReportAndIsFollowedByAnotherAd) {
    const std::tuple<AdOutcome, const char*, const char*> cases[] = {{AdOutcome::Watched, "paid", "watched"},
                                                                     {AdOutcome::Clicked, "paid", "clicked"},
                                                                     {AdOutcome::ClosedEarly, "failed", "canceled"},
                                                                     {AdOutcome::Failed, "", "fail"}};
    // A failed ad is reported but calls neither callback, unlike one closed early. In each case
    // the next ad is ready afterwards.
    for (auto [outcome, action, result] : cases) {
        Network().Outcome.AtOnce = outcome;
        EXPECT_EQ(Show(), action);
        EXPECT_TRUE(Game.HasLogged(std::string(R"("placement":"test","result":")") + result + '"')) << result;
        EXPECT_TRUE(Ads().HasAd());
    }
    EXPECT_TRUE(Game.HasLogged(R"(ad_impression {"ad_platform":"local")"));
}

TEST_F(AdsTest, FailedLoadsBackOffAndASuccessStartsAnew) {
    int failures = 0;
    Network().Notices(AdKind::Rewarded).LoadFailed.Add([&](const std::string&) { ++failures; });
    Network().HasAds = false;
    Show();
    // Loads fail at about 0, 2 and 6 seconds and the next try is due at 14, so after 13 seconds
    // there are three failures.
    Game.Wait(2 + 4 + 8 - 1);
    EXPECT_EQ(failures, 3);
    EXPECT_EQ(Show(), "");

    Network().HasAds = true;
    Game.Wait(1);
    ASSERT_TRUE(Ads().HasAd());
    Network().HasAds = false;
    Show();
    // The success has reset the delay: one load fails at once and one two seconds later, which
    // makes five. With a delay that kept growing there would be four.
    Game.Wait(2);
    EXPECT_EQ(failures, 5);
}

TEST_F(AdsTest, AnInterstitialNeedsThreeMergesAndTenSeconds) {
    auto rule = Game.Services().Build<InterstitialService>();
    rule->LoadConfigs();
    auto shownAfter = [this](int merges) {
        while (merges-- > 0) Get<IEventProvider>().Trigger<MergeEvent>(Merge({}));
        Game.Wait(0.2f);
        return Network().Shown.size();
    };
    EXPECT_EQ(shownAfter(3), 0u);
    Game.Wait(10);
    // The three earlier merges still count, so after ten seconds one more is enough. Showing the
    // ad starts the count anew: two merges are too few, the third brings the next one.
    EXPECT_EQ(shownAfter(1), 1u);
    Game.Wait(10);
    EXPECT_EQ(shownAfter(2), 1u);
    EXPECT_EQ(shownAfter(1), 2u);
}

}  // namespace
