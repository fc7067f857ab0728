/*
 * Taps the buttons that open outside pages while a recorded shell either opens links or refuses
 * them. The tests check what the player sees instead of a page and whether the rating counts as
 * given.
 */
#include "engine/device/shell.h"
#include "save/sections/rate_us_data.h"
#include "services/consent/i_consent_service.h"
#include "services/consent/user_consent_settings.h"
#include "services/rate_us/i_rate_us_service.h"
#include "support/game_fixture.h"

using namespace engine;
using namespace game;

namespace {

class LinksTest : public GameTest {
protected:
    // Runs before SetUp, so the store address is in place when the game loads.
    LinksTest() {
        Content.Write("settings/LinkSettings.xml",
                      "<LinkSettings Platform='Android' AndroidStore='market://details?id='/>");
    }
    void Tap(const char* name) {
        Player.Tap(Player.Find(name));
        Game.Wait(0.6f);
    }
    // Queues the prompt, confirms it and returns the status that was saved.
    RateUsStatus Rate() {
        Get<IRateUsWindows>().QueuePrompt();
        Game.Wait(2);  // it comes when the player pauses
        Tap("RateUs/Panel/Content/Buttons/Confirm");
        return Get<RateUsDataProvider>().Data->Status;
    }
};

TEST_F(LinksTest, APageThatNoProgramOpensIsReportedAndNotRated) {
    auto& shell = Get<RecordedShell>();
    shell.OpensLinks = false;
    Tap("Player");
    Tap("Like");
    EXPECT_TRUE(Player.Sees("toast__cantOpenLinkBubble"));
    Tap("Settings/Panel/Close");
    // The player did confirm, but no page opened, so the prompt may come again later. Refused
    // links are not recorded either, which leaves one opened link at the end.
    EXPECT_EQ(Rate(), RateUsStatus::Cooldown);

    shell.OpensLinks = true;
    EXPECT_EQ(Rate(), RateUsStatus::Rated);
    EXPECT_EQ(shell.OpenedLinks.size(), 1u);
}

// Uses the plain fixture, which writes no store settings.
TEST_F(GameTest, WithoutAStoreTheSettingsOfferNoRating) {
    Player.Tap(Player.Find("Player"));
    Game.Wait(1);
    EXPECT_TRUE(Player.Sees("Settings/Panel"));
    EXPECT_FALSE(Player.Sees("Like"));
}

TEST_F(LinksTest, ThePagesOfTheConsentQuestionShowTheirAddressWhereNothingOpensThem) {
    // The service's settings object is changed in place, before the question opens.
    const_cast<UserConsentSettings&>(Get<UserConsentSettings>()).privacyLink = "https://example.org/privacy";
    Get<RecordedShell>().OpensLinks = false;
    Get<IConsentService>().RequestGDPRFromSettings().Forget();
    Game.Wait(1);
    Tap("Consent/Panel/Content/Privacy");
    EXPECT_TRUE(Player.Reads("https://example.org/privacy"));
}

}  // namespace
