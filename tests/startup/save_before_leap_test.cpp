#include "engine/scene/scenes.h"
#include "save/store/i_data_saver.h"
#include "support/game/board_stage.h"
#include "support/game_fixture.h"
#include "ui/popups/failure_notice.h"

namespace game {
namespace {

using namespace engine;

struct Leap {
    const char* Name;
    double DaysAhead;  // while the device is off
    int MinutesPlayed;
    double DaysThen;  // until the next start
    bool WasWrong;
};

const Leap kLeaps[] = {
    {"AheadAndRightAgain", 60, 5, -60, true},
    {"AheadForAWhile", 60, 5, -58, true},
    {"PlayedForLong", 60, 20, -60, false},
    {"AnAbsence", 60, 5, 1, false},
    {"AnAbsenceAndTwoHoursBack", 60, 5, -0.1, false},
    {"BackBeforeTheLeap", 60, 5, -90, false},
};

class SaveBeforeLeapCases : public GameTest, public testing::WithParamInterface<Leap> {
protected:
    void Own(int coins) {
        SetCurrency(Game, "Soft", coins);
        Game.Get<IDataSaver>().SaveAsync().Forget();
    }
    void RestartAfter(double days) {
        Game.Quit();
        Game.Clock.Move(TimeSpan::FromHours(24 * days));
        Game.Restart();
    }
};

TEST_P(SaveBeforeLeapCases, IsWhereTheGameGoesOnAfterAWrongDate) {
    Own(111);
    RestartAfter(GetParam().DaysAhead);
    for (int i = 0; i < GetParam().MinutesPlayed; ++i) {
        Game.Clock.RunOn(TimeSpan::FromMinutes(1));
        Game.Frames(1);
    }
    Own(222);
    RestartAfter(GetParam().DaysThen);
    EXPECT_EQ(Held("Soft"), GetParam().WasWrong ? 111 : 222);
    Game.Wait(1);
    EXPECT_EQ(Scenes::Current().FindComponent<FailureViewModel>(false) != nullptr, GetParam().WasWrong);
    // The save that was left isn't gone back to.
    RestartAfter(0);
    EXPECT_EQ(Held("Soft"), GetParam().WasWrong ? 111 : 222);
}

INSTANTIATE_TEST_SUITE_P(Leaps, SaveBeforeLeapCases, testing::ValuesIn(kLeaps),
                         [](const auto& leap) { return leap.param.Name; });

}  // namespace
}  // namespace game
