/*
 * Starts the game with a consent platform that fails, stays silent or asks for a banner, and
 * checks that play begins and what the ad network is told. Platform answers have to be set before
 * the game loads.
 */
#include "engine/device/consent.h"

#include "engine/device/ads.h"
#include "services/consent/i_consent_service.h"
#include "support/game_fixture.h"

using namespace engine;
using namespace game;

namespace {

class ConsentTest : public GameTest {
protected:
    // Left empty so that a test can set up the platform first and load the game itself.
    void SetUp() override {}
    LocalConsentPlatform& Platform() { return Get<LocalConsentPlatform>(); }
    void AskWithTheBanner() {
        Platform().Status.AtOnce = CmpReadyStatus{.ShouldCollectConsent = true};
        Platform().Response.AtOnce = {{.Name = "Postcards", .TemplateId = "p1", .IsMediated = true}};
    }
};

TEST_F(ConsentTest, APlatformThatFailsEndsInAGame) {
    Platform().StartFails = true;
    Game.Load();
    EXPECT_TRUE(Get<IAdNetwork>().Setup.HasConsent);
    EXPECT_FALSE(Get<IConsentService>().RequiresConsent());
}

TEST_F(ConsentTest, ASilentPlatformHoldsAnOfflineStartForFiveSeconds) {
    // Without an answer the start waits: nothing has finished after 4.5 seconds, but it has after
    // 5.5.
    Platform().Status.AtOnce.reset();
    Game.Wait(4.5f);
    EXPECT_FALSE(Game.HasLogged("The flow has finished"));
    Game.Wait(1);
    EXPECT_TRUE(Game.HasLogged("The flow has finished"));
    Game.Load();
}

TEST_F(ConsentTest, ABannerThatFailsEndsInAGame) {
    AskWithTheBanner();
    Platform().BannerFails = true;
    Game.Load();
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 1u);
    EXPECT_FALSE(Get<IConsentService>().RequiresConsent());
}

TEST_F(ConsentTest, TheBannerComesAgainOnRequestButNotWithinFiveSeconds) {
    AskWithTheBanner();
    Game.Load();
    auto& consent = Get<IConsentService>();
    EXPECT_TRUE(consent.RequiresConsent());
    EXPECT_TRUE(Game.HasLogged("Applied to: Postcards with id p1"));
    // The requests come about 0, 4 and 5.1 seconds after the load. The start asks once, the first
    // request asks again, the one at 4 seconds is ignored and the last gets through, which makes
    // three.
    for (float pause : {0.0f, 4.0f, 1.1f}) {
        Game.Wait(pause);
        consent.RequestConsentFromSettings().Forget();
    }
    EXPECT_EQ(Platform().TimesAsked, 3);
}

TEST_F(ConsentTest, AConsentThatIsTakenBackReachesTheAdNetwork) {
    Game.Load();
    Get<IConsentService>().RequestGDPRFromSettings().Forget();
    Game.Wait(1);
    // Consent was given at first; refusing must change the setup of the network that is already
    // running.
    Player.Tap(Player.Find("Refuse"));
    Game.Wait(1);
    EXPECT_FALSE(Get<IAdNetwork>().Setup.HasConsent);
}

}  // namespace
