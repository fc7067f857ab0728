#pragma once

#include <vector>

#include "ui/view_models/view_model_behaviour.h"

namespace game {

class MiniLiveOpsFinalRewardTooltipViewModel;
class MiniLiveOpsLevelViewModel;
class PointerEventPropagator;

// Any press closes the page's tooltips.
class MiniLiveOpsInfoBubblesViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsInfoBubbleActive{this};

    void Init();
    void Register(MiniLiveOpsLevelViewModel& item);
    void Register(MiniLiveOpsFinalRewardTooltipViewModel& tooltip);
    void OnBeforeClose();

    BOUND(IsInfoBubbleActive)
    RECORD_FROM(ViewModelBehaviour, MiniLiveOpsInfoBubblesViewModel, _propagator)

private:
    void CloseAll();

    engine::Ref<PointerEventPropagator> _propagator;
    std::vector<engine::Ref<MiniLiveOpsLevelViewModel>> _items;
    engine::Ref<MiniLiveOpsFinalRewardTooltipViewModel> _tooltip;
};

}  // namespace game
