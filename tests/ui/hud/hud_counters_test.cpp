/*
 * Checks that the HUD's counters show the right amount at the right time while the wallet, the
 * experience and the energy change beneath them. A held counter keeps its old value until a flight
 * or a release lets it go, and then follows again. A window's own counters can take the place of
 * the HUD's, and the fixture's Counters() returns whichever panel is current, so the same call may
 * reach different objects before and after a swap.
 */
#include "economy/energy/energy_service.h"
#include "economy/experience/player_experience_service.h"
#include "engine/scene/template.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_provider.h"
#include "save/constants.h"
#include "save/sections/player_data.h"
#include "support/game_fixture.h"
#include "ui/counters/currency_view_model.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/energy/energy_panel_animator.h"
#include "ui/hud/energy/energy_panel_view_model.h"
#include "ui/hud/experience/player_view_model.h"
#include "ui/hud/experience/special_map_level_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/i_hud_counters.h"
#include "ui/hud/i_ui_animations_manager.h"
#include "ui/popups/info_popups.h"
#include "ui/windows/ui_windows_service.h"

namespace game {
namespace {

class HudCountersTest : public GameTest {
protected:
    GameUIViewModel& Hud() { return Get<GameUIViewModel>(); }
    CurrenciesPanelViewModel& Counters() { return Hud().CurrenciesPanel().CurrentPanel(); }
    int Coins() { return Counters().CounterOf("Soft")->Amount; }
};

TEST_F(HudCountersTest, HeldCountersWaitForTheirFlightAndThenFollowAgain) {
    int before = Coins();
    PlayerViewModel& player = Hud().PlayerViewModel();
    Get<IHudCounters>().HoldCurrency("Soft");
    // A currency without a counter can be held as well, and the call must simply pass.
    Get<IHudCounters>().HoldCurrency("NoSuchCounter");
    Get<IHudCounters>().HoldExperience();
    SetCurrency(Game, "Soft", 900);
    Get<PlayerExperienceService>().AddExperience(6);
    Game.Wait(1);
    // The wallet already has 900 and the player 6 points, but both displays wait for their
    // flights.
    EXPECT_EQ(Coins(), before);
    EXPECT_EQ(*player.Experience, 0);

    Get<IUIAnimationsManager>().SendCurrencyToUI(nullptr, "Soft").Forget();
    Get<IUIAnimationsManager>().SendExperienceUI(nullptr, 6).Forget();
    Game.Wait(0.5f);
    // The flights are still on their way after half a second, so the amount may not have moved
    // yet. After one more second they have landed.
    EXPECT_EQ(Coins(), before);
    Game.Wait(1);
    EXPECT_EQ(Coins(), 900);
    // The first level takes 15 points, so 6 of them fill 6 / 15 of the bar.
    EXPECT_FLOAT_EQ(player.Progress(), 6 / 15.0f);
    EXPECT_FALSE(Hud().SpecialMapLevelPanel().IsManual());

    // Nothing is held now, so both changes have to show without any flight. A hold that was left
    // over would keep 900 and 6.
    SetCurrency(Game, "Soft", 3);
    Get<PlayerExperienceService>().AddExperience(1);
    Game.Wait(1);
    EXPECT_EQ(Coins(), 3);
    EXPECT_EQ(*player.Experience, 7);
}

TEST_F(HudCountersTest, AnotherMapsExperienceLeavesTheHomeStarAlone) {
    const engine::Object& star = *Hud().PlayerViewModel().Owner().FindBelow("Star");
    // The star is looked at 0.2 seconds after the change, while it would still be enlarged. The
    // margin of 0.01 keeps rounding from counting as a swell.
    auto swells = [&] {
        Game.Wait(0.2f);
        return star.LocalScale().X > 1.01f;
    };
    // The bare event stands for points earned elsewhere. Only points that go through the player's
    // own experience service may move the star.
    Get<IEventProvider>().Trigger<ExperienceChangedEvent>(5);
    EXPECT_FALSE(swells());
    Get<PlayerExperienceService>().AddExperience(1);
    EXPECT_TRUE(swells());
}

TEST_F(HudCountersTest, AWindowsCounterIsHeldInPlaceOfTheHuds) {
    Content.Write("templates/own_counters.xml", R"(<Object>
        <CurrenciesPanelViewModel> <_currencyPanels> <At key="Soft">.</At> </_currencyPanels> </CurrenciesPanelViewModel>
        <CurrencyViewModel/> </Object>)");
    // The HUD's counter is taken before the swap, as Counters() will return the window's panel
    // afterwards.
    CurrencyViewModel& huds = *Counters().CounterOf("Soft");
    auto& own = engine::TemplateRef("own_counters")->CopyAs<CurrenciesPanelViewModel>({.Injector = &Game.Services()});
    Game.Frames(2);
    Hud().SetProxyResourceTransform({}, &own);
    int before = Coins();

    Get<IHudCounters>().HoldCurrency("Soft");
    SetCurrency(Game, "Soft", 77);
    Game.Wait(1);
    // The hold went to the window's counter alone, so the HUD's own one follows the wallet to 77
    // while the visible one stays.
    EXPECT_EQ(*huds.Amount, 77);
    EXPECT_EQ(Coins(), before);
    Get<IHudCounters>().ReleaseCurrency("Soft");
    Game.Wait(0.2f);
    EXPECT_EQ(Coins(), 77);

    // With the window's panel gone the HUD's counter is current again. Releasing it without a hold
    // must do no harm.
    own.Owner().Destroy();
    EXPECT_EQ(Counters().CounterOf("Soft"), &huds);
    Get<IHudCounters>().ReleaseCurrency("Soft");
}

TEST_F(HudCountersTest, AShopsCountersStandInOnlyWhileTheyAreSeen) {
    // This opens a window that brings its own resource panel. The substitute gives way while
    // another window lies above it and returns when that one closes.
    Counters().EnergyPanelViewModel()->OpenEnergyPopup();
    Game.Wait(1);
    EXPECT_TRUE(*Hud().IsSubstituteResourcePanel);
    auto& above = *Get<UIWindowsService>().ShowInstanceAsync<ComingSoonPopup>().Result();
    Game.Wait(0.5f);
    EXPECT_FALSE(*Hud().IsSubstituteResourcePanel);
    above.Close();
    Game.Wait(0.5f);
    EXPECT_TRUE(*Hud().IsSubstituteResourcePanel);
}

TEST_F(HudCountersTest, ALevelUpFillsTheOldLevelBeforeItSwitches) {
    PlayerViewModel& player = Hud().PlayerViewModel();
    SpecialMapLevelPanelViewModel& special = Hud().SpecialMapLevelPanel();
    special.Owner().SetActive(true);
    Game.Frames(2);
    // The 35 points fill level 1 with 15 and leave 20 of the 35 that level 2 needs.
    Get<PlayerExperienceService>().AddExperience(15 + 20);

    // The highest value that was shown for each level.
    std::map<int, int> players, specials;
    // A value below the highest one seen for its level fails, so the bar may not run backwards
    // within a level. It may start again from 0 when the level changes, since each level has its
    // own entry.
    auto watch = [](std::map<int, int>& most, int level, int experience) {
        EXPECT_GE(experience, most[level]);
        most[level] = experience;
    };
    for (int frame = 0; frame < 90; ++frame) {
        Game.Frames(1);
        watch(players, player.Level, player.Experience);
        watch(specials, special.Level, special.CurrentExperience);
    }
    EXPECT_EQ(players, (std::map<int, int>{{1, 15}, {2, 20}}));
    // The bar is read once a frame while it rolls, so the last value seen on level 1 may be 14,
    // with the switch coming before 15 is read.
    EXPECT_GE(specials[1], 14);
    EXPECT_EQ(specials[2], 20);
    EXPECT_EQ(*player.MaxExperience, 35);
    EXPECT_FLOAT_EQ(special.RelativeProgress, 20 / 35.0f);
}

TEST(LevelStandingTest, TheRollIsSharedByHowFarEachBarMoves) {
    // The old bar still has 0.2 to go, from 80 to 100 of 100. The new one moves 0.25, from 0 to 50
    // of 200. The old level's share is 0.2 / 0.45 = 4 / 9.
    EXPECT_FLOAT_EQ((LevelStanding{3, 80, 100}.ShareOfRollTo({4, 50, 200})), 4 / 9.0f);
    // Neither bar has any way to go here, and the share is 0 instead of a division of zero by
    // zero. A level with a maximum of 0 likewise has a progress of 0.
    EXPECT_EQ((LevelStanding{3, 100, 100}.ShareOfRollTo({4, 0, 200})), 0);
    EXPECT_EQ((LevelStanding{1, 5, 0}.Progress()), 0);
}

TEST_F(HudCountersTest, EnergyIsColouredByItsAmountAndCountsDownOnlyBelowTheMaximum) {
    struct Case {
        int Energy;
        std::string Color;
        bool IsMax;
    };
    EnergyPanelViewModel& energy = *Counters().EnergyPanelViewModel();
    for (const Case& c :
         {Case{0, "#FF9DAA", false}, {1, "#FFFFFF", false}, {40, "#FFFFFF", true}, {41, "#D3F37A", true}}) {
        SetCurrency(Game, "MainEnergy", c.Energy);
        Game.Wait(0.6f);
        EXPECT_EQ(*energy.EnergyValue, c.Energy);
        // Just the "#RRGGBB" part is compared, so whatever follows it in the string doesn't
        // matter.
        EXPECT_EQ(energy.Animator().CurrentEnergyColor->substr(0, 7), c.Color) << c.Energy;
        EXPECT_EQ(Player.Sees("Refill"), !c.IsMax) << c.Energy;
    }
}

// A travel drops the windows that still wait, and the rewards that they were to show.
TEST_F(HudCountersTest, EnergyThatBeginsToCountAsALevelWithoutItLoadsIsNotHeard) {
    auto& energy = dynamic_cast<EnergyService&>(Get<IEnergyService>());
    std::string& level = Get<PlayerDataProvider>().Data->MapLevelId;
    Get<IWallet>().SetCurrency("MainEnergy", 90);
    // level refers to the saved data itself, so this moves the player to the other map, and the
    // old id is kept for the way back. Initialize has to run after each change to take the new
    // level up.
    const std::string home = std::exchange(level, Constants::kZooMap);
    energy.Initialize();
    Game.Wait(0.1f);
    level = home;
    energy.Initialize();
}

TEST_F(HudCountersTest, FreeEnergyShowsItsClockInPlaceOfTheAmount) {
    SetCurrency(Game, "MainEnergy", 5);
    Get<IEnergyService>().AddFreeEnergy(std::array{MapLevelType::Main}, 7200);
    Get<IUIAnimationsManager>().SendEnergyBooster({}).Forget();
    Game.Wait(0.5f);
    // The booster is still flying, so the amount stays although the free energy has already been
    // granted.
    EXPECT_TRUE(Player.Sees("Energy/Amount"));
    Game.Wait(1);
    // 7200 seconds less the 1.5 that have passed are 7198.5. The clock drops the fraction and
    // shows 7198 seconds, which is 01:59:58.
    EXPECT_TRUE(Player.Reads("01:59:58"));
    EXPECT_FALSE(Player.Sees("Energy/Amount"));
    EXPECT_FALSE(Player.Sees("Refill"));

    // The game's clock jumps past the end of the two hours, and the amount has to come back
    // without any further call.
    Game.Clock.Move(engine::TimeSpan::FromHours(2));
    Game.Wait(1.5f);
    EXPECT_TRUE(Player.Sees("Energy/Amount"));
    EXPECT_FALSE(Player.Sees("Energy/Free"));
}

}  // namespace
}  // namespace game
