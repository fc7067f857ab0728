/*
 * Describes the board to tests as JSON: its areas, its entities one by one and counted by id, and
 * the reward objects lying on it. All of it is read from the run's GameState.
 */
#include "map/areas/area.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

STATE_KEY("areas", Lasting) {
    Json::List areas;
    for (const auto& area : run.Get<GameState>().Areas) {
        areas.push_back(
            Json::Object{{"index", area->Index}, {"revealed", area->IsRevealed()}, {"unlocked", area->IsUnlocked()}});
    }
    return areas;
}

// A list rather than an object, because several entities can share an id. It keeps the order of
// GameState.
STATE_KEY("entities", Lasting) {
    Json::List entities;
    for (const EntityPtr& entity : run.Get<GameState>().Entities) {
        entities.push_back(Json::Object{{"id", entity->Id()},
                                        {"x", entity->X()},
                                        {"y", entity->Y()},
                                        {"index", entity->Index},
                                        {"active", entity->IsActive}});
    }
    return entities;
}

// Counts inactive entities too. An id that no entity has is absent, not zero.
STATE_KEY("count", Passing) {
    Json counts = Json::Object();
    for (const EntityPtr& entity : run.Get<GameState>().Entities) AddCount(counts, entity->Id());
    return counts;
}

STATE_KEY("rewardObjects", Lasting) {
    Json::List objects;
    for (const auto& object : run.Get<GameState>().RewardObjects) {
        Json rewards = Json::Object();
        // Amounts of the same resource within one object add up: entries of 5 and 3 are reported
        // as 8.
        for (const RewardEntry& reward : object->Rewards) AddCount(rewards, reward.ResourceID, reward.Amount);
        objects.push_back(Json::Object{{"x", object->Position().X}, {"y", object->Position().Y}, {"rewards", rewards}});
    }
    return objects;
}
