#include <filesystem>

#include "features/harbor/harbor_cargo_weight_penalty.h"
#include "features/harbor/harbor_service.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/i_event_provider.h"
#include "framework/events/i_event_router.h"
#include "map/i_entity_map.h"
#include "save/config/i_config_manager.h"
#include "save/sections/harbor_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "support/game_fixture.h"

using namespace engine;
using namespace game;

namespace {

// Uses the first version's save, which is at level 7 and has never shown the quay.
class HarborTest : public GameTest {
protected:
    void SetUp() override {
        Game.Quit();
        using enum std::filesystem::copy_options;
        std::filesystem::copy("tests/saves/first_island", Data.Path(), recursive | overwrite_existing);
        Game.Restart();
        Game.Wait(1);
        EntityPtr bakery = Get<IEntityMap>().GetEntityOnCell({7, 16});
        bakery->IsActive = bakery->Get<HouseComponent>().IsBuilt = true;
        Get<IEventProvider>().Trigger<HouseActivatedEvent>(bakery);
        Harbor().OpenShip(Ship()).Forget();
        Get<IWallet>().SetCurrency("goods_bun", 10);
    }

    HarborService& Harbor() { return Get<HarborService>(); }
    ShipPtr Ship() { return Harbor().Ships().at(0); }
    void Fill(int slot) { Harbor().AddCargo(Ship(), slot, Ship()->Cargo[slot].Capacity).Forget(); }
};

TEST_F(HarborTest, OpensForAnOldSaveAndKeepsItsLoadWhenOpenedAgain) {
    EXPECT_TRUE(Get<IEntityMap>().GetEntityOnCell({2, 15})->Get<HarborComponent>().IsOpened);
    Fill(0);
    Harbor().OpenShip(Ship()).Forget();
    Game.Wait(0.1f);
    Game.Restart();
    EXPECT_TRUE(Get<IEntityMap>().GetEntityOnCell({2, 15})->Get<HarborComponent>().IsOpened);
    EXPECT_EQ(Ship()->State, ShipState::Loading);
    EXPECT_EQ(Ship()->Cargo[0].Count, 10 - Held("goods_bun"));
    EXPECT_GT(Ship()->Cargo[0].Count, 0);
}

TEST_F(HarborTest, RefusesAnOverloadAndASlotWithoutItsHouse) {
    Harbor().AddCargo(Ship(), 0, 3).Forget();
    Harbor().OpenCargoSlot(Ship(), 2).Forget();
    EXPECT_EQ(Held("goods_bun"), 10);
    EXPECT_FALSE(Ship()->Cargo[2].IsOpened);
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 2u);
}

TEST_F(HarborTest, AsksLessOftenForWhatIsWantedAlreadyOrCannotBeHad) {
    const HarborCargoWeightPenalty penalty(Get<IConfigManager>(), Get<IWallet>(), Get<ManufacturingHelperService>());
    CargoLoadData cargos[] = {{.ProductID = "goods_bun"}, {.ProductID = "goods_kite"}};
    auto draw = [&](int slot) {
        penalty.GetRandomWithWeightPenalty(*Get<HarborDataProvider>().Data, cargos, *Ship(), slot);
    };
    Ship()->Cargo[0].ProductID = Ship()->Cargo[1].ProductID = "goods_bun";
    draw(0);
    EXPECT_EQ(cargos[0].ProductWeight(), 1);
    EXPECT_LT(cargos[1].ProductWeight(), 1);
    draw(1);
    EXPECT_LT(cargos[0].ProductWeight(), 1);
}

TEST_F(HarborTest, CountsOnlyOpenedSlotsForTheVoyageAndSkipsItForOnePayment) {
    Fill(0);
    Fill(1);
    EXPECT_EQ(Ship()->TotalTime, 60 * (10 - Held("goods_bun")));
    Get<IWallet>().SetCurrency("Hard", 0);
    Harbor().SkipShipTimer(Ship(), {}).Forget();
    EXPECT_GT(Ship()->TimeLeft, 0);

    Get<IWallet>().SetCurrency("Hard", 50);
    Harbor().SkipShipTimer(Ship(), {}).Forget();
    const int gems = Held("Hard");
    Harbor().SkipShipTimer(Ship(), {}).Forget();
    EXPECT_LT(gems, 50);
    EXPECT_EQ(Held("Hard"), gems);
    Game.Wait(0.1f);
    EXPECT_EQ(Ship()->Rewards.size(), 2u);
}

TEST_F(HarborTest, TellsOfEachRewardWhenItComesAshore) {
    DisposableCollection subscriptions;
    std::vector<int> unloaded;
    Get<IEventRouter>()
        .Get<HarborShipRewardCollectedEvent>()
        .Subscribe([&unloaded](const HarborShipData& ship) {
            for (const RewardEntry& reward : ship.Rewards) unloaded.push_back(reward.Amount);
        })
        .AddTo(subscriptions);
    Ship()->State = ShipState::Rewards;
    Ship()->Rewards = {{"tool_axe", 3}, {"tool_saw", 5}};
    for (int index : {0, 1}) Harbor().CollectReward(Ship(), index).Forget();
    EXPECT_EQ(unloaded, (std::vector{3, 5}));
}

TEST_F(HarborTest, ReceivesAStrandedShipWithTheNextLoad) {
    Fill(0);
    Fill(1);
    Ship()->IsActive = false;
    Game.Wait(1);
    EXPECT_EQ(Ship()->State, ShipState::InProgress);
    Game.Restart();
    Game.Wait(0.1f);
    EXPECT_EQ(Ship()->State, ShipState::Rewards);
}

}  // namespace
