#include <map>
#include <tuple>

#include "engine/scene/object.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "map/travel/ui/change_map_level_popup_view_model.h"
#include "offers/i_offers_service.h"
#include "simulation/time/i_time_service.h"
#include "support/game_fixture.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

using Windows = std::map<std::string, int>;

// Many windows that the game shows by itself become due at the same moment, and something else comes in between. "Seen"
// is the list of windows that were on top when the player looked. He closes each and plays on until nothing more comes.
class AnnouncementsTest : public GameTest {
protected:
    void BeginAnew() {
        Game.Quit();
        for (const auto& entry : std::filesystem::directory_iterator(Data.Path()))
            std::filesystem::remove_all(entry.path());
        Game.Restart();
        Listen();
        Seen.clear();
    }
    void Begin(const char* event, TimeSpan duration) {
        auto& events = Get<LiveOpsesService>();
        events.Activate(event);
        events.ActivateInternal(event, Get<ITimeService>().Current() + duration);
    }
    // Starts events and offers. Two of them explain themselves.
    void StartsAndOffers() {
        for (const char* event : {"mini_1", "timer_breeze", "pass_post", "park_dew"}) Begin(event, kDays);
        for (const char* offer : {"offer_welcome", "offer_piggy_1"}) Get<IOffersService>().Launch(offer);
    }
    // The next fair and the next garden begin at the same moment, and will soon have their last chance.
    void Ends() {
        auto& events = Get<LiveOpsesService>();
        Begin("event_sand", kDays);
        events.Activate("park_dusk");  // at rest
        events.TryGetProcessor("park_dusk")->SayFarewell();
        for (const char* next : {"event_tour", "park_dew"}) Begin(next, kMinute);
        Game.Clock.Move(kMinute);
    }
    void TheIslandsEnd() {
        Begin("island_cloud", kMinute);
        Get<LiveOpsesService>().MarkShouldPlayLastChance("island_cloud");
        Game.Clock.Move(kMinute);
        Listen();
        Seen.clear();
        Game.Clock.Move(TimeSpan::FromSeconds(1801));
    }

    void Listen() {
        do {
            for (int move = 0; move < 5; ++move) Get<IEventRouter>().Trigger<MoveEvent>({});
            Game.Wait(1.5f);
        } while (CloseTop());
    }
    bool CloseTop() {
        UiWindowBase* window = Get<UILayerService>().TopWindow();
        if (!window) return false;
        ++Seen[window->Owner().Name];
        window->Close();
        Game.Wait(0.5f);
        return true;
    }
    void Sail(const char* level) {
        Get<IMapLoadingQueueService>().Load(level).Forget();
        Game.Wait(4);
    }
    void TapButton(const char* name) {
        CloseTop();  // it is on top
        if (!Player.CanReach(name)) return;
        Player.Tap(Player.Reach(name));
        Game.Wait(1);
        CloseTop();
    }

    const TimeSpan kMinute = TimeSpan::FromSeconds(60), kDays = TimeSpan::FromDays(2);
    Windows Seen;
};

TEST_F(AnnouncementsTest, EachIsSeenOnceWhateverComesBetween) {
    using Event = std::function<void()>;
    const std::pair<Event, Windows> allToSay[] = {
        {[&] { StartsAndOffers(); },
         {{"MiniEvent", 1}, {"TimerEventHelp", 1}, {"Help", 2}, {"Pass", 1}, {"GeneralOffer", 1}, {"PiggyBank", 1}}},
        {[&] { Ends(); }, {{"EventEnded", 1}, {"ParkEventEnded", 1}, {"LastChance", 2}}},
        {[&] { TheIslandsEnd(); }, {{"LiveOpsIslandEnd", 1}, {"ExpeditionsBook", 1}, {"Dialogue", 1}}},
    };
    const std::pair<const char*, std::function<void(const Event&)>> moments[] = {
        {"nothing comes between", [&](const Event& comeDue) { comeDue(); }},
        {"the travel window is open",
         [&](const Event& comeDue) {
             auto& travel = *Get<IUiManager>().ShowInstanceAsync<ChangeMapLevelPopupViewModel>().Result();
             comeDue();
             Game.Wait(1);
             travel.Close();
             Sail("ZooLevel");
             Sail("MainLevel");
         }},
        {"he sails at once",
         [&](const Event& comeDue) {
             comeDue();
             Sail("ZooLevel");
             Sail("MainLevel");
         }},
        {"he sails from the first window",
         [&](const Event& comeDue) {
             comeDue();
             Game.Wait(1.5f);
             Sail("ZooLevel");
             Sail("MainLevel");
         }},
        {"he taps their buttons first",
         [&](const Event& comeDue) {
             comeDue();
             for (const char* name : {"MiniEventButton", "PassButton", "ParkButton", "offer_piggy_1"}) TapButton(name);
             Seen.erase("TwistedPark");  // the automatic help explains it
         }},
        {"a window is open, and the game starts anew",
         [&](const Event& comeDue) {
             Get<IUiManager>().ShowInstanceAsync<ChangeMapLevelPopupViewModel>().Result();
             comeDue();
             Game.Wait(1);
             Game.Restart();
         }},
    };
    for (const auto& [comeDue, expected] : allToSay) {
        for (const auto& [moment, play] : moments) {
            SCOPED_TRACE(moment);
            BeginAnew();
            play(comeDue);
            Listen();
            EXPECT_EQ(Seen, expected);
        }
    }
}

TEST_F(AnnouncementsTest, WhoLeavesTheGameInTheMiddleOfAnIslandsFarewellHearsTheRest) {
    const Windows expected = {{"LiveOpsIslandEnd", 1}, {"ExpeditionsBook", 1}, {"Dialogue", 1}};
    Game.Clock.Move(TimeSpan::FromDays(7));  // otherwise the calendar's own week would begin at once
    TheIslandsEnd();
    Game.Wait(1.5f);
    CloseTop();
    for (int move = 0; move < 5; ++move) Get<IEventRouter>().Trigger<MoveEvent>({});
    Game.Wait(1.5f);
    ASSERT_EQ(Get<UILayerService>().TopWindow()->Owner().Name, "ExpeditionsBook");
    Game.Restart();
    Listen();
    EXPECT_EQ(Seen, expected);
    Game.Restart();
    Listen();
    EXPECT_EQ(Seen, expected);
}

TEST_F(AnnouncementsTest, WhatHeOpensWhileItsTurnIsHeldUpDoesNotComeAgain) {
    const std::tuple<const char*, const char*, Windows> events[] = {
        {"mini_1", "MiniEventButton", {{"MiniEvent", 1}}},
        {"pass_post", "PassButton", {{"Help", 1}, {"Pass", 1}}},
    };
    for (const auto& [event, button, expected] : events) {
        BeginAnew();
        const float newLand = 3;
        Get<UIService>().CreateSequence(kAdditionalPriority).PlayEffect({}, newLand).BuildAndSchedule();
        Begin(event, kDays);
        Game.Wait(0.5f);
        TapButton(button);
        Game.Wait(newLand);
        Listen();
        EXPECT_EQ(Seen, expected);
    }
}

}  // namespace
