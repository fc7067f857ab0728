#pragma once

#include <functional>

#include "engine/scene/object.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/entity/bubble_data.h"

namespace game {

class GameEntityView;

// The view UI of a stub says where its panels stand.
class IAssignWorkerPlacement {
public:
    virtual const BubbleData& OnTapAssignWorker() const = 0;

protected:
    ~IAssignWorkerPlacement() = default;
};

// One of several panels that a popup chooses among. The popup builds it with the container, enters it when it is shown
// and leaves it when it hides.
class BaseEntityPopupState : public engine::Tracked {
public:
    // The callback comes when the panel's action has succeeded, unless the state has been left by then.
    void Enter(GameEntityView& view, std::function<void()> interactCallback);
    void Exit();

protected:
    // Gives the panel's object, or null when it shows none.
    virtual engine::Object* ShowPanel(const EntityPtr& entity, engine::Object& parent,
                                      const IAssignWorkerPlacement* placement) = 0;
    virtual void OnExit() {}
    // A panel stands a unit above its placement.
    static BubbleData Raised(BubbleData placement);
    // Calls back after an action that answers true.
    void InteractAfter(std::function<engine::Task<bool>()> action) { RunAndInteract(std::move(action)).Forget(); }

private:
    engine::Task<> RunAndInteract(std::function<engine::Task<bool>()> action);

    engine::Ref<engine::Object> _panel;
    std::function<void()> _interactCallback;
};

}  // namespace game
