#include "services/analytics/dispatch/analytics_dispatcher.h"

#include <gtest/gtest.h>

#include "engine/strings/format.h"
#include "engine/time/world_clock.h"
#include "framework/loggers/named_simple_logger.h"
#include "save/timers/game_clock.h"
#include "services/analytics/data/days_streak_analytics_data_provider.h"
#include "services/analytics/dispatch/i_analytics_sender.h"
#include "support/recorded_log.h"

using namespace engine;
using namespace game;

namespace {

struct ListeningSender : IAnalyticsSender {
    TaskSource<> Ready;
    std::string Heard;
    Task<> Initialize() override { return Ready.Task(); }
    void ReportEvent(const std::string& name, const AnalyticsParameters& parameters, bool force) override {
        Heard += Format("{0} {1} {2}\n", name, Json(parameters), force);
    }
};

struct LevelProvider : IGlobalAnalyticsParametersProvider {
    int Level = 1;
    void AppendParameters(AnalyticsParameters& parameters) override { parameters["level"] = Level; }
};

}  // namespace

TEST(AnalyticsDispatch, QueuesUntilReadyAndDropsAnEventWithADoubledKey) {
    RecordedLog log;
    NamedSimpleLogger logger("Analytics", LogLevel::All, LogLevel::All);
    ListeningSender sender;
    LevelProvider provider;
    core::AnalyticsService dispatcher({&sender}, logger);
    dispatcher.AddGlobalProvider(provider);

    dispatcher.InitAsync().Forget();
    dispatcher.SendEvent("early", {{"b", 1}, {"a", "x"}}, false);
    provider.Level = 2;
    EXPECT_EQ(sender.Heard, "");
    sender.Ready.TrySet();
    dispatcher.SendEvent("doubled", {{"level", 7}}, false);
    dispatcher.RemoveGlobalProvider(provider);
    dispatcher.SendEvent("late", {{"at", AnalyticsDate(DateTime::FromDate(2026, 3, 4, 15, 6, 7))}}, false);

    EXPECT_EQ(sender.Heard,
              "early {\"b\":1,\"a\":\"x\",\"level\":2} True\nlate {\"at\":\"2026-03-04 03:06:07\"} False\n");
    EXPECT_TRUE(log.Take().starts_with("error: [Analytics]: Cant send: [doubled] "));
}

TEST(DaysStreak, GrowsByTheDayAndBeginsAnewAfterAGap) {
    struct Case {
        int Day, Hour;
        const char* Section;
    };
    // Day 0 is 1 January 2022.
    const Case cases[] = {{12, 12, R"({"StartingDay":10,"StreakLength":3})"},
                          {13, 3, R"({"StartingDay":10,"StreakLength":3})"},
                          {13, 4, R"({"StartingDay":10,"StreakLength":4})"},
                          {14, 12, R"({"StartingDay":14,"StreakLength":1})"},
                          {7, 12, R"({"StartingDay":7,"StreakLength":1})"}};
    for (const Case& c : cases) {
        SetClock clock(DateTime::FromDate(2022, 1, 1 + c.Day, c.Hour, 0, 0, DateTimeKind::Local).ToUtc());
        GameClock gameClock;
        DaysStreakAnalyticsDataProvider streak(gameClock);
        streak.SetData(R"({"StartingDay":10,"StreakLength":3})");
        EXPECT_EQ(streak.GetData(), c.Section) << "day " << c.Day << ", hour " << c.Hour;
    }
}
