#pragma once

#include <optional>

#include "save/entities/entity_dirty_collection.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/requests/view_destroy_methods.h"
#include "simulation/requests/view_spawn_methods.h"

// Entities are added to GameState::Entities and removed from it only here, so that the list, the mark for saving, the
// workers and the queued view always fit together. The caller takes care of the cells. In normal play use
// IEntityProcessor, which does that too.
namespace game {

class GameState;

// Without a method, no view is created. An entity that was loaded from the save needs no mark for saving.
void EnterBoard(GameState& state, const EntityPtr& entity, std::optional<ViewSpawnMethod> view,
                std::optional<EntityDirtyState> mark = EntityDirtyState::Add);
// Ends the entity's timers, and frees its workers. Without a method, the caller must remove the view.
void LeaveBoard(GameState& state, const EntityPtr& entity, std::optional<ViewDestroyMethod> view);

// Ends the entity's timers, and frees its workers.
void DismissWorkersOf(GameState& state, const EntityPtr& entity);

// Removes the view, or prevents it from being created if it is still queued. The entity stays.
void WithdrawView(GameState& state, const EntityPtr& entity, std::optional<ViewDestroyMethod> method);

}  // namespace game
