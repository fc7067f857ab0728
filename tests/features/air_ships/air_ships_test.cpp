#include <algorithm>

#include "economy/reward_objects/i_reward_object_service.h"
#include "engine/scene/object.h"
#include "features/air_ships/i_air_ship_lessons.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "save/config/world/transport_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "simulation/requests/i_view_courier.h"
#include "simulation/requests/view_requests.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "support/game/map_stage.h"
#include "support/game_fixture.h"

using namespace engine;
using namespace game;

namespace {

constexpr char kGullRock[] = "LevelArea_16";

class AirShipsTest : public GameTest {
protected:
    AirShipService& Service() { return Get<AirShipService>(); }
    AirShipServiceAdapter& AirShips() { return Get<AirShipServiceAdapter>(); }
    void SetLevel(int level) { Get<MapLevelDataProvider>().Data->Level = level; }
    std::string SetAtLevel(int level) {
        SetLevel(level);
        Service().UpdateRewardsByLevel();
        Service().UpdateData();
        return Service().GetRewardConfig().Id;
    }
    AirShipPtr TakeGullRock() {
        UnlockArea(Game, 16);
        return AirShips().FindAirShip(kGullRock);
    }
    int Gems() { return Get<IWallet>().GetCurrencyAmount("Hard"); }
};

TEST_F(AirShipsTest, BringWhatFitsTheLevelAndTheDay) {
    const std::string young = SetAtLevel(15), middle = SetAtLevel(16), old = SetAtLevel(25);
    EXPECT_TRUE(young.ends_with("_11") && middle.ends_with("_16") && old.ends_with("_21"));
    EXPECT_EQ(SetAtLevel(1), young);  // below the ranges of all configs

    Game.Clock.Move(TimeSpan::FromDays(1));
    const std::string tomorrow = SetAtLevel(11);
    EXPECT_NE(tomorrow, young);
    Game.Clock.Move(TimeSpan::FromDays(-2));
    EXPECT_EQ(SetAtLevel(11), tomorrow);
}

TEST_F(AirShipsTest, OnlyOneThatIsBackIsEmptiedAndOnlyOnce) {
    EXPECT_FALSE(AirShips().GiveReward(kGullRock).Result().IsSuccess);
    const AirShipPtr airShip = TakeGullRock();
    EXPECT_FALSE(AirShips().GiveReward(kGullRock).Result().IsSuccess);

    Game.Clock.Move(TimeSpan::FromHours(21));
    Game.Wait(0.1f);
    ASSERT_EQ(airShip->State, ShipState::Rewards);
    const AirShipRewardResult brought = AirShips().GiveReward(kGullRock).Result();
    EXPECT_EQ(brought.Rewards.size(), 4u);
    EXPECT_TRUE(std::ranges::is_sorted(brought.Rewards, {}, &AirShipReward::Rarity));
    EXPECT_EQ(airShip->State, ShipState::InProgress);
    EXPECT_FALSE(AirShips().GiveReward(kGullRock).Result().IsSuccess);
}

TEST_F(AirShipsTest, ASkipIsPaidOnceAndOnlyWithEnoughGems) {
    const AirShipPtr airShip = TakeGullRock();
    SetCurrency(Game, "Hard", 1);
    EXPECT_FALSE(AirShips().SkipAirShipTimer(airShip, {}).Result());
    EXPECT_GT(airShip->TimeLeft, 0);

    SetCurrency(Game, "Hard", 1000);
    EXPECT_TRUE(AirShips().SkipAirShipTimer(airShip, {}).Result());
    const int left = Gems();
    EXPECT_LT(left, 1000);
    EXPECT_TRUE(AirShips().SkipAirShipTimer(airShip, {}).Result());
    EXPECT_EQ(Gems(), left);
}

TEST_F(AirShipsTest, ATutorialHoldsTheTripsBack) {
    const AirShipPtr airShip = TakeGullRock();
    Get<IAirShipLessons>().SetInputLock(true);
    Game.Clock.Move(TimeSpan::FromHours(21));
    Game.Wait(0.1f);
    EXPECT_EQ(airShip->State, ShipState::InProgress);
}

// An airship's gift comes onto the board cell after cell.
TEST_F(AirShipsTest, ACourierIsOnItsWayForAsLongAsItSays) {
    ClearBoard(Game);
    auto object = Get<IRewardObjectService>().Create({{"berry_1", 2}}, "test", RewardViewType::Airship);
    Get<GameState>().RewardObjects.push_back(object);
    Get<GameState>().RewardsToSpawn.push_back({.Object = object, .IsForced = true});
    Game.Wait(2);
    auto* courier = dynamic_cast<IViewCourier*>(object->View.Get());
    ASSERT_NE(courier, nullptr);
    EXPECT_EQ(courier->GetTimeToDestination(), 0);
    courier->SetDestination(object->View->Owner().Position() + Vector3(9, 0, 0));
    const float seconds = courier->GetTimeToDestination();
    EXPECT_GT(seconds, 0);
    Game.Wait(seconds + 0.1f);
    EXPECT_EQ(courier->GetTimeToDestination(), 0);
}

}  // namespace
