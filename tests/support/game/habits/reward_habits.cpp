#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

HABIT(Claim, "gift") {
    const auto& rewards = player.Run.Get<GameState>().RewardObjects;
    if (rewards.empty() || player.FreeCells() == 0) return false;
    player.Hands.Tap(player.Hands.Reach(Vector3(rewards.back()->Position())));
    return true;
}

HABIT(Open, "chest") {
    if (player.FreeCells() < CasualPlayer::kCrowded) return false;
    for (const EntityPtr& entity : player.Usable()) {
        if (entity->Type == EntityType::Collection || entity->Type == EntityType::FixedCollection ||
            entity->Type == EntityType::TwistedHealingItemCollection)
            return player.Tap(*entity), true;
    }
    return false;
}
