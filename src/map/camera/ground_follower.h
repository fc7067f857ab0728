#pragma once

#include <vector>

#include "engine/scene/object.h"

namespace game {

// Stands its object on the first collider below it, every frame. No island has ground of that kind.
class GroundFollower final : public engine::Component, public engine::IUpdated {
public:
    float upcastDistance = 1;  // the search begins so far above the object
    float castRange = 10;
    std::vector<engine::Layer> groundLayer;

    RECORD_FROM(engine::Component, GroundFollower, upcastDistance, castRange, groundLayer)

private:
    void OnUpdate() override;
};

}  // namespace game
