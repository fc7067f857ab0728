#include "tutorial/running/lesson_history.h"

#include <gtest/gtest.h>

namespace game {
namespace {

TEST(LessonHistory, ALessonComesBackToWhoeverStandsStillAndEverMoreRarely) {
    constexpr double kNow = 1000;
    const struct {
        const char* Case;
        LessonPast Past;
        int SecondsStill;  // after which it comes back; 0: never
    } cases[] = {
        {"it has never come", {}, 15},
        {"he follows it each time", {.TimesHeard = 6}, 15},
        {"a phone lies on the table", {.TimesHeard = 8}, 45},
        {"he played on once", {.TimesHeard = 1, .TimesPassedOver = 1}, 21},
        {"he played on twice", {.TimesHeard = 2, .TimesPassedOver = 2}, 27},
        {"he played on three times", {.TimesHeard = 3, .TimesPassedOver = 3}, 0},
        {"a moment ago it had nothing to show", {.EmptyAt = kNow - 1}, 0},
        {"it had nothing to show before", {.EmptyAt = kNow - 16}, 15},
    };
    for (const auto& [name, past, seconds] : cases) {
        EXPECT_EQ(IsDue(past, kNow - (seconds > 0 ? seconds : 600), kNow), seconds > 0) << name;
        EXPECT_FALSE(IsDue(past, kNow - seconds + 1, kNow)) << name;
    }
}

}  // namespace
}  // namespace game
