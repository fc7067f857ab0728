#pragma once

#include <memory>

#include "engine/scene/component.h"
#include "engine/tasks/task.h"

namespace game {

struct RewardObject;

// The picture of a reward object that lies on the map.
class RewardObjectViewBase : public engine::Component {
public:
    RECORD_FROM(engine::Component, RewardObjectViewBase)

    std::shared_ptr<RewardObject> Object;

    virtual engine::Task<> Init(std::shared_ptr<RewardObject> object) = 0;
    // Plays its leaving, and then destroys its object.
    virtual void DestroyView() = 0;
};

}  // namespace game
