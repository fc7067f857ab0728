#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace game {

// Celebrates a merge of five, and disappears by itself.
class MergeFiveBonusBubbleViewModel : public ViewModelBehaviour {
public:
    void Hide();

private:
    void OnStarted() override;

    float _destroyDelay = 1;  // seconds

    RECORD_FROM(ViewModelBehaviour, MergeFiveBonusBubbleViewModel, _destroyDelay)
};

}  // namespace game
