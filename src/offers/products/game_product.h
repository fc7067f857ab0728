#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

// Something that is taken outside the game's currencies. There is no billing: whoever shows a product calls AddReward
// at the tap, while CanAdd holds. A payment would go in between, here and nowhere else.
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
