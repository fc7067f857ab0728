#include "save/timers/game_clock.h"

#include <gtest/gtest.h>

#include "engine/time/world_clock.h"

namespace game {
namespace {

using namespace engine;

struct Step {
    enum Kind { Off, On, Set };  // the device is off for so long, or on; or its date is set while it is on

    Kind What = Off;
    double Hours = 0;
    double Passed = 0;  // what that is for the game
};

struct ClockCase {
    const char* Name;
    std::vector<Step> Steps;
};

constexpr double kDay = 24;
constexpr double kYear = 365 * kDay;
using enum Step::Kind;

const ClockCase kCases[] = {
    {"SetBackAndRight", {{Off, -2 * kDay, 0}, {Off, 8, 8}, {Off, 2 * kDay, 0}, {Off, 3, 3}}},
    {"SetRightAfterAnAbsence", {{Off, -9 * kDay, 0}, {Off, 12 * kDay, 3 * kDay}}},
    {"SetRightByHand", {{Off, -2 * kDay, 0}, {Off, 2 * kDay - 0.1, 0}}},
    // The battery was flat for two days, and then the network tells the date.
    {"EmptyBattery", {{Off, -30 * kYear, 0}, {On, 0.1, 0.1}, {Set, 30 * kYear + 2 * kDay, 2 * kDay}}},
    {"SetAheadWhileOn", {{On, 2, 2}, {Set, 60 * kDay, 0}, {On, 5, 5}, {Set, -60 * kDay, 0}, {On, 5, 5}}},
    {"SetBackAheadAndRightWhileOn", {{On, 2, 2}, {Set, -9 * kDay, 0}, {Set, 70 * kDay, 0}, {Set, -61 * kDay, 0}}},
    {"AheadAfterTheDeviceWasOff", {{Off, 60 * kDay, 60 * kDay}, {Off, -60 * kDay, 0}, {Off, 8, 8}, {Off, 24, 24}}},
    {"NobodyIsAwayFor69Years", {{Off, 69 * kYear, 0}, {Off, 8, 8}, {Off, -69 * kYear, 0}, {Off, 8, 8}}},
    {"Year10001", {{Off, 8000 * kYear, 0}, {Off, -8000 * kYear, 0}}},
    // The game's midnight is the real one again after an absence.
    {"ThreeHoursBackForGood", {{Off, -3, 0}, {Off, 8, 5}, {Off, 8, 8}}},
    {"TwoDaysAndThreeHoursBackForGood", {{Off, -51, 0}, {Off, 8, 5}, {Off, 8, 8}}},
};

class GameClockCases : public testing::TestWithParam<ClockCase> {};

TEST_P(GameClockCases, CountsWhatHasPassed) {
    SetClock device(DateTime::FromDate(2026, 1, 1, 12));
    std::string saved = GameClock().GetData();
    for (size_t i = 0; i < GetParam().Steps.size(); ++i) {
        const Step& step = GetParam().Steps[i];
        GameClock clock;
        clock.SetData(saved);
        const DateTime before = clock.Now();
        const TimeSpan span = TimeSpan::FromHours(step.Hours);
        if (step.What == Off) device.Move(span);
        if (step.What == On) device.RunOn(span);
        if (step.What == Set) device.SetAhead(span);
        EXPECT_NEAR((clock.Now() - before).TotalHours(), step.Passed, 0.2) << "step " << i;
        saved = clock.GetData();
    }
}

INSTANTIATE_TEST_SUITE_P(Cases, GameClockCases, testing::ValuesIn(kCases),
                         [](const auto& tried) { return tried.param.Name; });

TEST(GameClock, RunsOnWhenTheDateIsSetBack) {
    SetClock device(DateTime::FromDate(2026, 1, 1));
    GameClock clock;
    const DateTime start = clock.Now();
    for (double minutes : {-5, -5, -200}) {
        device.Move(TimeSpan::FromMinutes(minutes));
        clock.Now();
        device.RunOn(TimeSpan::FromMinutes(1));
        clock.Now();
    }
    EXPECT_EQ(clock.Now() - start, TimeSpan::FromMinutes(3));
}

TEST(GameClock, ANewGameWithoutADateGoesByTheDateOnceItIsKnown) {
    for (int year : {1970, 9999}) {
        SetClock device(DateTime::FromDate(year, 1, 1));
        GameClock clock;
        EXPECT_EQ(clock.Now().Year(), 2022);
        device.SetAhead(DateTime::FromDate(2026, 1, 1) - DateTime::FromDate(year, 1, 1));
        EXPECT_EQ(clock.Now().Year(), 2026);
    }
}

}  // namespace
}  // namespace game
