/*
 * Shows a time and an optional button, and passes a press of that button to the handler given to
 * Init.
 */
#pragma once

#include "framework/utils/time_info.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// The countdown of anything that works or is being built.
class ResourceSourceBubbleInProgressViewModel : public ViewModelBehaviour {
public:
    // Nothing here counts down; the owner has to keep writing the time.
    engine::Property<TimeInfo> Time{this};
    // CompleteButtonClick doesn't look at this flag.
    engine::Property<bool> IsWithCompleteButton{this};
    engine::Event<> CompleteButtonClicked;

    void Init(std::function<void()> onComplete) { CompleteButtonClicked.Set(std::move(onComplete)); }
    void CompleteButtonClick() { CompleteButtonClicked(); }

    BOUND(Time, IsWithCompleteButton, CompleteButtonClick)
    RECORD_FROM(ViewModelBehaviour, ResourceSourceBubbleInProgressViewModel)
};

}  // namespace game
