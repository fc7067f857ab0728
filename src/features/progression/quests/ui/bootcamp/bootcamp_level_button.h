#pragma once

#include <string>

#include "ui/view_models/view_model_behaviour.h"

namespace game {

// Active: selected. Completed: all quests of the level have been paid.
enum class BootcampButtonState { Available, Locked, Active, ActiveCompleted, Completed };

// Selects the bootcamp's quests of one player level.
class BootcampLevelButton final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsSelected{this};
    engine::Property<bool> IsLocked{this};
    engine::Property<bool> IsAvailable{this};
    engine::Property<bool> IsFinished{this};
    engine::Property<bool> HasReward{this};
    engine::Property<std::string> Text{this};
    engine::Event<> Chosen;

    int Level() const { return _level; }
    BootcampButtonState State() const { return _state; }
    void SetState(BootcampButtonState state);
    void OnClick() { Chosen(); }

    BOUND(IsSelected, IsLocked, IsAvailable, IsFinished, HasReward, Text, OnClick)
    RECORD_FROM(ViewModelBehaviour, BootcampLevelButton, _level)

private:
    int _level = 0;
    BootcampButtonState _state = BootcampButtonState::Locked;
};

}  // namespace game
