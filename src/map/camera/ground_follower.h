#pragma once

#include <vector>

#include "engine/scene/object.h"

namespace game {

// Keeps its object on the first collider below it. No island has such colliders at present.
class GroundFollower final : public engine::Component, public engine::IUpdated {
public:
    float upcastDistance = 1;  // how far above the object the search begins
    float castRange = 10;
    std::vector<engine::Layer> groundLayer;

    RECORD_FROM(engine::Component, GroundFollower, upcastDistance, castRange, groundLayer)

private:
    void OnUpdate() override;
};

}  // namespace game
