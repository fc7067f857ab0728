/*
 * Decides whether a super worker gets a time bar, and fills it with the share of his time that is
 * left. DeriveState turns his time budget into a state, and CreateBubbles shows a bubble for
 * InProgress alone.
 */
#include "features/buildings/workers/ui/super_worker_view_ui.h"

#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/bubbles/super_worker_bubbles.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_RECORD(game::SuperWorkerViewUI::BubblesData)
DEFINE_COMPONENT(game::SuperWorkerViewUI)

namespace game {

using namespace engine;

SuperWorkerBubbleState SuperWorkerViewUI::DeriveState() const {
    const auto& budget = Entity()->Get<SuperWorkerComponent>();
    // With 60 of 60 seconds left he is Idle and has no bar; with 59 left he is InProgress.
    return budget.TimeLeft < budget.TotalTime ? State::InProgress : State::Idle;
}

void SuperWorkerViewUI::CreateBubbles(State state) {
    if (state != State::InProgress) return;
    const auto& budget = Entity()->Get<SuperWorkerComponent>();
    ShowBubble<SuperWorkerBarViewModel>(Services().Settings.SuperWorkerBar, Bubbles.InProgress).Progress =
        ShareOf(budget.TimeLeft, budget.TotalTime);
}

}  // namespace game
