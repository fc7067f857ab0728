#pragma once

#include <memory>

#include "engine/scene/component.h"

namespace game {

class SplineObjectHandler;

// Something that flies.
class SplineObject : public engine::Component {
public:
    std::weak_ptr<SplineObjectHandler> Handler;

    // These are called when it starts, and when it has arrived.
    virtual void OnActivation() {}
    virtual void OnRelease() {}

    RECORD_FROM(engine::Component, SplineObject)
};

}  // namespace game
