/*
 * Declares a HUD button whose bound properties are refreshed from a live op's processor in
 * OnUpdate.
 */
#pragma once

#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"

namespace game {

class BaseLiveOpsProcessor;
class ILiveOpsesService;
class UIService;

// The HUD's button of a timer event.
class LiveOpsButtonViewModel final : public BaseLiveOpsButtonViewModel {
public:
    engine::Property<engine::TimeSpan> LiveOpsTimer{this};
    engine::Property<bool> AlternativeView{this};  // the end is near

    // Has to run before OnInit, which uses the live ops service without a check.
    void Construct(ILiveOpsesService& liveOpses, UIService& ui);
    void OnUpdate() override;
    void ShowTutorial();

    BOUND(LiveOpsTimer, AlternativeView, ShowTutorial)
    RECORD_FROM(BaseLiveOpsButtonViewModel, LiveOpsButtonViewModel)

private:
    void OnInit() override;

    const ILiveOpsesService* _liveOpses = nullptr;
    UIService* _ui = nullptr;
    // Not owned. Stays null if no processor has the button's id.
    const BaseLiveOpsProcessor* _processor = nullptr;
};

}  // namespace game
