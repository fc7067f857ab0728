#pragma once

#include "engine/scene/component.h"

namespace game {

class GameEntityView;

// Made for one use: shows a product source ripening at once, releases its look, and destroys itself.
class ProductSourceBoosterEffect final : public engine::Component {
public:
    float UpdateTime = 0;
    float DestructDelay = 0;
    RECORD_FROM(engine::Component, ProductSourceBoosterEffect, UpdateTime, DestructDelay)

    void Apply(GameEntityView* view);
};

}  // namespace game
