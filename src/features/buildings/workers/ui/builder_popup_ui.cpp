/*
 * Fills the popup of a tapped super worker from his SuperWorkerComponent. The panel gets the total
 * time and the time left as time spans, and a progress that stands for what is left, not for what
 * is used. The tap bubble of SuperWorkerViewUI serves as its bubble data.
 */
#include "features/buildings/workers/ui/builder_popup_ui.h"

#include "engine/time/time_span.h"
#include "features/buildings/workers/ui/super_worker_view_ui.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/panels/small_panels.h"

namespace game {

using namespace engine;

void BuilderPopupUI::OnShow(const EntityPtr& entity) {
    const auto& budget = entity->Get<SuperWorkerComponent>();
    auto& panel = ShowPanel<SuperWorkerPopupViewModel>(Services().Settings.SuperWorkerPopup,
                                                       BubblesOf<SuperWorkerViewUI>().OnTap);
    panel.TimeLeft.SetAndNotify({TimeSpan::FromSeconds(budget.TotalTime), TimeSpan::FromSeconds(budget.TimeLeft)});
    panel.Progress = ShareOf(budget.TimeLeft, budget.TotalTime);
}

}  // namespace game
