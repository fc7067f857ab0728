/*
 * Checks what timer events do to the running game: one shortens building work, another changes the
 * currency for finishing at once, and a third case lets the event end while its help window is
 * open. Each test starts a shipped event through Launch, then has its effect applied by a pass for
 * a changed map or by letting the game run.
 */
#include "economy/currencies/currency_service.h"
#include "economy/currencies/time_calculation_service.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "map/levels/map_level_service.h"
#include "save/sections/player_data.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/time/i_time_service.h"
#include "simulation/workers/worker.h"
#include "simulation/workers/worker_group.h"
#include "support/entity_game_fixture.h"
#include "support/game/event_dates.h"

namespace game {
namespace {

using namespace engine;

class TimerEventsTest : public EntityGameTest {
protected:
    void Launch(std::string_view id) {
        Game.Clock.Move(UntilFirstHourOf(Game, id));
        Get<ILiveOpsesService>().Activate(id);
    }
};

TEST_F(TimerEventsTest, TailwindShortensWhatIsBeingBuiltOnceAndNothingElse) {
    std::vector<IUpdatableEntity*> timers;
    for (const char* id : {"stub", "house"}) {
        // The timer belongs to the work, so the worker has to be assigned before Updatable can be
        // read and set.
        auto worker = State().WorkerGroup->Workers.emplace_back(std::make_shared<Worker>());
        State().WorkerGroup->AssignWorker(worker, Put(id));
        timers.push_back(worker->Updatable);
        timers.back()->TotalTime = 600;
        timers.back()->TimeLeft = 500;
    }
    Launch("timer_breeze");
    // The pass must not shorten the work again. Half of the total time, 300, is taken off the 500
    // left, which gives 200; a second cut would go below zero. The timer at "house" keeps its 500.
    Get<ILiveOpsesService>().Process(LiveOpsProcessMode::MapChange);
    EXPECT_EQ(timers[0]->TimeLeft, 200);
    EXPECT_EQ(timers[1]->TimeLeft, 500);
    EXPECT_EQ(Get<TimeCalculationService>().GetActualCompletionTime(600), 300);
}

TEST_F(TimerEventsTest, TheEffectStaysAtHome) {
    Launch("timer_penny");
    Get<ConfigManager>().Load(
        ShippedConfigWith(R"([{"$type": "MapLevelConfig", "Id": "away_map", "LevelId": "away", "LevelType": "Zoo"}])"));
    // The level service has to read the new map from the config before the player can be put
    // there.
    Get<MapLevelService>().LoadConfigs();
    // Home comes second, which also shows that the effect returns after a stay elsewhere.
    for (auto [level, currency] : {std::pair("away", "Hard"), {"MainLevel", "Soft"}}) {
        Get<PlayerDataProvider>().Data->MapLevelId = level;
        Get<ILiveOpsesService>().Process(LiveOpsProcessMode::MapChange);
        EXPECT_EQ(Get<CurrencyService>().ProcessCompleteCurrency, currency);
    }
}

TEST_F(TimerEventsTest, AnEventThatEndsUnderItsWindowTakesThatAlongAndRests) {
    Launch("timer_penny");
    // The reference is held over the end of the event, so the record must stay the same object
    // when the status changes.
    const BaseLiveOpsData& record = Get<ILiveOpsesService>().TryGetProcessor("timer_penny")->Data();
    Game.Wait(1);
    EXPECT_TRUE(Player.Sees("TimerEventHelp"));
    // Two days lead past the run in a single jump, while the window is still open.
    Game.Clock.Move(TimeSpan::FromDays(2));
    Game.Wait(2);
    EXPECT_FALSE(Player.Sees("TimerEventHelp"));
    EXPECT_EQ(record.Status, LiveOpsStatus::Cooldown);
    EXPECT_FALSE(Player.Sees("PennyDays"));
}

}  // namespace

}  // namespace game
