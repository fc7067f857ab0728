#pragma once

#include "engine/scene/component.h"

namespace game {

class GameEntityView;

// Created for each use: shows how a product source ripens at once, lets it show its real look again, and destroys
// itself.
class ProductSourceBoosterEffect final : public engine::Component {
public:
    float UpdateTime = 0;
    float DestructDelay = 0;
    RECORD_FROM(engine::Component, ProductSourceBoosterEffect, UpdateTime, DestructDelay)

    void Apply(GameEntityView* view);
};

}  // namespace game
