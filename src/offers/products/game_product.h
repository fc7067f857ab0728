#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

// Something that is taken outside the game's currencies. There is no billing: whoever shows a product checks CanAdd and
// calls AddReward at the tap. A payment would have its only place between these two.
class GameProduct {
public:
    explicit GameProduct(std::string id) : Id(std::move(id)) {}
    virtual ~GameProduct() = default;

    const std::string Id;

    virtual bool CanAdd() const = 0;
    // The product must outlive the task.
    virtual engine::Task<> AddReward() = 0;
};

}  // namespace game
