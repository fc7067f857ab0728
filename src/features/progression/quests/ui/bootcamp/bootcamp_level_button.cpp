/*
 * Turns a button's state into the flags its view binds to: after SetState exactly one of
 * IsSelected, IsLocked, IsAvailable and IsFinished is true.
 */
#include "features/progression/quests/ui/bootcamp/bootcamp_level_button.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::BootcampLevelButton)

namespace game {

using namespace engine;

void BootcampLevelButton::SetState(BootcampButtonState state) {
    using enum BootcampButtonState;
    _state = state;
    Text = std::to_string(_level);
    IsSelected = state == Active || state == ActiveCompleted;
    IsLocked = state == Locked;
    IsAvailable = state == Available;
    IsFinished = state == Completed;
}

}  // namespace game
