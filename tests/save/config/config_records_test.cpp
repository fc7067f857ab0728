/*
 * Checks the rules that single config records apply to themselves: how text becomes numbers, which
 * entity type a class stands for, and when the lists of a record fit together. The records are
 * built in memory and nothing is loaded. Validation answers with a bool, and the island reward
 * also logs its reason.
 */
#include <gtest/gtest.h>

#include "engine/collections/ordered_map.h"
#include "engine/records/data_error.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/meta_config.h"
#include "save/constants.h"
#include "support/recorded_log.h"

namespace {

using namespace engine;
using namespace game;

MetaConfig Meta(std::string value) {
    MetaConfig meta;
    meta.Value = std::move(value);
    return meta;
}

// Each reader returns its argument when the text can't be read, here 9 for the numbers. Integers
// take spaces and a sign but no point or comma, and 2147483648 is one more than an int holds.
// Floats also take grouping commas, and brackets or a trailing minus as a negative sign.
TEST(MetaConfig, ReadsSingleValuesOrGivesTheFallback) {
    const std::pair<const char*, int> integers[] = {{" +12 ", 12}, {"-3", -3}, {"1.0", 9},
                                                    {"1,000", 9},  {"", 9},    {"2147483648", 9}};
    for (auto [text, number] : integers) EXPECT_EQ(Meta(text).GetInt(9), number) << text;

    const std::pair<const char*, float> floats[] = {
        {"1.5", 1.5f}, {" 1,200.5 ", 1200.5f}, {"(2)", -2}, {"2-", -2}, {"¤3", 3}, {"-2.5e-1", -0.25f},
        {"--2", 9},    {"1.0,0", 9},           {"1e99", 9}, {"inf", 9}, {"", 9}};
    for (auto [text, number] : floats) EXPECT_EQ(Meta(text).GetFloat(9), number) << text;

    EXPECT_TRUE(Meta(" TRUE ").GetBool(false));
    EXPECT_FALSE(Meta("False").GetBool(true));
    // The digits 1 and 0 are not read as flags: both calls give back the fallback, which is the
    // opposite of what the digit suggests.
    EXPECT_FALSE(Meta("1").GetBool(false));
    EXPECT_TRUE(Meta("0").GetBool(true));
}

// Pieces of a list are read more freely than a single integer: 2,000 and 3.0 pass here, while
// GetInt refuses 1,000 and 1.0. The fallback {7} doesn't help an empty text, which throws as well.
TEST(MetaConfig, AListWithAPieceThatIsNoNumberThrows) {
    EXPECT_EQ(Meta("1; 2,000;3.0").GetIntArray(), (std::vector{1, 2000, 3}));
    EXPECT_EQ(Meta("0.5;2").GetFloatArray(), (std::vector{0.5f, 2.0f}));
    EXPECT_THROW(Meta("").GetIntArray({7}), DataError);
    for (const char* text : {"1;;2", "1;", "1.5", "3000000000"})
        EXPECT_THROW(Meta(text).GetIntArray(), DataError) << text;
}

// Some classes have no entity type, so callers must be ready for nullopt.
TEST(ConfigRecords, TheMostDerivedClassDecidesTheEntityType) {
    EXPECT_EQ(EntityTypeOf(CollectableConfig()), EntityType::Collectable);
    EXPECT_EQ(EntityTypeOf(GoodsConfig()), static_cast<EntityType>(19));
    EXPECT_EQ(EntityTypeOf(AreaLockingResourceSourceConfig()), static_cast<EntityType>(34));
    EXPECT_EQ(EntityTypeOf(PaidIslandConfig()), std::nullopt);
    EXPECT_EQ(EntityTypeOf(GeneratorConfig()), std::nullopt);
}

TEST(ConfigRecords, AGeneratorNeedsEntriesForEachRankAndLevel) {
    SourceGeneratorConfig good;
    // Two ranks with 3 and 2 levels need 5 level configs. The costs and experiences have one entry
    // for each rank, the star counts one for the step between the two.
    good.MaxLevels = {3, 2};
    good.ResourceCostIDs = good.ResourceCostValues = {"a", "b"};
    good.Experiences = {1, 2};
    good.StarsUpgradeCounts = {1};
    good.LevelConfigs.resize(5);
    EXPECT_TRUE(good.Validate({}));
    for (auto list :
         {&GeneratorConfig::MaxLevels, &GeneratorConfig::Experiences, &GeneratorConfig::StarsUpgradeCounts}) {
        // A fresh copy gives each round a single fault. Appending 0 to MaxLevels leaves the sum at
        // 5, so the number of level configs can't be what gives it away.
        SourceGeneratorConfig bad = good;
        (bad.*list).push_back(0);
        EXPECT_FALSE(bad.Validate({}));
    }
    good.LevelConfigs.pop_back();
    EXPECT_FALSE(good.Validate({}));
    EXPECT_FALSE(GeneratorConfig().Validate({}));
}

TEST(ConfigRecords, OnlyTheTwistedGeneratorMayHaveUnequalLists) {
    TwistedGeneratorConfig twisted;
    StaticResourceSourceConfig rock;
    // Both records now have one experience and no entries in their other lists.
    twisted.Experiences = rock.Experiences = {1};
    EXPECT_TRUE(twisted.Validate({}));
    EXPECT_FALSE(rock.Validate({}));
}

// Other reward types may stay empty, but a final chain reward needs exactly one id with a count of
// 1. With two ids only their number is reported, although the count is still 2.
TEST(ConfigRecords, AFinalIslandRewardIsExactlyOneThing) {
    RecordedLog log;
    LiveOpsIslandRewardConfig reward;
    reward.RewardType = LiveOpsRewardType::Area;
    EXPECT_TRUE(reward.Validate({}));
    reward.RewardType = LiveOpsRewardType::FinalMainChain;
    reward.RewardIDs = {"a"};
    reward.RewardCounts = {1};
    EXPECT_TRUE(reward.Validate({}));
    reward.RewardCounts = {2};
    EXPECT_FALSE(reward.Validate({}));
    reward.RewardIDs = {"a", "b"};
    EXPECT_FALSE(reward.Validate({}));
    EXPECT_EQ(log.Take(),
              "error: [LiveOps Islands] Expected reward count = 1 for final chain reward (now 2)\n"
              "error: [LiveOps Islands] expected one final reward, but has 2\n");
}

TEST(Constants, TimeBeginsWith2022) { EXPECT_EQ(Constants::kTimeOrigin, DateTime::FromDate(2022, 1, 1)); }

}  // namespace
