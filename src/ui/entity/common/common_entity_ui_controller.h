#pragma once

#include "engine/tasks/task.h"

namespace engine {
class Object;
}

namespace game {

class GameEntityView;

// An overlay that exists only once, and moves from entity to entity.
class CommonEntityUIController {
public:
    virtual ~CommonEntityUIController() = default;

    virtual engine::Task<> Show(GameEntityView* view) = 0;
    // Whether it is shown over this view.
    virtual bool Has(const GameEntityView* view) const = 0;
    virtual engine::Task<> Hide(GameEntityView* view) = 0;

protected:
    // Puts it at the top of the entity's picture.
    static void UpdateViewPosition(const GameEntityView& view, engine::Object& overlay);
};

}  // namespace game
