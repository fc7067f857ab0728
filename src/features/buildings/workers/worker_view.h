#pragma once

#include "engine/scene/component.h"

namespace game {

class GameEntityView;

// The figure of a worker at an entity: the root of the template "WorkerView".
class WorkerView : public engine::Component {
public:
    engine::Ref<GameEntityView> EntityView;

    // Appears after so many seconds.
    virtual void OnSpawn(float delay) = 0;
    // Leaves, and then destroys its object.
    virtual void Remove() = 0;
    virtual void SetFront(bool isFront) = 0;
};

}  // namespace game
