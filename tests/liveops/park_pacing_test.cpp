#include <algorithm>
#include <utility>

#include "board/chains/entity_chain_service.h"
#include "engine/random/random.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "save/config/config_manager.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/map_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/game_state.h"
#include "support/pacing_fixture.h"

using namespace engine;
using namespace game;

namespace {

// Simulates a player at level 14 in the first week of the Snarl Garden. Its first sunflower blooms once in each of
// three visits a day. The event, its draws and its prices are the real ones. Only the board is simplified: the items
// are in a bag.
class ParkPacing : public PacingTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        Get<MapLevelDataProvider>().Data->Level = 14;
        Get<GameState>().IsDirty = true;
        Game.Frames(1);
        Game.Clock.Move(TimeSpan::FromDays(5));
        Game.Restart();
        _event = Get<ParkHealingLiveOpsService>().GetActiveProcessor();
        ASSERT_TRUE(_event);
    }

    // The player's suns after each day.
    std::vector<int> Play(int seed, int visitsADay) {
        Random::Shared().Seed(seed);
        Bag.clear();
        _level = 0;
        _event->ClearData();
        _event->OnActivated();
        std::vector<int> suns;
        for (int day = 1; day <= 7; ++day) {
            for (int visit = 0; visit < visitsADay; ++visit) {
                for (const std::string& use : Find<TwistedGeneratorVariantConfig>("park_source_dew").LevelConfigs)
                    Draw(Find<SourceLevelConfig>(use).Rewards);
                while (ClaimReward() || Merge()) continue;
            }
            suns.push_back(Bag["sunlight_5"]);
        }
        return suns;
    }

    int SunsFor(int area) {
        for (const auto* config : Get<IConfigManager>().Get<TwistedLevelAreaConfig>()) {
            if (config->Index == area) return config->HealingItemsToHeal;
        }
        return 99;
    }

private:
    void Receive(const RewardEntry& item) override {
        if (item.ResourceID.starts_with("sunbox")) {
            for (int i = 0; i < item.Amount; ++i)
                Draw(Find<HealingItemCollectionConfig>(item.ResourceID).RewardsConfigs);
            return;
        }
        const auto& scores = Find<HealingItemRewardConfig>("park_scores");
        auto light = std::ranges::find(scores.ItemIds, item.ResourceID);
        if (light == scores.ItemIds.end()) return;
        Bag[item.ResourceID] += item.Amount;
        _event->AddProgress(item.Amount * scores.ItemScores.at(light - scores.ItemIds.begin()));
    }
    bool ClaimReward() {
        auto reward = _event->TryClaimReward(_level);
        if (!reward) return false;
        ++_level;
        Receive(*reward);
        return true;
    }
    // Merges three at a time, since the items come one by one.
    bool Merge() {
        const std::vector<std::string>& chain = Find<EntityChainConfig>("SunlightChain").Entities;
        for (size_t step = 0; step + 1 < chain.size(); ++step) {
            if (Bag[chain[step]] < 3) continue;
            Bag[chain[step]] -= 3;
            Receive({chain[step + 1], 1});
            return true;
        }
        return false;
    }

    ParkHealingLiveOpsProcessor* _event = nullptr;
    int _level = 0;
};

}  // namespace

// The garden lasts for three of its weeks, but the first one must show what it is about.
TEST_F(ParkPacing, TheFirstWeekHealsTwoAreasAndOneForWhoeverComesOnceADay) {
    const int gate = SunsFor(1001), swings = SunsFor(1002);
    for (int seed = 1; seed <= 5; ++seed) {
        const std::vector<int> suns = Play(seed, 3);
        EXPECT_GE(suns[2], gate) << seed;
        EXPECT_GE(suns.back(), gate + swings) << seed;
        EXPECT_LT(suns.back(), gate + swings + SunsFor(1003)) << seed;
        EXPECT_GE(Play(seed, 1).back(), gate) << seed;
    }
}
