#pragma once

#include <span>
#include <string>

#include "engine/binding/property.h"
#include "engine/motion/tween.h"

namespace game {

class IWallet;

// How much of an area's price in several things the player has. None counts beyond its own amount.
struct AreaPrice {
    int Current = 0;
    int Target = 0;
    static AreaPrice Of(std::span<const std::string> ids, std::span<const int> amounts, const IWallet& wallet);
};

// A bubble's counter runs from nothing up to its target.
engine::Tween FillCounter(engine::Property<float>& progress, engine::Property<int>& current, int target, float seconds);

}  // namespace game
