#include "ui/hud/toasts/info_bubble_ui_helper.h"

#include "features/buildings/workers/ui/workers_panel_view_model.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/workers/worker.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

namespace game {

void InfoBubbleUIHelper::ShowNoFreeWorkersBubble() {
    _hud.InfoBubblesManager().ShowNoFreeWorkersBubble();
    ShowBusyWorker();
}

void InfoBubbleUIHelper::ShowNotEnoughFreeWorkersBubble() {
    _hud.InfoBubblesManager().ShowNotEnoughFreeWorkersBubble();
    ShowBusyWorker();
}

// Shows no hand, because a hand asks for a tap. A tap there would offer to end the work for gems, and waiting is free.
void InfoBubbleUIHelper::ShowBusyWorker() {
    if (auto* panel = _hud.CurrenciesPanel().CurrentPanel().WorkersPanelViewModel()) panel->AnimateIcon();
    engine::Object* busy = nullptr;
    for (const auto& worker : _state.Workers()) {
        if (worker->IsFree() || !worker->AssignedEntity->View) continue;
        busy = &worker->AssignedEntity->View->Owner();
        if (_camera.FocusController->IsInSight(*busy)) return;
    }
    if (busy) _camera.FocusController->FocusWhenIdle(*busy);
}

}  // namespace game
