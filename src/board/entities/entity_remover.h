#pragma once

#include <optional>
#include <string_view>

#include "simulation/entities/entity_ptr.h"
#include "simulation/requests/view_destroy_methods.h"

namespace game {

class IEntityProcessor;

// IEntityProcessor's destruction in one call.
class EntityRemover {
public:
    explicit EntityRemover(IEntityProcessor& entities) : _entities(entities) {}

    // An empty action reports nothing.
    void Destroy(EntityPtr entity, std::optional<ViewDestroyMethod> method, std::string_view analyticsAction);

private:
    IEntityProcessor& _entities;
};

}  // namespace game
