#pragma once

#include "engine/binding/bound.h"
#include "engine/scene/component.h"

namespace engine {

// Fades and locks its object and everything below it. Groups within groups add up.
class CanvasGroup : public Component {
public:
    float Alpha = 1;
    // False: buttons and other controls do nothing.
    bool Interactable = true;
    // False: pointers go through.
    bool BlocksRaycasts = true;
    bool IgnoreParentGroups = false;
    RECORD_FROM(Component, CanvasGroup, Alpha, Interactable, BlocksRaycasts, IgnoreParentGroups)
    BOUND(Alpha, Interactable, BlocksRaycasts)
};

}  // namespace engine
