#pragma once

#include "engine/binding/property.h"
#include "engine/motion/tween.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

struct PiggyBankOfferConfig;

class PiggyBankProgressBarViewModel final : public ViewModelBehaviour {
public:
    engine::Property<float> FillAmount{this};
    engine::Property<int> MinAmount{this};
    engine::Property<int> MaxAmount{this};

    void Fill(const PiggyBankOfferConfig& config, int progress);
    // With "forced", the bar changes without an animation.
    void CalculateProgress(int progress, bool forced);

    BOUND(FillAmount, MinAmount, MaxAmount)
    RECORD_FROM(ViewModelBehaviour, PiggyBankProgressBarViewModel, _fillDuration)

private:
    float _fillDuration = 0.5f;
    engine::Tween _filling;
};

}  // namespace game
