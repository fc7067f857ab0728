#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>
#include <numeric>

#include "content_sources.h"
#include "engine/strings/strings.h"
#include "record_fields.h"
#include "save/config/config_class.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/world/reward_configs.h"
#include "save/config/world/shop_configs.h"

using namespace engine;
using namespace game;

namespace {

// What the shipped content gives back for what it takes. Whoever changes prices, sources or draws hears it from here.
class Balance : public testing::Test {
protected:
    // The most that no activity may return of its energy.
    static constexpr double kMostReturned = 0.7;

    struct Worth {
        double Energy = 0, Coins = 0;
        void Add(const Worth& other, double times = 1) {
            Energy += other.Energy * times;
            Coins += other.Coins * times;
        }
    };

    // With all coins turned into energy, at the price that it soon has for one who does so all day.
    double InEnergy(const Worth& worth) const { return worth.Energy + worth.Coins / CoinsPerEnergy(); }
    double CoinsPerEnergy() const {
        const int price = Shop().SoftBundlePrice * Shop().BundlePriceMultipliers.back();
        return static_cast<double>(price) / (Shop().SoftBundleAmount + Shop().SoftBundleBonus);
    }
    const EnergyShopConfig& Shop() const { return Find<EnergyShopConfig>("EnergyShop_Main"); }

    // Of one item at its best: collected, opened, or merged by fives on the way to the top.
    Worth WorthOf(const std::string& id) const {
        const auto* item = Content.Find<GameEntityConfig>(id);
        if (!item) return {};  // placeholders are parts and products: they build, and pay nothing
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
        // A mine has one price for all uses of a star.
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
