/*
 * Moves the game's clock across day and week boundaries and checks how the daily, weekly and
 * bootcamp quests renew, count and pay. Tests start at level 10, pass time or finish quests
 * through the service or the window, then look at the lists, the wallet and the save data. Several
 * restart the game in between, so what they check has to come from the saved state and the clock.
 */
#include "engine/strings/strings.h"
#include "quests_fixture.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "simulation/time/i_time_service.h"

using namespace engine;
using namespace game;

namespace {

// The game begins on a Thursday at noon. Days change at 03:00, weeks on Monday.
class QuestLists : public QuestsTest {
protected:
    void SetUp() override {
        Load();
        ReachLevel(10);
    }
    void Pass(double hours) {
        Game.Clock.Move(TimeSpan::FromHours(hours));
        Game.Frames(2);
    }
    // Takes the list by value, so a claim that alters the service's own list can't disturb the
    // loops. A quest without a waiting reward is skipped.
    void FinishAndClaim(QuestList quests) {
        for (const QuestPtr& quest : quests) quest->AddProgress(quest->Target);
        for (const QuestPtr& quest : quests) {
            if (quest->HasRewardWaiting()) Quests().ReceiveReward(quest);
        }
    }
};

TEST_F(QuestLists, TheStreakGrowsDayByDayAndAMissCostsOne) {
    QuestPtr today = Quests().DailyQuests().front();
    // Noon plus 14.9 hours is 02:54, still the same day. The 0.2 hours of the first row lead to
    // 03:06 and a new list.
    Pass(14.9);
    EXPECT_EQ(Quests().DailyQuests().front(), today);
    // Streak is the value after Hours have passed. In the 72-hour row, 2 becomes 3 for the
    // finished day, then two missed days bring it down to 1. The last row finishes a fifth day,
    // and the count wraps from 4 to 0.
    const struct {
        bool IsDone;
        double Hours;
        int Streak;
    } days[] = {{false, 0.2, 0}, {true, 24, 1}, {true, 24, 2}, {false, 24, 1}, {true, 24, 2},
                {true, 72, 1},   {true, 24, 2}, {true, 24, 3}, {true, 24, 4},  {true, 24, 0}};
    for (const auto& day : days) {
        if (day.IsDone) FinishAndClaim(Quests().DailyQuests());
        Pass(day.Hours);
        EXPECT_EQ(Quests().CurrentDailyDay(), day.Streak);

        std::vector<int> difficulties;
        for (const QuestPtr& quest : Quests().DailyQuests())
            difficulties.push_back(dynamic_cast<const DailyQuestConfig&>(*quest->Config).Difficulty);
        EXPECT_EQ(difficulties, (std::vector{1, 1, 2, 3, 0}));
        EXPECT_EQ(Quests().DailyQuests().back()->Target, 4);
        EXPECT_EQ(Saved().DailyData.ActiveQuests.size(), 5u);
    }
}

TEST_F(QuestLists, ADayThatEndsDuringATravelWaitsForTheQuests) {
    Saved().DailyData.CurrentDay = 2;
    // The cleared list stands for being away: the day change must leave it empty, and the restart
    // then takes the miss off the streak, from 2 to 1.
    Quests().ClearQuests();
    Pass(24);
    EXPECT_TRUE(Quests().DailyQuests().empty());
    Game.Restart();
    EXPECT_EQ(Quests().CurrentDailyDay(), 1) << "the day's quests weren't done";
    EXPECT_EQ(Quests().DailyQuests().size(), 5u);
}

TEST_F(QuestLists, AFinalQuestCountsThoseThatItHasMissed) {
    for (const auto& data : Saved().DailyData.ActiveQuests) {
        if (data->ID != "QuestCompleteDaily") data->Status = QuestStatus::Finished;
    }
    // The statuses were changed directly in the data, so it has to be marked and given time to be
    // written before the restart reads it.
    Get<GameState>().IsDirty = true;
    Game.Wait(1);
    Game.Restart();
    EXPECT_TRUE(Quests().DailyQuests().back()->HasRewardWaiting());
}

TEST_F(QuestLists, EachWeeklyThresholdPaysOnceAndMondayBeginsAnew) {
    EXPECT_EQ(Quests().WeeklyUpdateTime(), DateTime::FromDate(2026, 1, 5, 3));
    // Points are set, not added. 50 passes two thresholds, which a second call at 50 doesn't pay
    // again, and 500 pays two more.
    for (auto [points, prizes] : {std::pair{19, 0u}, {50, 2u}, {50, 0u}, {500, 2u}}) {
        SetCurrency(Game, "WeeklyCurrency", points);
        EXPECT_EQ(Quests().AddWeeklyRewards().size(), prizes) << points;
    }
    Pass(3 * 24 + 14.9);
    EXPECT_EQ(Held("WeeklyCurrency"), 500);
    Pass(0.2);
    EXPECT_EQ(Held("WeeklyCurrency"), 0);
    EXPECT_TRUE(Saved().WeeklyData.ReceivedRewards.empty());
    EXPECT_EQ(Quests().WeeklyQuests().size(), 6u);
    // Sixteen days after Monday the 5th is Wednesday the 21st, so the next change falls on the
    // 26th.
    Game.Clock.Move(TimeSpan::FromDays(16));
    Game.Restart();
    EXPECT_EQ(Quests().WeeklyUpdateTime(), DateTime::FromDate(2026, 1, 26, 3));
}

TEST_F(QuestLists, AClockThatWasAYearAheadDoesNotHoldThem) {
    // The first jump lets the lists renew in the future, the second brings the clock back. Update
    // times from then must not block renewal for 400 days.
    for (int days : {400, -400}) Pass(24 * days);
    Game.Restart();
    const int today = Saved().DailyData.UpdateDay;
    EXPECT_LT(Quests().WeeklyUpdateTime() - Get<ITimeService>().CurrentLocal(), TimeSpan::FromDays(7));
    Pass(24);
    Game.Restart();
    EXPECT_EQ(Saved().DailyData.UpdateDay, today + 1);
}

TEST_F(QuestLists, DaysInARowAreLostWithAMiss) {
    auto days = [this] {
        Game.Restart();
        auto isIt = [](const QuestPtr& quest) { return quest->Config->Class == "PlayForDaysQuest"; };
        return (*std::ranges::find_if(Quests().BootcampQuests(), isIt))->Progress();
    };
    EXPECT_EQ(days(), 1);
    Pass(48);
    EXPECT_EQ(days(), 1);
    Pass(24);
    EXPECT_EQ(days(), 2);
}

TEST_F(QuestLists, ARowPaysOnceAndTheOpenWindowFollowsTheClock) {
    QuestPtr quest = Quests().DailyQuests().at(2);
    quest->AddProgress(quest->Target);
    Game.Wait(3);
    Tap("QuestsButton");
    const std::string currency = quest->Config->ResourceIDs.at(0);
    int before = Held(currency);
    // The place is looked up once, so the second tap lands where the first one claimed.
    Vector2 claim = Player.Find(quest->Config->Id + "/Action/Claim");
    for (int twice = 0; twice < 2; ++twice) Player.Tap(claim);
    EXPECT_EQ(Held(currency), before + quest->Config->ResourceValues.at(0));
    EXPECT_EQ(Player.CountSeen("Action/Taken"), 1);
    Pass(24);
    EXPECT_EQ(Player.CountSeen("Action/Go"), 5);
}

TEST_F(QuestLists, LeavingTheWindowClaimsAReadyBootcampGiftOnce) {
    EXPECT_FALSE(Quests().GetBootcampReward());
    EXPECT_FALSE(Saved().BootcampData.FinalRewardReceived);
    FinishAndClaim(Quests().BootcampQuests());
    Game.Wait(3);
    int gems = Held("Hard");
    Tap("QuestsButton");
    Tap("BootcampTab");
    Tap("Close", 1.2f);
    EXPECT_TRUE(Player.Sees("BootcampRewards/Panel"));
    Game.Restart();
    // A second request after the restart must not pay again: the gems may grow by one gift, the
    // second number in the config value.
    Quests().GetBootcampReward();
    const auto& counts = Get<IConfigManager>().Get<MetaConfig>("QuestBootcampRewardCounts")->Value;
    EXPECT_EQ(Held("Hard"), gems + std::stoi(Split(counts, ';').at(1)));
    EXPECT_TRUE(Quests().BootcampQuests().empty());
}

}  // namespace
