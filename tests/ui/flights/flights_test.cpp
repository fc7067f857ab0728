/*
 * Runs UI flights, meaning objects that travel over the screen to a counter or a button, in a
 * started game and checks what the player is left with. Each test sends through
 * UIAnimationsManager, looks at the objects in the air as children of UISplineManager's owner,
 * lets game time pass and then reads the target. Many sends are started with Forget, so their
 * effects show up only after Game.Wait. Where a counter is expected to lag behind the wallet, it
 * has to be held before the wallet changes.
 */
#include "engine/container/container.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/scenes.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"
#include "save/config/liveops/live_ops_type.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "support/game/board_stage.h"
#include "support/game_fixture.h"
#include "ui/counters/currency_view_model.h"
#include "ui/flights/flight_settings.h"
#include "ui/flights/flight_target.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/i_hud_counters.h"
#include "ui/popups/info_popups.h"
#include "ui/rewards/popup_rewards_animator.h"
#include "ui/rewards/reward_list.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/splines/ui_spline_manager.h"
#include "ui/windows/ui_windows_service.h"

using namespace engine;
using namespace game;

namespace {

class FlightsTest : public GameTest {
protected:
    UIAnimationsManager& Flights() { return Get<UIAnimationsManager>(); }
    std::span<Object* const> InTheAir() { return Get<UISplineManager>().Owner().Children(); }
    int ShownCoins() { return Get<GameUIViewModel>().CurrenciesPanel().CurrentPanel().CounterOf("Soft")->Amount; }
    // The parsed template is kept in _templates until the fixture goes, and the copy takes the
    // running game's services as its injector, so its components work with the same managers as
    // the test.
    Object& Make(std::string_view xml) {
        return _templates.emplace_back(std::make_unique<Template>("test", xml))->Copy({.Injector = &Game.Services()});
    }

private:
    std::vector<std::unique_ptr<Template>> _templates;
};

TEST_F(FlightsTest, ACounterShinesOverTheDimmingWhileSomethingFliesToIt) {
    // The canvas sits on the object that carries the "Soft" flight target. Its OverrideSorting
    // flag is what lifts the counter over a window's dimming, so the test reads that flag instead
    // of pixels.
    const Canvas& counter = *Get<FlightTargets>().Find("Soft")->Owner().Get<Canvas>();
    auto send = [this] { Flights().SendCurrencyFromUI({}, "Soft", 3).Forget(); };
    send();
    EXPECT_FALSE(counter.OverrideSorting) << "no window dims it";
    Game.Wait(3);

    auto& window = *Get<UIWindowsService>().ShowInstanceAsync<ComingSoonPopup>().Result();
    Game.Wait(0.5f);
    // The same send that left the flag alone without a window has to set it now, and the flag has
    // to drop again once the flight is over, although the window is still open.
    send();
    EXPECT_TRUE(counter.OverrideSorting);
    Game.Wait(5);
    EXPECT_FALSE(counter.OverrideSorting);
    window.Close();
    Game.Wait(1);

    // A closing window sends its prizes while it is still there, or shortly before.
    for (float before : {0.f, 0.5f}) {
        // With 0 the window closes right after the send, with 0.5 the flight is already under way.
        // In both cases the flag has to be gone 0.4 seconds after the close. The last wait lets
        // the flight run out, so that the next round starts with an unraised counter.
        Get<UIWindowsService>().ShowInstanceAsync<ComingSoonPopup>().Forget();
        Game.Wait(0.5f);
        send();
        Game.Wait(before);
        EXPECT_TRUE(counter.OverrideSorting);
        window.Close();
        Game.Wait(0.4f);
        EXPECT_FALSE(counter.OverrideSorting) << before;
        Game.Wait(3);
    }

    // A window with counters of its own brings them in after its dimming.
    send();
    // Here the order is reversed: the flight is in the air first and the window opens over it, so
    // the flag has to be set at the moment of showing, without a new send.
    Get<UIWindowsService>().ShowInstanceAsync<ComingSoonPopup>().Forget();
    EXPECT_TRUE(counter.OverrideSorting);
    auto& hud = Get<GameUIViewModel>();
    hud.SetProxyResourceTransform({}, &hud.CurrenciesPanel().MainPanel());
    Game.Wait(0.1f);
    EXPECT_FALSE(counter.OverrideSorting) << "two counters would show different amounts";
}

TEST_F(FlightsTest, WhateverHappensToAFlightItsCounterShowsTheWallet) {
    // This is a reference into the shared settings, so an assignment lasts for the fates after it.
    // The first three fates therefore have to stand before those that replace the table.
    auto& quantities = Get<FlightSettings>().UiToUiQuantity.QuantitySettings;
    auto send = [&] { return Flights().SendCurrencyFromUI({}, "Soft", 30); };
    const std::pair<const char*, std::function<void()>> fates[] = {
        {"arrives", [&] { send().Forget(); }},
        {"is removed",
         [&] {
             send().Forget();
             // The flight that was just sent is the last of the handlers, which is why back()
             // finds it.
             Flights().RemoveHandler(UIAnimationsManager::Handle(Get<UISplineManager>().Handlers().back()));
         }},
        {"loses its objects",
         [&] {
             send().Forget();
             Get<UISplineManager>().Owner().DestroyChildren();
         }},
        {"arrives before its last object has started",
         [&] {
             quantities = {{0, 60}};
             send().Forget();
         }},
        {"has no objects",
         [&] {
             quantities = {{0, 0}};
             send().Forget();
         }},
        {"fails",
         [&] {
             // The table's only row starts at 50 while 30 coins are sent, and the task ends as a
             // failure. The counter must catch up with the wallet even so.
             quantities = {{50, 1}};
             EXPECT_TRUE(send().Failure());
         }},
    };
    int coins = 0;
    for (const auto& [fate, happen] : fates) {
        // The hold comes before the wallet changes; otherwise the counter would follow at once and
        // the flight's ending would prove nothing. Each fate adds 30 and then 1, so the first one
        // expects 30 and 31, the second 61 and 62.
        Get<IHudCounters>().HoldCurrency("Soft");
        SetCurrency(Game, "Soft", coins += 30);
        happen();
        Game.Wait(4);
        EXPECT_EQ(ShownCoins(), coins) << fate;
        EXPECT_TRUE(InTheAir().empty()) << fate;
        // No hold is taken for this single coin. If the fate had left the counter held, it would
        // still show the sum from before.
        SetCurrency(Game, "Soft", ++coins);
        Game.Wait(1);
        EXPECT_EQ(ShownCoins(), coins) << fate;
    }
}

TEST_F(FlightsTest, AFeaturesButtonBecomesATargetByItsTemplate) {
    Object& root = Make(R"(<Object> <Canvas/> <Object name="Button"> <Frame Anchor="BottomRight" Size="100 100"/>
        <FlightTarget Id="MiniLiveOps" InstanceId="berry_week"/> </Object> </Object>)");
    std::string heard;
    // The target is found by its Id and InstanceId from the template alone; nothing registers it
    // by hand. Its two events write to one string, so their order and their number are both
    // checked.
    auto& target = *root.GetBelow<FlightTarget>();
    target.Held.Add([&] { heard += "held "; });
    target.Arrived.Add([&] { heard += "arrived "; });
    Flights().SendMiniLiveOpsPointsToUI("berry_week", {}, 5).Forget();
    EXPECT_EQ(InTheAir().size(), 5u);
    // The centre of a 100 by 100 button in the bottom right corner lies 50 units from both edges.
    // That is 0.046 of the width and 0.026 of the height, hence 1 - 0.046 = 0.954 across and 0.026
    // up.
    EXPECT_LT(Vector2::Distance(FlightPoint(*InTheAir()[0]).Viewport, {0.954f, 0.026f}), 0.002f);
    Game.Wait(2);
    EXPECT_EQ(heard, "held arrived ");
    // An instance id that no target carries makes the task fail.
    EXPECT_TRUE(Flights().SendMiniLiveOpsPointsToUI("no_such_event", {}, 5).Failure());
}

// For example, the quests' window was opened over an offer, whose counters don't include weekly points.
TEST_F(FlightsTest, WhatAWindowsOwnCountersLackFliesToItsUsualPlace) {
    Content.Write("templates/own_counters.xml", R"(<Object>
        <CurrenciesPanelViewModel> <_currencyPanels> <At key="Soft">.</At> </_currencyPanels> </CurrenciesPanelViewModel>
        <CurrencyViewModel/> </Object>)");
    auto& own = engine::TemplateRef("own_counters")->CopyAs<CurrenciesPanelViewModel>({.Injector = &Game.Services()});
    Make(R"(<Object> <Canvas/> <FlightTarget Id="WeeklyCurrency"/> </Object>)");
    // From here on the window's panel stands in for the HUD's. It lists "Soft" only, so a flight
    // of "WeeklyCurrency" has to fall back on the target made above.
    Get<GameUIViewModel>().SetProxyResourceTransform({}, &own);
    Task<> flight = Flights().SendCurrencyFromUI({}, "WeeklyCurrency", 10);
    EXPECT_FALSE(InTheAir().empty());
    Game.Wait(4);
    EXPECT_FALSE(flight.Failure());
}

TEST_F(FlightsTest, EveryKindOfFlightIsAuthoredAndEnds) {
    // The particles don't play by themselves, so playing means that the ingredients have arrived.
    // Their 9 seconds outlast the 3.6 seconds of waiting below, which keeps IsPlaying true at the
    // last check.
    Object& root = Make(R"(<Object> <Canvas/> <FlightTarget Id="BattlePass"/>
        <ParticleSystem Sprite="fx/star" PlaysWhenShown="false" Duration="9" Rate="1"/> </Object>)");
    const EntityPtr item = Get<GameState>().Entities.front();
    const FlightPoint from({0.2f, 0.3f}), to({0.7f, 0.6f});
    int calls = 0;
    auto count = [&] { ++calls; };
    UIAnimationsManager& flights = Flights();
    for (const char* id : {"Soft", "Hard", "Wands", "MainEnergy", "Experience"})
        flights.SendCurrencyFromUI(from, id, 7).Forget();
    // These five methods share one signature, so a loop over member pointers can send the same
    // twelve entities through each of them.
    for (auto send :
         {&UIAnimationsManager::SendOrdersUI, &UIAnimationsManager::SendToolsUI, &UIAnimationsManager::SendZooFoodUI,
          &UIAnimationsManager::SendAuxiliaryToolUI, &UIAnimationsManager::SendLiveOpsIslandsResourceUI})
        (flights.*send)(Entities(12, item)).Forget();
    flights.SendEnergyBooster(from).Forget();
    flights.SendProductionBooster(from).Forget();
    flights.SendWorkers({item});
    flights.SendAnimalFeedReward(item).Forget();
    flights.SendEntitiesToTotemFromMap(item, item);
    flights.SendEntitiesToTotemFromInventory(item, "berry_1", 3);
    flights.SendBattlePassCompleteStep(from, LiveOpsType::BattlePass);
    flights.SendFinishedQuest(from);
    flights.SendRewardItemTravel(from, "berry_1").Forget();
    flights.SendResourcesToPlayerPanel(from, {{"Soft", 1}, {"berry_1", 1}});
    flights.SendDovoredoVaruCurrency("Soft", 9, from, to, count);
    flights.SendReceivedReward(from, to, 7, "berry_1", count);
    flights.SendManufacturingProgressFlight("ui/star", 9, from, to, count);
    flights.SendManufacturingQueuedGoodsToCurrentSlot(from, to, "berry_1");
    flights.SendManufacturingCompletedGoods(from, to, 2, "berry_1");
    // SendIngredients gets the particle system from the test and returns one entry for each of its
    // three starting points.
    auto& particles = *root.Get<ParticleSystem>();
    EXPECT_EQ(
        flights.SendIngredients(std::vector(3, from), std::vector<std::string>(3, "berry_1"), root, particles).size(),
        3u);

    Game.Wait(0.6f);
    EXPECT_FALSE(particles.IsPlaying());
    Game.Wait(3);
    EXPECT_TRUE(particles.IsPlaying());
    // Three of the sends above were given count. Each calls it once for the whole flight, whatever
    // the amount, so 9, 7 and 9 units still make 3 calls.
    EXPECT_EQ(calls, 3);
    EXPECT_TRUE(InTheAir().empty());
}

TEST_F(FlightsTest, AWindowsGiftReachesTheBoardOnceHoweverEarlyTheWindowCloses) {
    Object& window = Make(R"(<Object> <Canvas/> <PopupRewardsAnimator _rewardObjectUIController="#Gift"/>
        <Object name="Rewards" template="ui/rewards"/> <Object name="Gift" template="ui/gift"/> </Object>)");
    auto& list = *window.GetBelow<RewardList>();
    auto& controller = *window.GetBelow<RewardObjectUIController>();
    list.Show(RewardEntries{{"Soft", 5}, {"berry_1", 1}, {"berry_2", 1}});
    // The window closes before the gift has reached its controller, shortly after that, and late.
    // The same window and list serve all three rounds, so each round also shows that the one
    // before left nothing behind.
    for (float secondsOpen : {0.f, 0.3f, 1.f}) {
        auto gift = std::make_shared<RewardObject>();
        gift->Rewards = {{"berry_1", 1}, {"berry_2", 1}};
        Get<GameState>().RewardObjects.push_back(gift);
        window.SetActive(true);
        window.Get<PopupRewardsAnimator>()->PlayRewardsFlight(list.Tiles(), gift).Forget();
        Game.Wait(secondsOpen);
        // Without any time passed the controller doesn't hold the gift yet, and the spawning call
        // below has to cope with that.
        EXPECT_EQ(controller.RewardObject(), secondsOpen > 0 ? gift : nullptr);
        controller.SpawnWorldRewardsAndDestroy();
        window.SetActive(false);
        Game.Wait(1);

        EXPECT_FALSE(controller.View);
        std::vector<RewardObjectViewBase*> views = Scenes::Current().AllComponents<RewardObjectViewBase>(true);
        // One view means that the gift was neither lost nor put on the board twice. The assertion
        // stops the test here because the next lines use views[0].
        ASSERT_EQ(views.size(), 1u) << secondsOpen;
        EXPECT_EQ(gift->View, views[0]);
        // The view is removed so that the next round can again expect exactly one.
        views[0]->Destroy();
    }
}

}  // namespace
