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
    // Also into locked areas.
    virtual IEntityBuilder& WithForcedMapPlacement() = 0;
    virtual IEntityBuilder& WithoutAvailability() = 0;
    virtual IEntityBuilder& WithView(std::optional<ViewSpawnMethod> method) = 0;
    virtual IEntityBuilder& OverrideDirtyState(EntityDirtyState state) = 0;
    // An empty name reports nothing.
    virtual IEntityBuilder& WithAnalytics(std::string_view actionName) = 0;
    // Called last, with the entity on the board.
    virtual IEntityBuilder& WithProcess(std::function<void(const EntityPtr&)> action) = 0;
    // Throws MapException when another entity has its origin on the cell.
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

// The one road onto the board and off it: game state, save, map, workers, views and analytics all learn of it.
//
//     EntityPtr entity = processor.Create(id, x, y).WithView(AppearSpawnMethod{}).WithAnalytics("merge").Build();
//     processor.Destroy(entity).WithView(InstantDestroyMethod{}).Destroy();
//
// There is one builder and one destroyer: finish each chain at once.
class IEntityProcessor {
public:
    virtual ~IEntityProcessor() = default;

    [[nodiscard]] virtual IEntityBuilder& Create(std::string_view id, int x, int y) = 0;
    [[nodiscard]] virtual IEntityDestroyer& Destroy(EntityPtr entity) = 0;
    virtual void UpdateComponents(GameEntity& entity) = 0;
};

}  // namespace game
