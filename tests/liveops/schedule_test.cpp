#include <gtest/gtest.h>

#include "liveops/framework/machine/activateable_utils.h"
#include "save/config/liveops/activateable_config.h"

namespace game {
namespace {

using namespace engine;
using namespace ActivateableUtils;

DateTime May(int day, int hour, int minute = 0) { return DateTime::FromDate(2024, 5, day, hour, minute); }

// An event of one hour each day.
ActivateableConfig Daily(std::vector<std::string> triggers = {}, std::vector<std::string> parameters = {}) {
    ActivateableConfig config;
    config.Duration = 3600;
    config.Cooldown = 23 * 3600;
    config.ActivationTriggers = std::move(triggers);
    config.ActivationTriggersParams = std::move(parameters);
    return config;
}

TEST(LaunchScheduleTest, ALaunchIsPossibleWithinTheActivePartOfACycle) {
    ActivateableConfig once;
    struct Case {
        ActivateableConfig Config;
        DateTime Now;
        bool CanLaunch;
        DateTime Expiration;
    };
    const Case cases[] = {
        {Daily(), May(10, 0, 30), true, May(10, 1)},
        {Daily(), May(10, 1), false, May(11, 1)},
        {Daily({"Date"}, {"00:00 01.05.2024"}), May(10, 5), true, May(10, 6)},
        {Daily({"StartTime"}, {"06:00 01.05.2024"}), May(10, 6, 59), true, May(10, 7)},
        {Daily({"StartTime"}, {"06:00 20.05.2024"}), May(10, 6), true, May(10, 7)},
        {Daily({"StartTime"}, {"6:00 01.05.2024"}), May(10, 6), false, DateTime::Greatest()},
        {Daily({"StartTime"}, {"06:00 31.04.2024"}), May(10, 6), false, DateTime::Greatest()},
        {Daily({"StartTime"}), May(10, 6), false, DateTime::Greatest()},
        {once, May(12, 0), true, May(10, 0)},
    };
    for (const Case& tried : cases) {
        LaunchAnswer answer = CanLaunchNow(tried.Config, May(10, 0), tried.Now);
        EXPECT_EQ(answer.CanLaunch, tried.CanLaunch) << &tried - cases;
        EXPECT_EQ(answer.Expiration, tried.Expiration) << &tried - cases;
    }
    EXPECT_EQ(GetLaunchDate(Daily(), May(10, 0), May(12, 9)), May(12, 0));
    EXPECT_EQ(GetLaunchDate(once, May(10, 0), May(12, 9)), DateTime::Greatest());
}

TEST(LaunchScheduleTest, ACooldownLastsToTheNextCycleUnlessThisOneIsStillToBeHad) {
    EXPECT_EQ(GetRealCooldownTime(Daily(), May(10, 0), May(10, 1), May(10, 5)), May(11, 0));
    EXPECT_EQ(GetRealCooldownTime(Daily(), May(10, 0), May(10, 1), May(10, 0, 30)), May(11, 0));
    EXPECT_EQ(GetRealCooldownTime(Daily(), May(10, 0), May(10, 1), May(15, 0, 30)), May(15, 0));
    EXPECT_EQ(GetRealCooldownTime(Daily({"Date"}), May(10, 0), May(10, 7), May(15, 0)), May(11, 6));
    EXPECT_EQ(GetRealCooldownTime(Daily({"StartTime"}, {""}), May(10, 0), May(10, 1), May(10, 5)),
              DateTime::Greatest());
}

TEST(LaunchScheduleTest, TheNextFinishGoesByTheParameterOfTheTriggerItself) {
    ActivateableConfig config = Daily({"PlayerLevel", "StartTime"}, {"3", "06:00 01.05.2024"});
    EXPECT_EQ(CalculateNextFinishTime(config, May(10, 7)), May(10, 7));
    EXPECT_EQ(CalculateNextFinishTime(config, May(10, 8)), May(11, 7));
    EXPECT_EQ(CalculateNextFinishTime(Daily(), May(10, 8)), DateTime::Greatest());
}

}  // namespace

}  // namespace game
