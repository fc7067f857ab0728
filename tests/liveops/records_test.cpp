#include "liveops/framework/records/record_service.h"
#include "save/wallet/i_wallet.h"
#include "simulation/rewards/reward_object.h"
#include "support/entity_game_fixture.h"

namespace game {
namespace {

using RecordsTest = EntityGameTest;

TEST_F(RecordsTest, OnlyAScoreAboveTheBestIsRewardedAndOnlyOnce) {
    ConfigRecords configs = ShippedConfigWith(R"([
{"$type": "RecordRewardConfig", "Id": "late", "MinLevel": 0, "MaxLevel": 1, "RewardIds": ["Hard"], "RewardAmount": [99]},
{"$type": "RecordRewardConfig", "Id": "fits", "MinLevel": 1, "MaxLevel": 2, "RewardIds": ["Soft", "chest_1"], "RewardAmount": [7, 1]}])");
    Get<ConfigManager>().Load(std::move(configs));
    auto& records = Get<RecordService>();
    records.LoadConfigs();
    int coins = Get<IWallet>().GetCurrencyAmount("Soft");
    EXPECT_FALSE(records.TryGetRewardIfRecordBroken("logs").IsRecordBroken);

    records.UpdateRecord("logs", 5);
    EXPECT_EQ(records.TryGetRewardIfRecordBroken("logs").Rewards.size(), 2u);
    ASSERT_TRUE(records.RewardObject);
    EXPECT_EQ(records.RewardObject->Rewards.at(0).ResourceID, "chest_1");

    for (int score : {0, 3, 5}) {
        records.UpdateRecord("logs", score);
        EXPECT_EQ(records.LoadRecord("logs"), 5);
        EXPECT_FALSE(records.TryGetRewardIfRecordBroken("logs").IsRecordBroken);
    }
    EXPECT_EQ(Get<IWallet>().GetCurrencyAmount("Soft"), coins + 7);
}

}  // namespace

}  // namespace game
