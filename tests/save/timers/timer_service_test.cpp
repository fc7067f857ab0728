#include "save/timers/timer_service.h"

#include <gtest/gtest.h>

#include "engine/time/world_clock.h"
#include "framework/updates/update_service.h"
#include "save/timers/game_clock.h"
#include "save/timers/global_time.h"

using namespace engine;
using namespace game;

TEST(TimerService, ALoadCountsTheTimeLeftFromTheEndDate) {
    SetClock clock(DateTime::FromDate(2024, 5, 17, 8, 0, 0, DateTimeKind::Utc));
    UpdateService updates;
    updates.Begin();
    GameClock gameClock;
    GlobalTime time(updates, gameClock);
    TimerService timers(time);
    timers.SetupTimer("long", "test", TimeSpan::FromMinutes(1));
    timers.SetupTimer("short", "test", TimeSpan::FromMinutes(2));
    timers.SetupTimer("long", "test", TimeSpan::FromMinutes(15));
    timers.BoostTimer("long", TimeSpan::FromMinutes(3));
    EXPECT_THROW(timers.BoostTimer("long", TimeSpan{-1}), std::invalid_argument);
    EXPECT_THROW(timers.BoostTimer("none", {}), std::out_of_range);

    clock.Move(TimeSpan::FromMinutes(5));
    updates.Update(0);
    timers.SetData(timers.GetData());
    EXPECT_EQ(timers.GetTimers().size(), 2u);
    EXPECT_EQ(timers.GetTimer("short").TimeLeft(), TimeSpan());
    EXPECT_EQ(timers.GetTimer("long").TimeLeft(), TimeSpan::FromMinutes(10));
    EXPECT_EQ(timers.GetTimer("long").BoostedPeriod(), TimeSpan::FromMinutes(3));

    timers.SetData("null");
    EXPECT_THROW(timers.GetTimer("long"), std::out_of_range);
}
