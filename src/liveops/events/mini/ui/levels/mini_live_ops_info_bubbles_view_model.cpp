#include "liveops/events/mini/ui/levels/mini_live_ops_info_bubbles_view_model.h"

#include "engine/scene/define_component.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_final_reward_view_model.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_level_view_model.h"
#include "ui/widgets/pointer_event_propagator.h"

DEFINE_COMPONENT(game::MiniLiveOpsInfoBubblesViewModel)

namespace game {

using namespace engine;

void MiniLiveOpsInfoBubblesViewModel::Init() {
    IsInfoBubbleActive = true;
    _propagator->Activate();
    _propagator->ProcessedEvent.Set([this](Object&) { CloseAll(); });
}

void MiniLiveOpsInfoBubblesViewModel::Register(MiniLiveOpsLevelViewModel& item) {
    std::erase_if(_items, [](const auto& known) { return !known; });
    _items.emplace_back(&item);
}

void MiniLiveOpsInfoBubblesViewModel::Register(MiniLiveOpsFinalRewardTooltipViewModel& tooltip) { _tooltip = &tooltip; }

void MiniLiveOpsInfoBubblesViewModel::CloseAll() {
    IsInfoBubbleActive = false;
    for (const auto& item : _items) {
        if (item) item->IsTooltipActive = false;
    }
    if (_tooltip) _tooltip->CloseTooltip();
}

void MiniLiveOpsInfoBubblesViewModel::OnBeforeClose() {
    _propagator->Deactivate();
    _propagator->ProcessedEvent.Clear();
}

}  // namespace game
