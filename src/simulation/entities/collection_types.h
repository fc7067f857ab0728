#pragma once

#include "save/config/entity_type.h"

namespace game {

// Chests of all kinds: things that contain rewards and can be opened.
constexpr bool IsCollection(EntityType type) {
    using enum EntityType;
    return type == Collection || type == FixedCollection || type == AnimalsCollection || type == ChoiceCollection ||
           type == SelectionCollection || type == TwistedHealingItemCollection;
}

// The player chooses nothing here: the window only shows what the chest may contain.
constexpr bool IsPlainChest(EntityType type) {
    using enum EntityType;
    return type == Collection || type == FixedCollection || type == TwistedHealingItemCollection;
}

}  // namespace game
