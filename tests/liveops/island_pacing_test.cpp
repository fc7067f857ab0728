#include <cstdio>
#include <map>
#include <numeric>

#include "board/chains/entity_chain_service.h"
#include "engine/random/random.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "liveops/event_island.h"
#include "save/config/config_manager.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "support/pacing_fixture.h"

using namespace engine;
using namespace game;

namespace {

struct Island {
    const char* Name;
    const char* Nest;
    int DaysUntilItsWeek;

    friend void PrintTo(const Island& island, std::ostream* out) { *out << island.Name; }
};

// Simulates a player who spends three minutes of each visit on an event island, as the casual player does. All draws,
// prices and requests are the island's own. Only the board is simplified: the items are in a bag.
class IslandPacing : public PacingTest, public testing::WithParamInterface<Island> {
protected:
    static constexpr float kSecondsAVisit = 180;
    static constexpr float kSecondsAMerge = 1.9f, kSecondsATap = 1.8f;

    struct Week {
        double Flag = 99, Treasure = 99;  // in days
        size_t Finds = 0;
    };

    void SetUp() override {
        GameTest::SetUp();
        _island = &SailToIsland(Game, GetParam().Name, GetParam().DaysUntilItsWeek);
        for (const std::string& chain : _island->SecondaryChainsIDs)
            Get<EntityChainService>().AddExploredEntity(EntitiesOf(chain).front());
    }

    Week Play(int seed, double daysBetweenVisits) {
        Random::Shared().Seed(seed);
        Bag.clear(), _finds = _crane = _load = _points = _passLevel = 0;
        Week week;
        for (double day = daysBetweenVisits; day <= 7; day += daysBetweenVisits) {
            Visit();
            if (_crane == kCranes) week.Flag = std::min(week.Flag, day);
            week.Finds = _finds;
            if (_finds == EntitiesOf(_island->MainChainID).size()) week.Treasure = std::min(week.Treasure, day);
        }
        return week;
    }

private:
    static constexpr size_t kCranes = 3;
    static constexpr std::string_view kEnergy = "LiveOpsIslandEnergy";

    const std::vector<std::string>& EntitiesOf(const std::string& chain) {
        return Find<EntityChainConfig>(chain).Entities;
    }

    // Opens chests, loads the crane and merges as long as possible, then uses the nest again.
    void Visit() {
        const auto& nest = Find<GeneratorConfig>(GetParam().Nest);
        const int price = ParseNumber<int>(nest.ResourceCostValues.front()).value();
        const float secondsAUse = 2 * kSecondsATap + static_cast<float>(nest.ProductionTime);
        Bag[std::string(kEnergy)] = std::max(Bag[std::string(kEnergy)], 60);  // it refills within half an hour
        bool isCraneFree = true;
        for (float left = kSecondsAVisit; left > 0;) {
            if (OpenTrunk() || (isCraneFree && LoadCrane())) {
                isCraneFree = isCraneFree && _load == 0;  // it works for minutes
                left -= kSecondsATap;
            } else if (Merge()) {
                left -= kSecondsAMerge;
            } else if (Take(kEnergy, price)) {
                Draw(Find<SourceLevelConfig>(nest.LevelConfigs.front()).Rewards);
                EarnForPass(price);
                left -= secondsAUse;
            } else {
                break;
            }
        }
    }

    bool Take(std::string_view id, int amount) {
        int& held = Bag[std::string(id)];
        return held >= amount && (held -= amount, true);
    }
    void Receive(const RewardEntry& item) override {
        const auto* flask = dynamic_cast<const CollectableConfig*>(Get<IConfigManager>().Get(item.ResourceID));
        if (flask && flask->ResourceID == kEnergy)
            Bag[std::string(kEnergy)] += item.Amount * flask->Count;
        else
            Bag[item.ResourceID] += item.Amount;
        if (item.ResourceID == "rope_3") EarnForPass(10 * item.Amount);
        const std::vector<std::string>& goal = EntitiesOf(_island->MainChainID);
        while (_finds < goal.size() && Bag[goal[_finds]] > 0) Reward(goal[_finds++], LiveOpsRewardType::MainChain);
    }
    void Reward(const std::string& entity, LiveOpsRewardType type) {
        for (const auto* reward : Get<IConfigManager>().Get<LiveOpsIslandRewardConfig>()) {
            if (reward->EntityID != entity || reward->RewardType != type) continue;
            for (size_t i = 0; i < reward->RewardIDs.size(); ++i)
                Receive({reward->RewardIDs[i], reward->RewardCounts[i]});
        }
    }
    void EarnForPass(int points) {
        _points += points;
        while (_passLevel < 10) {
            const auto& level = Find<BattlePassLevelConfig>(Format("pass_island_{0}", _passLevel + 1));
            if (_points < level.ScoresToReachLevel) return;
            _points -= level.ScoresToReachLevel;
            ++_passLevel;
            Receive({level.FreeReward, level.FreeRewardAmount});
        }
    }

    bool OpenTrunk() {
        for (const std::string& trunk : EntitiesOf(_island->ContainerChainID)) {
            if (Take(trunk, 1)) return Draw(Find<CollectionConfig>(trunk).RewardsConfigs), true;
        }
        return false;
    }

    // The items that the next crane asks for, with their numbers.
    std::map<std::string, int> NextLoad() {
        std::map<std::string, int> load;
        if (_crane == kCranes) return load;
        const auto& crane = Find<AreaLockingResourceSourceConfig>(Crane());
        const std::vector<std::string> ids = Split(crane.ResourceCostIDs.at(_load), ',');
        const std::vector<std::string> counts = Split(crane.ResourceCostValues.at(_load), ',');
        for (size_t i = 0; i < ids.size(); ++i) load[ids[i]] = ParseNumber<int>(counts[i]).value();
        return load;
    }
    std::string Crane() const { return Format("totem_{0}_{1}", GetParam().Name, _crane + 1); }
    bool LoadCrane() {
        const std::map<std::string, int> load = NextLoad();
        const bool hasAll =
            std::ranges::all_of(load, [this](const auto& item) { return Bag[item.first] >= item.second; });
        if (load.empty() || !hasAll) return false;
        for (const auto& [id, count] : load) Take(id, count);
        const auto& crane = Find<AreaLockingResourceSourceConfig>(Crane());
        Draw(Find<SourceLevelConfig>(crane.LevelConfigs.at(_load)).Rewards);
        if (++_load < crane.LevelConfigs.size()) return true;
        Reward(Crane(), LiveOpsRewardType::Area);
        ++_crane, _load = 0;
        return true;
    }

    // Merges five if possible, otherwise three, without the items that the crane needs. Grown plants give pieces of the
    // goal.
    bool Merge() {
        const std::map<std::string, int> load = NextLoad();
        std::vector<std::string> chains = _island->SecondaryChainsIDs;
        chains.insert(chains.end(), {_island->MainChainID, "RopeChain"});
        for (const std::string& chain : chains) {
            const std::vector<std::string>& items = EntitiesOf(chain);
            for (size_t step = 0; step + 1 < items.size(); ++step) {
                const auto kept = load.find(items[step]);
                const int spare = Bag[items[step]] - (kept == load.end() ? 0 : kept->second);
                if (spare < 3) continue;
                const int made = spare >= 5 ? 2 : 1;
                Bag[items[step]] -= made == 2 ? 5 : 3;
                Receive({items[step + 1], made});
                if (std::ranges::count(_island->SecondaryChainsIDs, chain) > 0)
                    Receive({EntitiesOf(_island->MainChainID).front(), made});
                return true;
            }
        }
        return false;
    }

    const ExpeditionConfig* _island = nullptr;
    size_t _finds = 0, _crane = 0, _load = 0;
    int _points = 0, _passLevel = 0;
};

}  // namespace

TEST_P(IslandPacing, AWeekOfShortVisitsIsEnough) {
    constexpr int kPlayers = 10;
    Week mean{0, 0, 0}, half{0, 0, 0};
    for (int seed = 1; seed <= kPlayers; ++seed) {
        const Week week = Play(seed, 1 / 3.0);
        EXPECT_LE(std::max(week.Flag, week.Treasure), 6) << "a day in hand, seed " << seed;
        mean.Flag += week.Flag / kPlayers;
        mean.Treasure += week.Treasure / kPlayers;

        const Week fewVisits = Play(seed, 2 / 3.0);
        EXPECT_LE(fewVisits.Flag, 7) << "half the visits, seed " << seed;
        EXPECT_GE(fewVisits.Finds, 5u) << "half the visits, seed " << seed;
        half.Flag += fewVisits.Flag / kPlayers;
    }
    std::printf("%s: flag on day %.1f, treasure on day %.1f; with half the visits, flag on day %.1f\n", GetParam().Name,
                mean.Flag, mean.Treasure, half.Flag);
    EXPECT_GT(mean.Treasure, 3) << "nothing is left for the week";
}
INSTANTIATE_TEST_SUITE_P(Islands, IslandPacing,
                         testing::Values(Island{"cloud", "nest_cloud_1", 0}, Island{"reef", "clam_reef_1", 11}),
                         [](const auto& island) { return std::string(island.param.Name); });
