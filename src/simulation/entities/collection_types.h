#pragma once

#include "save/config/entity_type.h"

namespace game {

// Chests of every kind: what holds rewards and is opened.
constexpr bool IsCollection(EntityType type) {
    using enum EntityType;
    return type == Collection || type == FixedCollection || type == AnimalsCollection || type == ChoiceCollection ||
           type == SelectionCollection || type == TwistedHealingItemCollection;
}

// Nothing is chosen: its window only tells what it may hold.
constexpr bool IsPlainChest(EntityType type) {
    using enum EntityType;
    return type == Collection || type == FixedCollection || type == TwistedHealingItemCollection;
}

}  // namespace game
