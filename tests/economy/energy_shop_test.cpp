#include "economy/economy_fixture.h"
#include "economy/energy/i_energy_generator_service.h"
#include "economy/energy_shop/energy_shop_processor.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/production_events.h"
#include "map/i_entity_map.h"
#include "save/sections/bonus_energy_data.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/time/i_time_service.h"
#include "support/game/offer_stage.h"

using namespace engine;
using namespace game;

namespace energy_shop_test {

constexpr int kHour = 3600;

// A shop of its own config, beside the game's.
class EnergyShop : public EconomyTest {
protected:
    EnergyShop() {
        Config.MapID = MapLevelType::LiveOpsIsland;
        using enum EnergyShopSlot;
        Config.ShopSlots = {Lottery, FractionalSoft, Soft, Free, FreeTutorial, Ad};
        Config.SoftBundlePrice = 100, Config.SoftBundleAmount = 1, Config.PricePerEnergy = 5;
        Config.BonusBorder = 2, Config.BonusMultiplier = 4;
        Config.BundleBuyCounts = {3, 6}, Config.BundlePriceMultipliers = {2, 3};
        Config.BundleBuyDurations = kHour, Config.BundlePriceTimeout = kHour / 2;
        Config.AdCooldown = kHour, Config.AdUseCount = 3, Config.EnergyForAd = 1;
        Config.FreeEnergyAmount = 7, Config.FreeEnergyCooldown = 24 * kHour;
        Config.LotteryStartHours = {8 * kHour, 18 * kHour}, Config.LotteryFinishHours = {12 * kHour, 22 * kHour};
    }

    void SetUp() override {
        EconomyTest::SetUp();
        // the shop of the islands keeps an entry
        Get<BonusEnergyDataProvider>().Data->DailyFreeData->DailyEnergyDatas.clear();
    }
    EnergyShopProcessor& Shop() {
        if (!_shop) _shop = std::make_unique<EnergyShopProcessor>(Get<EnergyShopContext>(), Config);
        _shop->UpdateHandlersData(true);
        return *_shop;
    }
    void Pass(double hours) { Game.Clock.Move(TimeSpan::FromHours(hours)); }
    void PassUntil(int hour) {
        double hours = hour - Get<ITimeService>().CurrentLocal().TimeOfDay().TotalHours();
        Pass(hours > 0 ? hours : hours + 24);
    }
    void Hold(const char* id, int amount) { Get<IWallet>().SetCurrency(id, amount); }
    std::vector<int> PricesOfBundles(int count) {
        Hold("Soft", 10'000);
        std::vector<int> prices;
        while (count-- > 0) {
            int before = Held("Soft");
            Shop().EnergyShopSoftItemHandler().Buy({});
            prices.push_back(before - Held("Soft"));
        }
        return prices;
    }

    EnergyShopConfig Config;

private:
    std::unique_ptr<EnergyShopProcessor> _shop;
};

TEST_F(EnergyShop, BuyingOftenRaisesThePriceForAWhile) {
    EXPECT_EQ(PricesOfBundles(5), (std::vector{100, 100, 100, 200, 200}));
    Pass(0.4);
    EXPECT_EQ(PricesOfBundles(2), (std::vector{200, 300}));
    Pass(0.2);
    EXPECT_EQ(Shop().EnergyShopSoftItemHandler().BundlePrice(), 100);
}

TEST_F(EnergyShop, EmptyTablesAndNoCooldownAreHarmless) {
    Config.BundleBuyCounts = Config.BundlePriceMultipliers = Config.LotteryStartHours = {};
    Config.FreeEnergyCooldown = 0;
    EXPECT_EQ(PricesOfBundles(4), (std::vector{100, 100, 100, 100}));
    Shop().EnergyShopFreeBundleItemHandler().Buy({});
    EXPECT_TRUE(Shop().IsFreeBundleAvailable());
    EXPECT_TRUE(Shop().Lottery()->IsLocked);
}

TEST_F(EnergyShop, TheLastCoinsBuyAPart) {
    const struct {
        int Coins, Energy, Amount, Price;
    } cases[] = {{37, 0, 7, 35}, {3, 0, 1, 5}, {45, 900, 2, 40}, {100, 0, 0, 0}, {0, 0, 0, 0}};
    for (const auto& each : cases) {
        Hold("Soft", each.Coins);
        Hold("MainEnergy", each.Energy);
        auto& part = Shop().EnergyShopFractionalSoftItemHandler();
        EXPECT_EQ(part.IsAvailable() ? part.Price() : 0, each.Price) << each.Coins;
        part.Buy({});
        bool canPay = each.Price <= each.Coins;
        EXPECT_EQ(Held("MainEnergy"), each.Energy + (canPay ? each.Amount : 0)) << each.Coins;
        EXPECT_EQ(Held("Soft"), each.Coins - (canPay ? each.Price : 0));
    }
}

TEST_F(EnergyShop, AdsComeBackAnHourAfterTheFirst) {
    for (int i = 0; i < 3; ++i) {
        EXPECT_TRUE(Shop().EnergyShopAdItemHandler().IsAvailable());
        Shop().EnergyShopAdItemHandler().Buy({});
        Pass(0.3);
    }
    EXPECT_FALSE(Shop().EnergyShopAdItemHandler().IsAvailable());
    Pass(0.2);
    EXPECT_TRUE(Shop().EnergyShopAdItemHandler().IsAvailable());
}

TEST_F(EnergyShop, TheFreeBundleKeepsItsTimes) {
    Hold("MainEnergy", 0);
    auto& bundle = Shop().EnergyShopFreeBundleItemHandler();
    bundle.Data().FinishTime = Get<ITimeService>().Current() + TimeSpan::FromHours(2);
    Pass(24 * 7);
    Shop().EnergyShopFreeBundleItemHandler().Buy({});
    Shop().EnergyShopFreeBundleItemHandler().Buy({});
    EXPECT_EQ(Held("MainEnergy"), 40 + 7) << "on top of what the week has filled";
    Pass(1.9);
    EXPECT_FALSE(Shop().IsFreeBundleAvailable());
    Pass(0.2);
    EXPECT_TRUE(Shop().IsFreeBundleAvailable());
}

TEST_F(EnergyShop, AClockThatWasFarAheadHoldsItsPricesAndGiftsForADay) {
    constexpr double kFar = 60 * 24;
    Pass(kFar);
    PricesOfBundles(4);
    for (int i = 0; i < 3; ++i) Shop().EnergyShopAdItemHandler().Buy({});
    Shop().EnergyShopFreeBundleItemHandler().Buy({});

    Pass(-kFar);
    EXPECT_EQ(Shop().EnergyShopSoftItemHandler().BundlePrice(), 200);
    EXPECT_FALSE(Shop().EnergyShopAdItemHandler().IsAvailable());
    EXPECT_FALSE(Shop().IsFreeBundleAvailable());
    Pass(26);
    EXPECT_EQ(PricesOfBundles(3), (std::vector{100, 100, 100}));
    EXPECT_TRUE(Shop().EnergyShopAdItemHandler().IsAvailable());
    EXPECT_TRUE(Shop().IsFreeBundleAvailable());
}

TEST_F(EnergyShop, TheLotteryFollowsTheLocalDay) {
    using enum LotteryStatus;
    const struct {
        int Hour;
        LotteryStatus Status;
        int NextChange;
        bool Draws;
        size_t OpenCards;
    } visits[] = {{7, Missed, 8, false, 0}, {8, Active, 12, true, 0},  {9, Used, 18, false, 1},
                  {13, Used, 18, false, 1}, {19, Active, 22, true, 1}, {23, Used, 8, false, 2},
                  {7, Used, 8, false, 0},   {13, Missed, 18, false, 0}};
    for (const auto& visit : visits) {
        PassUntil(visit.Hour);
        auto& lottery = Shop().EnergyShopLotteryItemHandler();
        const auto& prizes = lottery.Data().UsedLotteryPrizes;
        EXPECT_EQ(lottery.LotteryStatus(), visit.Status) << visit.Hour;
        EXPECT_EQ((visit.Status == Active ? lottery.LotteryFinishTime() : lottery.LotteryStartTime()).Hour(),
                  visit.NextChange);
        EXPECT_EQ(prizes.size(), visit.OpenCards) << visit.Hour;
        EXPECT_TRUE(prizes.size() < 2 || prizes[0].Value != prizes[1].Value);
        lottery.Buy({});
        EXPECT_EQ(TakeErrors(), visit.Draws ? "" : "Trying to use inactive lottery");
    }
}

TEST_F(EnergyShop, LeavingWithEmptyHandsIsAnnouncedOnce) {
    int closings = 0;
    DisposableCollection heard;
    Get<IEventRouter>().Get<EnergyShopClosedEvent>().Subscribe([&] { ++closings; }).AddTo(heard);
    Get<IEventRouter>().Trigger<NotEnoughResourcesEvent>("MainEnergy");
    for (int i = 0; i < 2; ++i) {
        Player.Tap(Player.Find("Energy/Icon"));
        Game.Wait(0.6f);
        Player.Tap(Player.Find("EnergyShop/Panel/Close"));
        Game.Wait(0.6f);
        EXPECT_EQ(closings, 1);
    }
}

TEST_F(EnergyShop, APotThatHasRunDownWaitsForItsOffer) {
    SkipOffers(Game);
    auto pot = [this] { return Get<IEnergyGeneratorService>().GetGeneratorForTracking(); };
    auto runDownAndCollect = [&] {
        Pass(24 * 8);
        Game.Wait(1);
        Get<IEnergyGeneratorService>().CollectEnergy(pot()->Get<EnergyGeneratorComponent>(),
                                                     pot()->Get<IUpdatableEntity>());
        Game.Wait(1);
    };
    Vector2Int cell = Get<IEntityMap>().GetClosestEmptyCellIndex({7, 7}).value();
    Get<IEntityProcessor>().Create("gen_cocoa", cell.X, cell.Y).WithView(InstantSpawnMethod{}).Build();
    Get<IEnergyGeneratorService>().TryAddAsActive(pot());
    Hold("MainEnergy", 200);
    runDownAndCollect();
    EXPECT_EQ(Held("MainEnergy"), 210);

    Game.Restart();
    ASSERT_EQ(Get<IEnergyGeneratorOfferService>().WaitingForResetGenerators().size(), 1u);
    Get<IEnergyGeneratorOfferService>().OnOfferAccepted(false);
    EXPECT_EQ(Get<IEnergyGeneratorService>().ActiveGenerators().size(), 1u);
    runDownAndCollect();
    EXPECT_EQ(Held("MainEnergy"), 220);

    Get<IEnergyGeneratorOfferService>().OnOfferRejected("");
    EXPECT_FALSE(pot());
    Get<IEnergyGeneratorOfferService>().OnOfferRejected("");
    EXPECT_EQ(TakeErrors(), "waiting for reset generator lost! Current active: 0");
}

}  // namespace energy_shop_test
