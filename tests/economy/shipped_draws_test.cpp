/*
 * Draws the rewards of the chests and sources in the chains of the main map and checks that each
 * drawn ID has a config. The entity IDs come from the chains, the reward units from the chest or
 * source config with the same ID, and the processor turns the units into rewards for a freshly
 * created entity. The whole round runs at two player levels.
 */
#include "board/chains/entity_chain_service.h"
#include "economy/economy_fixture.h"
#include "economy/rewards/reward_processor.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/reward_configs.h"
#include "simulation/entities/i_entity_creator.h"

using namespace engine;
using namespace game;

// Everything on the home island must give real things: every placeholder must have a result. An error in the log fails
// the test, too.
TEST_F(EconomyTest, EveryShippedDrawComesToSomething) {
    const IConfigManager& configs = Get<IConfigManager>();
    auto& rewards = Get<RewardProcessor>();
    // Two houses count as explored before the first draw, so that rewards which depend on explored
    // houses have something to choose from.
    for (const char* house : {"BakeryChain", "DairyChain"})
        Get<EntityChainService>().AddExploredEntity(
            Get<EntityChainService>().GetChain(house)->Config->Entities.front());
    int draws = 0;
    for (int level : {8, 25}) {
        Progress().Level = level;
        for (const EntityChainConfig* chain : configs.Get<EntityChainConfig>()) {
            if (chain->MapID != "Main") continue;
            for (const std::string& id : chain->Entities) {
                std::vector<const RewardUnitConfig*> units;
                // An ID is looked up as a chest first and as a source only if there is no such
                // chest. An entity that is neither leaves the units empty and is skipped below.
                if (const auto* chest = configs.Get<BaseCollectionConfig>(id)) {
                    for (const std::string& unit : chest->RewardsConfigs)
                        units.push_back(configs.Get<RewardUnitConfig>(unit));
                } else if (const auto* source = configs.Get<ResourceSourceConfig>(id)) {
                    // A source keeps its rewards one step deeper, in a config for each of its
                    // levels; the units of all these levels go into one draw.
                    for (const std::string& use : source->LevelConfigs) {
                        for (const std::string& unit : configs.Get<SourceLevelConfig>(use)->Rewards)
                            units.push_back(configs.Get<RewardUnitConfig>(unit));
                    }
                }
                if (units.empty()) continue;
                const EntityPtr entity = Get<IEntityCreator>().Create(id, 7, 7);
                const RewardEntries drawn = rewards.CalculateRewards(units, entity.get());
                EXPECT_FALSE(drawn.empty()) << id;
                for (const RewardEntry& reward : drawn)
                    EXPECT_TRUE(configs.Get(reward.ResourceID))
                        << id << " gives " << reward.ResourceID << " at " << level;
                ++draws;
            }
        }
    }
    // Guards against a loop that finds nothing to check and so passes. An entity counts once for
    // each player level.
    EXPECT_GT(draws, 30);
}
