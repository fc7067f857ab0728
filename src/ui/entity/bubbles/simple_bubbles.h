/*
 * Defines a small family of view models in which the tap is handled once, in a common base, and
 * the derived classes add only properties. A tap enters through BubbleClick and leaves through the
 * BubbleClicked event.
 */
#pragma once

#include <string>

#include "ui/switchers/text_color_state.h"
#include "ui/view_models/view_model_behaviour.h"

// Bubbles that only show what their owner has set, and pass a tap on.

namespace game {

// Derived classes inherit the tap and don't list BubbleClick again among their own bound members.
class CommonBubbleInfoViewModel : public ViewModelBehaviour {
public:
    engine::Event<> BubbleClicked;

    void BubbleClick() { BubbleClicked(); }

    BOUND(BubbleClick)
    RECORD_FROM(ViewModelBehaviour, CommonBubbleInfoViewModel)
};

class CharacterBubblePreOrderViewModel : public CommonBubbleInfoViewModel {
public:
    engine::Property<std::string> ResourceIcon{this};
    // Written by the owner; no ingredients are counted here.
    engine::Property<bool> ShowMarker{this};  // the player has all ingredients

    BOUND(ResourceIcon, ShowMarker)
    RECORD_FROM(CommonBubbleInfoViewModel, CharacterBubblePreOrderViewModel)
};

class CharacterBubbleInProgressViewModel : public CommonBubbleInfoViewModel {
public:
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<bool> BoostedProduction{this};

    BOUND(ResourceIcon, BoostedProduction)
    RECORD_FROM(CommonBubbleInfoViewModel, CharacterBubbleInProgressViewModel)
};

// Adds nothing to its base, but is a type of its own and so can be registered and found
// separately.
class CharacterBubbleReadyViewModel : public CharacterBubbleInProgressViewModel {
    RECORD_FROM(CharacterBubbleInProgressViewModel, CharacterBubbleReadyViewModel)
};

class HealBubbleInfoViewModel : public CommonBubbleInfoViewModel {
public:
    engine::Property<std::string> HealItemIcon{this};
    engine::Property<int> HealItemsCount{this};
    engine::Property<int> HealItemsToHeal{this};
    // Not derived from the two counts above: the owner must update it whenever either of them
    // changes.
    engine::Property<TextColorState> TextColor{this};

    BOUND(HealItemIcon, HealItemsCount, HealItemsToHeal, TextColor)
    RECORD_FROM(CommonBubbleInfoViewModel, HealBubbleInfoViewModel)
};

// Has no properties and, unlike the others, no tap, since it doesn't derive from the common base.
class StubBubbleReadyToActivateViewModel : public ViewModelBehaviour {
    RECORD_FROM(ViewModelBehaviour, StubBubbleReadyToActivateViewModel)
};

}  // namespace game
