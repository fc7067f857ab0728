#include "engine/scene/scenes.h"
#include "save/store/i_data_saver.h"
#include "support/game_fixture.h"
#include "ui/popups/date_question.h"

namespace game {
namespace {

using namespace engine;

class SaveBeforeLeapTest : public GameTest {
protected:
    void Play(int minutes, int coins) {
        for (int i = 0; i < minutes; ++i) {
            Game.Clock.RunOn(TimeSpan::FromMinutes(1));
            Game.Frames(1);
        }
        SetCurrency(Game, "Soft", coins);
        Get<IDataSaver>().SaveAsync().Forget();
    }
    void Leap(double days) { Game.Clock.Move(TimeSpan::FromHours(24 * days)); }
    void RestartAfter(double days) {
        Game.Quit();
        Leap(days);
        Game.Restart();
        Game.Wait(1);
    }
    DateQuestionViewModel* Question() { return Scenes::Current().FindComponent<DateQuestionViewModel>(false); }
};

enum Outcome { Stays, Asks, GoesBack };

struct DateLeap {
    const char* Name;
    double DaysAhead;  // while the device is off
    int MinutesPlayed;
    double DaysThen;  // until the next start
    Outcome Then;
};

const DateLeap kLeaps[] = {
    {"AheadAndRightAgain", 60, 0, -60, GoesBack},
    {"AheadForAWeek", 60, 0, -53, GoesBack},
    {"PlayedMeanwhile", 60, 20, -60, Asks},
    {"PlayedForLong", 60, 70, -60, Stays},
    {"AnAbsence", 60, 0, 1, Stays},
    {"AnAbsenceAndTwoHoursBack", 60, 0, -0.1, Stays},
    {"AnAbsenceAndAnEmptyBattery", 60, 0, -2000, Stays},
};

class Leaps : public SaveBeforeLeapTest, public testing::WithParamInterface<DateLeap> {};

TEST_P(Leaps, EndWhereThePlayerMissesLeast) {
    Play(1, 111);
    RestartAfter(GetParam().DaysAhead);
    Play(GetParam().MinutesPlayed, 222);
    for (int starts = 0; starts < 2; ++starts) {
        RestartAfter(starts == 0 ? GetParam().DaysThen : 0);
        EXPECT_EQ(Held("Soft"), GetParam().Then == GoesBack ? 111 : 222);
        EXPECT_EQ(Question() != nullptr, GetParam().Then == Asks);
    }
}

INSTANTIATE_TEST_SUITE_P(Leaps, Leaps, testing::ValuesIn(kLeaps), [](const auto& leap) { return leap.param.Name; });

TEST_F(SaveBeforeLeapTest, ThePlayerSaysWhichDateWasRight) {
    for (bool wasWrong : {true, false}) {
        Play(1, 111);
        RestartAfter(60);
        Play(20, 222);
        RestartAfter(-60);
        ASSERT_TRUE(Question());
        wasWrong ? Question()->Confirm() : Question()->Cancel();
        RestartAfter(0);
        EXPECT_EQ(Held("Soft"), wasWrong ? 111 : 222);
        EXPECT_FALSE(Question());
    }
}

TEST_F(SaveBeforeLeapTest, IsKeptWhileTheGameIsOpen) {
    Play(1, 111);
    Leap(60);
    Play(0, 222);
    Game.Frames(1);
    Leap(-60);
    RestartAfter(0);
    EXPECT_EQ(Held("Soft"), 111);
}

TEST_F(SaveBeforeLeapTest, IsThatOfTheWrongDateAndNotOfAnAbsenceBeforeIt) {
    Play(1, 111);
    RestartAfter(3);
    Play(5, 222);
    RestartAfter(60);
    RestartAfter(2);
    RestartAfter(-61);
    EXPECT_EQ(Held("Soft"), 222);
}

}  // namespace
}  // namespace game
