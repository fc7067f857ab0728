#include "ui/hud/toasts/info_bubble_ui_helper.h"

#include "features/buildings/workers/ui/workers_panel_view_model.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/workers/worker.h"
#include "tutorial/i_tutorial_helper.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

namespace game {

void InfoBubbleUIHelper::ShowNoFreeWorkersBubble() {
    _hud.InfoBubblesManager().ShowNoFreeWorkersBubble();
    PointAtBusyWorker();
}

void InfoBubbleUIHelper::ShowNotEnoughFreeWorkersBubble() {
    _hud.InfoBubblesManager().ShowNotEnoughFreeWorkersBubble();
    PointAtBusyWorker();
}

void InfoBubbleUIHelper::PointAtBusyWorker() {
    if (auto* panel = _hud.CurrenciesPanel().CurrentPanel().WorkersPanelViewModel()) panel->AnimateIcon();
    for (const auto& worker : _state.Workers()) {
        if (worker->IsFree() || !worker->AssignedEntity->View) continue;
        GameEntityView& view = *worker->AssignedEntity->View;
        _camera.FocusController->Focus(&view.Owner());
        _tutorial.ShowTempWorldMarker(*view.VisualRoot, {}, 0);
        return;
    }
}

}  // namespace game
