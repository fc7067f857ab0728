#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace game {

class GameState;

// How many items would merge if the dragged one were dropped now.
class MergeCounterViewModel : public ViewModelBehaviour, public engine::ILateUpdated {
public:
    engine::Property<int> Count{this};
    engine::Property<bool> MergeX5State{this};  // there are enough items for two results

    void Construct(GameState& state) { _state = &state; }

    BOUND(Count, MergeX5State)
    RECORD_FROM(ViewModelBehaviour, MergeCounterViewModel)

private:
    void OnLateUpdate() override;

    GameState* _state = nullptr;
};

}  // namespace game
