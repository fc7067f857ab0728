#pragma once

#include <optional>
#include <string_view>

#include "simulation/entities/entity_ptr.h"
#include "simulation/requests/view_destroy_methods.h"

namespace game {

class GameState;
class IEntityProcessor;

// Destroys an entity so that a view which was still to come never comes.
class EntityRemover {
public:
    EntityRemover(IEntityProcessor& entities, GameState& state) : _entities(entities), _state(state) {}

    // An empty action reports nothing.
    void Destroy(EntityPtr entity, std::optional<ViewDestroyMethod> method, std::string_view analyticsAction);

private:
    IEntityProcessor& _entities;
    GameState& _state;
};

}  // namespace game
