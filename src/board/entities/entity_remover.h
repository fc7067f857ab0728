#pragma once

#include <optional>
#include <string_view>

#include "simulation/entities/entity_ptr.h"
#include "simulation/requests/view_destroy_methods.h"

namespace game {

class IEntityProcessor;

// Calls the steps of IEntityProcessor's destruction in one function.
class EntityRemover {
public:
    explicit EntityRemover(IEntityProcessor& entities) : _entities(entities) {}

    // With an empty action, nothing is sent to analytics.
    void Destroy(EntityPtr entity, std::optional<ViewDestroyMethod> method, std::string_view analyticsAction);

private:
    IEntityProcessor& _entities;
};

}  // namespace game
