#pragma once

#include <string>
#include <string_view>

#include "engine/tasks/task.h"
#include "framework/utils/time_info.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"

// What bubbles and popups ask about an entity.

namespace game {

class GameState;
struct EntityUIServices;

// The id of the first reward that hasn't been dropped yet; empty when there is none.
std::string FirstWaitingReward(const GameEntity& entity);

// ---- its countdown
TimeInfo TimeOf(const GameEntity& entity);
bool IsFreeToComplete(const EntityUIServices& services, const GameEntity& entity);
CurrencyEventData InstantCompleteAnalytics(const GameEntity& entity);
engine::Task<> CompleteForFree(EntityUIServices& services, EntityPtr entity);

// ---- super workers
bool HasSuperWorkerOnIt(const GameState& state, const GameEntity& entity);
// The first super worker that the player can reach, or null.
const GameEntity* FindSuperWorker(const GameState& state);
// Whether no worker is busy there or free, but a super worker is idle.
bool CanUseSuperWorker(GameState& state, const GameEntity& entity);

// Which bubbles fit a source that works, and then rests until it can be used again. State is the enumeration of its
// view.
template <class State>
State StateOfSource(GameState& state, const GameEntity& source, bool isResting) {
    const auto& timer = source.Get<IUpdatableEntity>();
    if (!isResting) return timer.IsActive ? State::InProgress : timer.IsFinished ? State::Ready : State::Idle;
    if (timer.IsActive)
        return HasSuperWorkerOnIt(state, source) ? State::SuperWorkerInProgress : State::TimeoutInProgress;
    return CanUseSuperWorker(state, source) ? State::CanUseSuperWorker : State::BeforeTimeout;
}

}  // namespace game
