#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>
#include <map>
#include <numeric>
#include <set>

#include "content_sources.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "record_fields.h"
#include "save/config/config_class.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/meta_config.h"
#include "save/config/world/player_configs.h"
#include "save/config/world/quest_configs.h"
#include "save/config/world/reward_configs.h"
#include "save/config/world/shop_configs.h"
#include "save/config/world/transport_configs.h"

using namespace engine;
using namespace game;

namespace {

// Reads a value from one of the tables below, which must be updated with the content.
template <class Figure>
const Figure& Known(const std::map<std::string, Figure>& figures, const std::string& id) {
    auto found = figures.find(id);
    if (found == figures.end()) throw std::out_of_range(Format("this test has no figure for \"{0}\" yet: add one", id));
    return found->second;
}

// Checks what the player gets for his energy with the shipped content. Fails when changes of prices, sources or draws
// upset the balance.
class Balance : public testing::Test {
protected:
    // The greatest part of its energy that an activity may return.
    static constexpr double kMostReturned = 0.7;
    // The energy that the player can spend in three visits a day.
    static constexpr int kEnergyADay = 400;
    static constexpr int kVisitsADay = 3;

    struct Worth {
        double Energy = 0, Coins = 0;
        void Add(const Worth& other, double times = 1) {
            Energy += other.Energy * times;
            Coins += other.Coins * times;
        }
    };

    // The worth in energy, if all coins buy energy at the price that results from buying it all day.
    double InEnergy(const Worth& worth) const { return worth.Energy + worth.Coins / CoinsPerEnergy(); }
    double CoinsPerEnergy() const {
        const int price = Shop().SoftBundlePrice * Shop().BundlePriceMultipliers.back();
        return static_cast<double>(price) / (Shop().SoftBundleAmount + Shop().SoftBundleBonus);
    }
    const EnergyShopConfig& Shop() const { return Find<EnergyShopConfig>("EnergyShop_Main"); }

    // The worth of an item in its best use: collected, opened, or merged by fives up to the last of its chain.
    Worth WorthOf(const std::string& id) const {
        const auto* item = Content.Find<GameEntityConfig>(id);
        if (!item) return {};  // placeholders are parts and products, which are used for building and pay nothing
        Worth best;
        if (const auto* collectable = dynamic_cast<const CollectableConfig*>(item)) {
            if (collectable->ResourceID == "Soft") best.Coins = collectable->Count;
            if (collectable->ResourceID == "MainEnergy") best.Energy = collectable->Count;
        }
        if (const auto* chest = dynamic_cast<const CollectionConfig*>(item)) best = WorthOfDraws(chest->RewardsConfigs);
        const auto* next = Content.Find<GameEntityConfig>(item->MergedID);
        if (!next) return best;
        Worth merged = WorthOf(next->Id);
        for (size_t i = 0; i < next->MergeRewardIDs.size(); ++i) {
            if (next->MergeRewardIDs[i] == "MainEnergy") merged.Energy += next->MergeRewardValues[i];
        }
        Worth share;
        share.Add(merged, 2 / 5.0);
        return InEnergy(share) > InEnergy(best) ? share : best;
    }
    Worth WorthOfDraws(const std::vector<std::string>& units) const {
        Worth sum;
        for (const std::string& id : units) {
            const auto& unit = Find<RewardUnitConfig>(id);
            const double weights = std::accumulate(unit.ItemWeights.begin(), unit.ItemWeights.end(), 0.0);
            for (size_t i = 0; i < unit.Items.size(); ++i)
                sum.Add(WorthOf(unit.Items[i]), MeanCount(unit) * unit.ItemWeights[i] / weights);
        }
        return sum;
    }
    static double MeanCount(const RewardUnitConfig& unit) {
        const double weights = std::accumulate(unit.TotalWeights.begin(), unit.TotalWeights.end(), 0.0);
        return std::inner_product(unit.TotalCounts.begin(), unit.TotalCounts.end(), unit.TotalWeights.begin(), 0.0) /
               weights;
    }

    // The points for a season's pass that come from merging this many items by threes, up to the last of their chain.
    double MergePoints(const std::string& id, double count, const std::vector<std::string>& costs, size_t step) const {
        const auto* next = Content.Find<GameEntityConfig>(Find<GameEntityConfig>(id).MergedID);
        if (!next) return 0;
        return count / 3 * std::stod(costs.at(std::min(step + 1, costs.size() - 1))) +
               MergePoints(next->Id, count / 3, costs, step + 1);
    }

    template <class T>
    std::vector<const T*> All() const {
        std::vector<const T*> found;
        for (const auto& record : Content.Records) {
            if (const auto* own = dynamic_cast<const T*>(record.get())) found.push_back(own);
        }
        return found;
    }
    template <class T>
    const T& Find(std::string_view id) const {
        const T* record = Content.Find<T>(id);
        if (!record) throw std::invalid_argument("no record " + std::string(id));
        return *record;
    }

    Faults ReadingFaults;
    const ContentSources Content = ContentSources::Read("content", ReadingFaults);
};

// The uses of a source, from its first to its last.
struct Uses {
    double Energy = 0;
    std::vector<std::string> Draws;
};

Uses UsesOf(const EntityWithId& source, const ContentSources& content) {
    Uses uses;
    const std::vector<std::string> levels = TextsIn(source, "LevelConfigs");
    const std::vector<std::string> ids = TextsIn(source, "ResourceCostIDs");
    const std::vector<std::string> costs = TextsIn(source, "ResourceCostValues");
    for (size_t i = 0; i < levels.size() && !ids.empty(); ++i) {
        // A mine has the same price for all uses of a star.
        const size_t price = i * ids.size() / levels.size();
        if (ids[price] == "MainEnergy") uses.Energy += std::stod(costs[price]);
        const auto& draws = content.Find<SourceLevelConfig>(levels[i])->Rewards;
        uses.Draws.insert(uses.Draws.end(), draws.begin(), draws.end());
    }
    return uses;
}

}  // namespace

TEST_F(Balance, NoSourceReturnsMoreThanItsShareOfEnergy) {
    int sources = 0;
    for (const auto& record : Content.Records) {
        const RecordType& type = ClassOf(*record);
        if (!type.Find("LevelConfigs") || !type.Find("ResourceCostValues")) continue;
        const Uses uses = UsesOf(*record, Content);
        if (uses.Energy == 0) continue;
        const Worth worth = WorthOfDraws(uses.Draws);
        const double returned = InEnergy(worth) / uses.Energy;
        if (returned > 0.3) {
            std::printf("%s returns %.0f %%: %.0f %% by merging, and %.1f coins an energy\n", record->Id.c_str(),
                        returned * 100, worth.Energy / uses.Energy * 100, worth.Coins / uses.Energy);
        }
        EXPECT_LE(returned, kMostReturned) << record->Id;
        ++sources;
    }
    EXPECT_GT(sources, 20);
}

// The energy for one item of a farm's product: for the seeds from the cart, which are merged by fives and woken, and
// for the harvests of the plant.
TEST_F(Balance, NoOrderReturnsMoreThanItsShareOfEnergy) {
    const Uses cart = UsesOf(Find<GameEntityConfig>("cart_seed"), Content);
    double seeds = 0;
    for (const std::string& id : cart.Draws) seeds += MeanCount(Find<RewardUnitConfig>(id));
    std::map<std::string, double> energyOf;
    for (const auto* farm : All<ProductSourceConfig>()) {
        if (farm->IngredientType != IngredientType::Product) continue;
        double energy = cart.Energy / seeds;
        const GameEntityConfig* step = &Find<GameEntityConfig>(farm->Id.substr(0, farm->Id.size() - 1) + "1");
        while (step != farm) {
            step = &Find<GameEntityConfig>(step->MergedID);
            energy *= 5 / 2.0;
            const auto* seedling = dynamic_cast<const StubConfig*>(step);
            if (seedling && seedling->ActivationResource == "MainEnergy") energy += seedling->ActivationResourceCost;
        }
        const Uses uses = UsesOf(*farm, Content);
        double harvest = 0;
        for (const std::string& id : uses.Draws) {
            const auto& unit = Find<RewardUnitConfig>(id);
            if (unit.Items.front() == "IngredientSelf") harvest += MeanCount(unit);
        }
        energyOf[farm->Product] = (energy + uses.Energy) / harvest;
    }
    for (const auto* order : All<ProductConfig>()) {
        double energy = 0;
        for (size_t i = 0; i < order->ResourceIDs.size(); ++i)
            energy += Known(energyOf, order->ResourceIDs[i]) * order->ResourceValues[i];
        Worth worth;
        const auto& parcel = Find<FixedCollectionConfig>(order->ProductID);
        for (size_t i = 0; i < parcel.ResourceIDs.size(); ++i)
            worth.Add(WorthOf(parcel.ResourceIDs[i]), parcel.ResourceValues[i]);
        EXPECT_LE(InEnergy(worth) / energy, kMostReturned) << order->Id;
    }
}

TEST_F(Balance, NoOrderPaysTheCoinsBackThatItsProductsCostAtTheMarket) {
    std::map<std::string, double> priceOf;
    for (const auto* ware : All<ResourcesShopItemConfig>()) {
        if (ware->Tab == "shop_market") priceOf[ware->ResourceID] = 1.0 * ware->PriceValue / ware->ResourceAmount;
    }
    for (const auto* order : All<ProductConfig>()) {
        double price = 0, coins = 0;
        for (size_t i = 0; i < order->ResourceIDs.size(); ++i)
            price += Known(priceOf, order->ResourceIDs[i]) * order->ResourceValues[i];
        const auto& parcel = Find<FixedCollectionConfig>(order->ProductID);
        for (size_t i = 0; i < parcel.ResourceIDs.size(); ++i)
            coins += WorthOf(parcel.ResourceIDs[i]).Coins * parcel.ResourceValues[i];
        EXPECT_LT(coins, price * kMostReturned) << order->Id;
    }
}

// With more cheap energy, the player could earn the coins for it by spending it, in a loop. After the cheap bundles,
// the price is the one that the checks above use.
TEST_F(Balance, CheapBundlesBringLessThanADaysOwnEnergy) {
    const int cheap = Shop().BundleBuyCounts.back() * (Shop().SoftBundleAmount + Shop().SoftBundleBonus);
    EXPECT_LE(cheap * kVisitsADay, kEnergyADay);
    EXPECT_GE(Shop().BundlePriceTimeout * kVisitsADay, 24 * 3600);
    EXPECT_TRUE(std::ranges::is_sorted(Shop().BundlePriceMultipliers));
}

// Otherwise a neighbour would have no order, or a ship would ask for a placeholder.
TEST_F(Balance, EveryLevelHasOrdersAndCargoThatCanBeMade) {
    const size_t neighbours = All<CharacterConfig>().size();
    for (int level = 1; level <= 25; ++level) {
        // The harbor is opened together with the bakery, so buns can always be made.
        std::set<std::string> made{Find<HouseConfig>("house_bakery").Goods.front()};
        for (const auto* farm : All<ProductSourceConfig>()) {
            if (farm->MinPlayerLevel <= level && level <= farm->MaxPlayerLevel) made.insert(farm->Product);
        }
        size_t orders = 0;
        for (const std::string& id : Find<ProductByLevelConfig>(Format("OrdersAtLevel_{0}", level)).ProductIDs) {
            const auto& order = Find<ProductConfig>(id);
            orders += order.MinPlayerLevel <= level;
            for (const std::string& product : order.ResourceIDs) EXPECT_TRUE(made.contains(product)) << id;
        }
        EXPECT_GE(orders, neighbours) << level;
        EXPECT_TRUE(std::ranges::any_of(All<HarborCargoConfig>(), [&](const HarborCargoConfig* cargo) {
            return cargo->MinPlayerLevel <= level && level <= cargo->MaxPlayerLevel && made.contains(cargo->ProductID);
        })) << level;
    }
    for (const auto* cargo : All<HarborCargoConfig>()) {
        for (int count : {cargo->MinCount, cargo->MaxCount}) {
            const int weight = count * Find<AutoCollectableConfig>(cargo->ProductID).Weight;
            EXPECT_TRUE(std::ranges::any_of(All<HarborRewardsConfig>(), [weight](const HarborRewardsConfig* band) {
                return band->MinWeight <= weight && weight <= band->MaxWeight;
            })) << cargo->Id;
        }
    }
}

// The bar fills up between the three visits, and the gifts of a day bring the rest. A single use must not take so much
// energy that a visit would be over after a few taps.
TEST_F(Balance, TimeBringsMostOfADaysEnergy) {
    constexpr int kVisitSeconds = 8 * 60;
    const int duringVisits = kVisitsADay * kVisitSeconds / Find<MetaConfig>("EnergyRestoreTime").GetInt();
    const std::map<int, int> aDay = {{10, kEnergyADay}, {20, 600}};  // level
    for (const auto* level : All<PlayerLevelConfig>()) {
        if (level->LevelId != "MainLevel" || !aDay.contains(level->Level)) continue;
        const double share = 1.0 * (kVisitsADay * level->MaxEnergy + duringVisits) / aDay.at(level->Level);
        EXPECT_GE(share, 0.6) << level->Level;
        EXPECT_LE(share, 0.9) << level->Level;
    }
    for (const char* source : {"bush_berry_1_4", "heap_timber_1_3", "mine_timber"}) {
        const auto costs = TextsIn(Find<GameEntityConfig>(source), "ResourceCostValues");
        EXPECT_LE(std::stoi(costs.front()) * 5, Find<PlayerLevelConfig>("PlayerLevel_Main_10").MaxEnergy) << source;
    }
}

// Counts gifts that come only once: for levels, houses, neighbours, finds and the story.
TEST_F(Balance, AMonthsGiftsOfGemsAreAFewADay) {
    constexpr int kDays = 28, kMostADay = 6, kLevelByThen = 25;
    int gems = 0;
    auto add = [&gems](const std::vector<std::string>& ids, const std::vector<int>& amounts) {
        for (size_t i = 0; i < ids.size(); ++i) gems += ids[i] == "Hard" ? amounts.at(i) : 0;
    };
    for (const auto* level : All<PlayerLevelConfig>()) {
        if (level->Level <= kLevelByThen) add(level->ResourceIDs, level->ResourceValues);
    }
    for (const auto* house : All<HouseConfig>()) add(house->BuiltRewardResourceIDs, house->BuiltRewardResourceValues);
    for (const auto* neighbour : All<CharacterConfig>())
        add(neighbour->ExploreRewardResourceIDs, neighbour->ExploreRewardResourceValues);
    for (const auto* quest : All<ProgressQuestConfig>()) add(quest->ResourceIDs, quest->ResourceValues);
    for (const auto* item : All<GameEntityConfig>()) {
        if (item->ExplorationRewardID == "Hard") gems += item->ExplorationReward;
    }
    std::printf("%d gems in a month come once\n", gems);
    EXPECT_LE(gems, kDays * kMostADay);
}

// For the casual player, with numbers measured in a simulated month of play.
TEST_F(Balance, ASeasonsPassIsDoneInTwelveDays) {
    constexpr int kCasualEnergyADay = 270;
    const Uses bush = UsesOf(Find<GameEntityConfig>("bush_berry_1_2"), Content);
    int passes = 0;
    for (const auto* pass : All<BattlePassCommonConfig>()) {
        if (pass->LiveOpsGroup != "season") continue;
        const std::vector<std::string> costs = Split(pass->CostsPerLevel.front(), ',', EmptyPieces::Drop);
        double points = kCasualEnergyADay * std::stod(costs.front());
        if (pass->ProgressListenerClass == "EntitiesMergeProgressListener") {
            points = 0;
            for (const std::string& id : bush.Draws) {
                const auto& unit = Find<RewardUnitConfig>(id);
                for (const std::string& item : unit.Items) {
                    if (item.starts_with("berry_"))
                        points += MergePoints(item, MeanCount(unit) / unit.Items.size(), costs, item.back() - '1');
                }
            }
            points *= kCasualEnergyADay / bush.Energy;
        }
        double needed = 0;
        for (const std::string& level : pass->Levels) needed += Find<BattlePassLevelConfig>(level).ScoresToReachLevel;
        std::printf("%s: %.0f points, %.0f a day\n", pass->Id.c_str(), needed, points);
        EXPECT_LE(needed / points, 12) << pass->Id;
        ++passes;
    }
    EXPECT_EQ(passes, 2);
}

// What can be done in three visits at level 10: the casual player's numbers, rounded down. For mines, the uses before
// they rest.
TEST_F(Balance, ADaysQuestsFitInItsVisits) {
    const std::map<std::string, int> aDay = {
        {"MergeQuest", 100},
        {"SpendEnergyQuest", 100},
        {"OpenCollectionQuest", 15},
        {"UseMineQuest", 15},
        {"CollectCurrencyQuest", 500},
        {"CompleteProductsQuest", 4},
        {"BuyShopItemQuest", 2},
        {"ManufactureGoodsQuest", 3},
        {"AssignWorkersQuest", 20},
        {"SendShipsQuest", 2},
        {"BigMergeQuest", 5},
        {"CollectFloatingQuest", 10},
        {"UseResourceSourceQuest", 15},
        {"CompleteDailysQuest", 4},
    };
    for (const auto* quest : All<DailyQuestConfig>())
        EXPECT_LE(quest->TargetCount, Known(aDay, quest->Class)) << quest->Id;
    for (const auto* quest : All<WeeklyQuestConfig>())
        EXPECT_LE(quest->TargetCount, Known(aDay, quest->Class) * 6) << quest->Id;
}

// The casual player's points in the two days of each event, at levels 9 to 15. The hat, which doubles them, is
// included.
TEST_F(Balance, AMiniEventsLadderTakesSomeEffort) {
    const std::map<std::string, int> inTwoDays = {{"mini_1", 130}, {"mini_2", 370}, {"mini_3", 1460}, {"mini_4", 560},
                                                  {"mini_5", 290}, {"mini_6", 130}, {"mini_7", 630}};
    for (const auto* event : All<MiniLiveOpsConfig>()) {
        int needed = 0;
        for (const std::string& id : event->Levels) needed += Find<MiniLiveOpsLevelConfig>(id).ScoresToReachLevel;
        const int earned = Known(inTwoDays, event->Id);
        EXPECT_LE(needed, earned * 0.8) << event->Id;
        EXPECT_GE(needed, earned * 0.6) << event->Id;
        // Without the hat, the player still gets more than one prize.
        const int two = Find<MiniLiveOpsLevelConfig>(event->Levels[0]).ScoresToReachLevel +
                        Find<MiniLiveOpsLevelConfig>(event->Levels[1]).ScoresToReachLevel;
        EXPECT_LE(two, earned * 0.35) << event->Id;
    }
}

// Compares the rewards on the free and the paid side of each pass, and on each stage of the tour's road. In gems, at
// the prices of the passes; pieces of the tour count by their share of a chest.
TEST_F(Balance, TheLastStepPaysBest) {
    std::map<std::string, double> prices{
        {"Hard", 1}, {"tour_object_2", 1}, {"tour_object_4", 8}, {"tour_chest_1", 4}, {"tour_generator", 15}};
    auto expectBestLast = [](const std::vector<double>& values, const std::string& where) {
        EXPECT_EQ(values.back(), *std::ranges::max_element(values)) << where;
    };
    for (const auto* pass : All<BattlePassCommonConfig>()) {
        std::vector<double> free, paid;
        for (const std::string& id : pass->Levels) {
            const auto& level = Find<BattlePassLevelConfig>(id);
            free.push_back(level.FreeRewardValue);
            paid.push_back(level.PaidRewardValue);
            prices.emplace(level.FreeReward, free.back() / level.FreeRewardAmount);
            prices.emplace(level.PaidReward, paid.back() / level.PaidRewardAmount);
        }
        expectBestLast(free, pass->Id);
        expectBestLast(paid, pass->Id);
    }
    for (const auto* stage : All<PelkoShowStageConfig>()) {
        std::vector<double> values;
        for (const std::string& id : stage->Steps) {
            const auto& step = Find<PelkoShowStepConfig>(id);
            double& value = values.emplace_back(0);
            for (size_t i = 0; i < step.RewardsIDs.size(); ++i)
                value += Known(prices, step.RewardsIDs[i]) * step.RewardsCounts[i];
        }
        expectBestLast(values, stage->Id);
    }
}
