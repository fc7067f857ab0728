#pragma once

#include "engine/binding/bound.h"
#include "engine/scene/component.h"

namespace engine {

// Fades its object and everything below it, or locks them. The effects of nested groups add up.
class CanvasGroup : public Component {
public:
    float Alpha = 1;
    // If false, buttons and other controls do nothing.
    bool Interactable = true;
    // If false, pointers go through to what lies behind.
    bool BlocksRaycasts = true;
    bool IgnoreParentGroups = false;
    RECORD_FROM(Component, CanvasGroup, Alpha, Interactable, BlocksRaycasts, IgnoreParentGroups)
    BOUND(Alpha, Interactable, BlocksRaycasts)
};

}  // namespace engine
