/*
 * Fills two lists of the game state: the reward objects themselves and the requests to spawn them.
 * Objects from the level's save come first and appear where they stood, then those waiting in the
 * map level data, which appear at the screen's centre.
 */
#include "startup/init_services/economy/rewards_initializer.h"

#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/rewards/reward_object.h"

using namespace engine;

namespace game {
namespace {

// Both lists share the one object, and its saved index is kept.
void Restore(GameState& state, const PersistentRewardObjectData& saved, RewardObjectSpawnMethod method) {
    auto object = std::make_shared<RewardObject>();
    object->Index = saved.Index;
    object->Rewards = saved.Rewards;
    object->StoredPosition = {saved.X, saved.Y};
    object->ViewType = saved.ViewType;
    state.RewardObjects.push_back(object);
    state.RewardsToSpawn.push_back({.Object = object, .Method = method, .IsInitial = true});
}

}  // namespace

Task<> RewardsInitializer::Init() {
    if (const PersistentGameStateData* level = _savedLevels.LevelData()) {
        for (const PersistentRewardObjectData& saved : level->RewardObjects) {
            Restore(_state, saved, SpawnAtPositionMethod{{saved.X, saved.Y}});
        }
    }
    auto& pending = _mapLevel.Data->RewardObjectsToCreate;
    for (const PersistentRewardObjectData& sent : pending) Restore(_state, sent, ScreenCenterSpawnMethod{});
    // Emptied once they are in the game state, or the next Init would create them again.
    pending.clear();
    co_return;
}

}  // namespace game
