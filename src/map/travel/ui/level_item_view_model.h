/*
 * Holds what one card shows and reports clicks on it. The travel window fills the fields, sets one
 * state and listens to ButtonClicked.
 */
#pragma once

#include <string>

#include "engine/events/event.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// One map level in the travel window.
class LevelItemViewModel final : public ViewModelBehaviour {
public:
    // Not bound to the view; the travel window reads it on a click to know the destination.
    std::string LevelId;
    engine::Property<std::string> Title{this};
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> InactiveIcon{this};
    engine::Property<int> RequiredLevel{this};
    // Exactly one of these four is true.
    engine::Property<bool> IsStateCurrent{this};
    engine::Property<bool> IsStateLocked{this};
    engine::Property<bool> IsStateAvailable{this};
    engine::Property<bool> IsStateFake{this};
    // Set from the map's indication, and just for available cards.
    engine::Property<bool> IsUnexplored{this};

    engine::Event<LevelItemViewModel&> ButtonClicked;
    // Raised in any state; the listener decides whether the click counts.
    void ButtonClick() { ButtonClicked(*this); }

    BOUND(Title, Icon, InactiveIcon, RequiredLevel, IsStateCurrent, IsStateLocked, IsStateAvailable, IsStateFake,
          IsUnexplored, ButtonClick)
    RECORD_FROM(ViewModelBehaviour, LevelItemViewModel)
};

}  // namespace game
