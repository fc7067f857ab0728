#pragma once

#include "engine/math/color.h"
#include "engine/time/time_span.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

struct VisualSystemSettings;

// A countdown to a generator's next energy, with a button that collects.
class EnergyGeneratorBubbleOnTapViewModel final : public ViewModelBehaviour {
public:
    engine::Property<engine::TimeSpan> RestTime{this};
    engine::Property<engine::Color> TimerColor{this};
    engine::Event<> OnCollectButtonClicked;

    void Construct(VisualSystemSettings& settings) { _settings = &settings; }
    // Called every frame.
    void UpdateTime(double restSecond);
    void ClickCollectButton() { OnCollectButtonClicked(); }

    BOUND(RestTime, TimerColor, ClickCollectButton)
    RECORD_FROM(ViewModelBehaviour, EnergyGeneratorBubbleOnTapViewModel)

private:
    const VisualSystemSettings* _settings = nullptr;
};

}  // namespace game
