#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "save/entities/entity_dirty_collection.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/requests/view_destroy_methods.h"
#include "simulation/requests/view_spawn_methods.h"

namespace game {

class IEntityBuilder {
public:
    // The entity may also be placed in a locked area.
    virtual IEntityBuilder& WithForcedMapPlacement() = 0;
    virtual IEntityBuilder& WithoutAvailability() = 0;
    virtual IEntityBuilder& WithView(std::optional<ViewSpawnMethod> method) = 0;
    virtual IEntityBuilder& OverrideDirtyState(EntityDirtyState state) = 0;
    // With an empty name, nothing is sent to analytics.
    virtual IEntityBuilder& WithAnalytics(std::string_view actionName) = 0;
    // The action is called last, when the entity is on the board.
    virtual IEntityBuilder& WithProcess(std::function<void(const EntityPtr&)> action) = 0;
    // Throws a MapException when the origin of another entity is on this cell.
    virtual EntityPtr Build() = 0;

protected:
    ~IEntityBuilder() = default;
};

class IEntityDestroyer {
public:
    virtual IEntityDestroyer& WithView(std::optional<ViewDestroyMethod> method) = 0;
    virtual IEntityDestroyer& WithAnalytics(std::string_view actionName) = 0;
    virtual void Destroy() = 0;

protected:
    ~IEntityDestroyer() = default;
};

// The usual way to create and destroy entities on the board. It updates the game state, the save, the map, the workers
// and the views, and sends analytics.
//
//     EntityPtr entity = processor.Create(id, x, y).WithView(AppearSpawnMethod{}).WithAnalytics("merge").Build();
//     processor.Destroy(entity).WithView(InstantDestroyMethod{}).Destroy();
//
// There is only one builder and one destroyer, so finish each chain of calls at once.
class IEntityProcessor {
public:
    virtual ~IEntityProcessor() = default;

    [[nodiscard]] virtual IEntityBuilder& Create(std::string_view id, int x, int y) = 0;
    [[nodiscard]] virtual IEntityDestroyer& Destroy(EntityPtr entity) = 0;
    virtual void UpdateComponents(GameEntity& entity) = 0;
};

}  // namespace game
