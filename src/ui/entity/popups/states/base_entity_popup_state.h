#pragma once

#include <functional>

#include "engine/scene/object.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/entity/bubble_data.h"

namespace game {

class GameEntityView;

// Implemented by the view UI of a stub, to say where its panels stand.
class IAssignWorkerPlacement {
public:
    virtual const BubbleData& OnTapAssignWorker() const = 0;

protected:
    ~IAssignWorkerPlacement() = default;
};

// One of the panels that a popup can show. The popup creates it with the container, enters it when it is shown, and
// leaves it when it hides.
class BaseEntityPopupState : public engine::Tracked {
public:
    // The callback runs when the panel's action has succeeded, unless the state has been left by then.
    void Enter(GameEntityView& view, std::function<void()> interactCallback);
    void Exit();

protected:
    // Returns the panel's object, or null when there is no panel.
    virtual engine::Object* ShowPanel(const EntityPtr& entity, engine::Object& parent,
                                      const IAssignWorkerPlacement* placement) = 0;
    virtual void OnExit() {}
    // The placement for a panel, which is one unit higher.
    static BubbleData Raised(BubbleData placement);
    // Calls back when the action returns true.
    void InteractAfter(std::function<engine::Task<bool>()> action) { RunAndInteract(std::move(action)).Forget(); }

private:
    engine::Task<> RunAndInteract(std::function<engine::Task<bool>()> action);

    engine::Ref<engine::Object> _panel;
    std::function<void()> _interactCallback;
};

}  // namespace game
