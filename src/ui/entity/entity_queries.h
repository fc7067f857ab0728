#pragma once

#include <string>
#include <string_view>

#include "engine/tasks/task.h"
#include "framework/utils/time_info.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/entities/entity_ptr.h"

// What bubbles and popups ask about an entity.

namespace game {

class GameState;
struct EntityUIServices;

bool IsOnBoard(const GameState& state, const GameEntity& entity);
// The id of the first reward that waits to be dropped; empty when there is none.
std::string FirstWaitingReward(const GameEntity& entity);

// ---- its countdown
TimeInfo TimeOf(const GameEntity& entity);
bool IsFreeToComplete(const EntityUIServices& services, const GameEntity& entity);
CurrencyEventData InstantCompleteAnalytics(const GameEntity& entity);
engine::Task<> CompleteForFree(EntityUIServices& services, EntityPtr entity);

// ---- super workers
bool HasSuperWorkerOnIt(const GameState& state, const GameEntity& entity);
// The first that the player can reach, or null.
const GameEntity* FindSuperWorker(const GameState& state);
// No worker is on it or free, and a super worker is idle.
bool CanUseSuperWorker(GameState& state, const GameEntity& entity);

}  // namespace game
