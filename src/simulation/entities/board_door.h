#pragma once

#include <optional>

#include "save/entities/entity_dirty_collection.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/requests/view_destroy_methods.h"
#include "simulation/requests/view_spawn_methods.h"

// The only way into GameState::Entities and out of it: the list, the mark for the save, the workers and the queued view
// change together. The cells are the caller's business. During play prefer IEntityProcessor, which minds them too.
namespace game {

class GameState;

// Without a method no view comes. One that is loaded from the save needs no mark.
void EnterBoard(GameState& state, const EntityPtr& entity, std::optional<ViewSpawnMethod> view,
                std::optional<EntityDirtyState> mark = EntityDirtyState::Add);
// Its timers end and its workers are free again. Without a method a view that exists is left to the caller.
void LeaveBoard(GameState& state, const EntityPtr& entity, std::optional<ViewDestroyMethod> view);

// Its timers end and its workers are free again.
void DismissWorkersOf(GameState& state, const EntityPtr& entity);

// Sends the view away, or sees to it that one still to come never comes. The entity stays.
void WithdrawView(GameState& state, const EntityPtr& entity, std::optional<ViewDestroyMethod> method);

}  // namespace game
