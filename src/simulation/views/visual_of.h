#pragma once

#include "simulation/entities/game_entity.h"
#include "simulation/requests/view_calls.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {

// Null when the entity has no view, or its visual has another class.
template <class T = EntityViewVisual>
T* VisualOf(const GameEntity& entity) {
    return entity.View ? dynamic_cast<T*>(entity.View->Visual.Get()) : nullptr;
}

}  // namespace game
