#include "economy/economy_fixture.h"
#include "economy/energy/energy_service.h"
#include "economy/experience/player_experience_service.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/player_events.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/player_data.h"

using namespace engine;
using namespace game;

// A new player has 40 of 40, and a unit takes 20 s.
class EnergyTest : public EconomyTest {
protected:
    std::string_view MoreConfigs() const override {
        return R"([
{"$type": "MapLevelConfig", "Id": "zoo", "LevelType": "Zoo", "LevelId": "ZooLevel"},
{"$type": "MapLevelConfig", "Id": "isle", "LevelType": "LiveOpsIsland", "LevelId": "Isle", "EnergyId": "LiveOpsIslandEnergy"},
{"$type": "EnergyShopConfig", "Id": "isle_shop", "MapID": "LiveOpsIsland"},
{"$type": "PlayerLevelConfig", "Id": "zoo_1", "LevelId": "ZooLevel", "Experience": 9},
{"$type": "PlayerLevelConfig", "Id": "isle_1", "LevelId": "Isle", "Experience": 9, "MaxEnergy": 25},
{"$type": "PlayerLevelConfig", "Id": "isle_2", "LevelId": "Isle", "Experience": 9, "MaxEnergy": 27}])";
    }

    EnergyService& Energy() { return Get<EnergyService>(); }
    void Spend(int amount) {
        Energy().Remove(amount);
        Game.Frames(1);
    }
    int AmountAfter(double seconds) {
        Game.Clock.Move(TimeSpan::FromSeconds(seconds));
        Game.Frames(1);
        return Energy().GetCurrentAmount();
    }
    // Does the part of a travel that matters for energy.
    void Enter(const std::string& levelId) {
        Get<PlayerDataProvider>().Data->MapLevelId = levelId;
        Get<MapLevelDataProvider>().SetLevel(levelId);
        Get<PlayerExperienceService>().UpdateLevelData();
        Energy().Initialize();
    }
};

TEST_F(EnergyTest, ThePeriodStartsWithTheSpendingAndItsRestCarriesOver) {
    EXPECT_EQ(AmountAfter(3600), 40);
    Spend(10);
    EXPECT_EQ(AmountAfter(19), 30);
    EXPECT_EQ(AmountAfter(31), 32);
    EXPECT_EQ(AmountAfter(10), 33);
    EXPECT_EQ(AmountAfter(86400), 40);
    Spend(1);
    EXPECT_EQ(AmountAfter(19), 39);
    EXPECT_EQ(AmountAfter(1), 40);
}

TEST_F(EnergyTest, TheSaveAfterASpendingHoldsTheNewStamp) {
    AmountAfter(3600);
    State().IsDirty = true;
    Spend(10);
    const auto* saved = Get<IGameStateLoader>().LevelData();
    ASSERT_TRUE(saved);
    EXPECT_EQ(saved->EnergyUpdateTime, State().LastEnergyUpdateTime.Ticks());
    EXPECT_LT(UtcNow() - State().LastEnergyUpdateTime, TimeSpan::FromSeconds(1));
}

TEST_F(EnergyTest, ARewardStaysAboveTheMaximum) {
    std::vector<int> changes;
    Record<EnergyChangedEvent>(changes);
    Grant({{"MainEnergy", 5}});
    EXPECT_EQ(changes, std::vector{5});
    EXPECT_EQ(AmountAfter(600), 45);
    Spend(4);
    EXPECT_EQ(AmountAfter(600), 41);
}

TEST_F(EnergyTest, ARewardComesOnTopOfWhatTimeHasBrought) {
    Spend(30);
    Game.Clock.Move(TimeSpan::FromHours(1));
    Grant({{"MainEnergy", 25}});
    EXPECT_EQ(AmountAfter(600), 40 + 25);
}

TEST_F(EnergyTest, FreePeriodsAddUpSurviveARestartAndEnd) {
    const MapLevelType main[] = {MapLevelType::Main}, isle[] = {MapLevelType::LiveOpsIsland};
    Energy().AddFreeEnergy(isle, 9999);
    EXPECT_FALSE(Energy().IsFreeEnergy());

    DateTime start = UtcNow();
    Energy().AddFreeEnergy(main, 3600);
    AmountAfter(1800);
    Energy().AddFreeEnergy(main, 3600);
    EXPECT_EQ(Energy().FreeEnergyFinishTime(), start + TimeSpan::FromHours(2));
    State().IsDirty = true;
    Game.Frames(1);
    Game.Restart();

    EXPECT_TRUE(Energy().Has(999));
    EXPECT_FALSE(Energy().Has(999, true));
    Spend(30);
    EXPECT_EQ(Held("MainEnergy"), 40);

    AmountAfter(3 * 3600);
    EXPECT_FALSE(Energy().IsFreeEnergy());
    Energy().AddFreeEnergy(main, 60);
    EXPECT_EQ(Energy().FreeEnergyFinishTime(), UtcNow() + TimeSpan::FromSeconds(60));
}

TEST_F(EnergyTest, TheMaximumFollowsLevelAndBonus) {
    Energy().SetMaxEnergyBonus(MapLevelType::Main, 0.5f);
    EXPECT_EQ(AmountAfter(3600), 60);
    Energy().RemoveMaxEnergyBonus(MapLevelType::Main);
    Grant({{"Experience", 15}});
    Spend(70);
    EXPECT_EQ(AmountAfter(3600), 42);

    Energy().SetMaxEnergyBonus(MapLevelType::LiveOpsIsland, 0.5f);
    EXPECT_EQ(Energy().CalculateMaxEnergy(), 42);
    Enter("Isle");
    EXPECT_EQ(Energy().CalculateMaxEnergy(), 38);
    Progress().Level = 2;
    EXPECT_EQ(Energy().CalculateMaxEnergy(), 40);
}

TEST_F(EnergyTest, AnotherMapOfTheSamePlayerLevelHasItsOwnMaximum) {
    Enter("Isle");
    Get<IEventRouter>().Trigger<LevelLoadedEvent>("Isle");
    EXPECT_EQ(AmountAfter(3600), 25);
    EXPECT_EQ(Held("LiveOpsIslandEnergy"), 25);
}

TEST_F(EnergyTest, EverythingIsFreeOnAMapWithoutEnergy) {
    Enter("ZooLevel");
    EXPECT_TRUE(Energy().Has(999, true));
    Spend(999);
    EXPECT_EQ(AmountAfter(3600), 0);
    EXPECT_EQ(Held("MainEnergy"), 40);
}
