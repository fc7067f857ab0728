#include "save/config/config_manager.h"
#include "simulation/components/building_components.h"
#include "support/production_fixture.h"

using namespace engine;
using namespace game;

namespace {

using AviaryCollection = ProductionTest;

TEST_F(AviaryCollection, ItPaysOnceForARoundAndAShortDropDoesNotShortenTheNext) {
    Get<ConfigManager>().Load(ShippedConfigWith(R"([
        {"$type": "RewardUnitConfig", "Id": "feathers", "TotalCounts": [3], "TotalWeights": [1], "Items": ["berry_1"], "ItemWeights": [1]},
        {"$type": "AviaryLevelConfig", "Id": "perch", "Capacity": 1, "ProductionTime": 50, "Rewards": ["feathers"], "Income": 7, "IncomePerEntity": 2},
        {"$type": "AviaryConfig", "Id": "cage", "VisualPath": "Entities/flower_1", "LevelConfigIDs": ["perch"], "UsesCountBeforeBroke": 5}])"));
    EntityPtr cage = Put("cage");
    auto& aviary = cage->Get<AviaryComponent>();
    aviary.IsUnlocked = true;
    aviary.EntityCount = 1;
    cage->Get<IHasRewards>().Rewards = {{"berry_1", 3}};
    TimerAt(kHere).IsFinished = true;

    FillBoard(2);
    Finish();
    EXPECT_EQ(std::pair(Count("berry_1"), Held("ZooCurrency")), std::pair(2, 0));
    FreeCells(8);
    Finish();
    Finish();
    EXPECT_EQ(std::tuple(Count("berry_1"), Held("ZooCurrency"), aviary.AvailableUsesCount), std::tuple(3, 9, 4));
    EXPECT_EQ(RewardsAt(kHere), "berry_1 3");
    EXPECT_NEAR(TimerAt(kHere).TimeLeft, 50, 1);
}

}  // namespace
