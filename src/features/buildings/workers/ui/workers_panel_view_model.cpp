/*
 * Keeps the worker counter of the HUD in step with the game state and ends the extra worker's
 * time. Status changes and level loads both lead to OnWorkerStatusChange, which counts the free
 * workers and passes the number to Show. The tutorial can override that number through
 * SetActiveState, and the next event replaces it.
 */
#include "features/buildings/workers/ui/workers_panel_view_model.h"

#include "controllers/ui_routes.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/buildings/workers/worker_service.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "framework/routes/i_app_router.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker_group.h"
#include "ui/effects/rect_pulse_animation.h"

DEFINE_COMPONENT(game::WorkersPanelViewModel)

namespace game {

using namespace engine;

void WorkersPanelViewModel::Construct(GameState& state, WorkerService& workers, IEventRouter& events,
                                      IAppRouter& router) {
    _state = &state;
    _workers = &workers;
    _router = &router;
    auto follow = [this] { OnWorkerStatusChange(); };
    events.Get<WorkerStatusChangedEvent>().Subscribe(follow).AddTo(_subscriptions);
    events.Get<LevelLoadedEvent>().Subscribe(follow).AddTo(_subscriptions);
}

void WorkersPanelViewModel::OnWorkerStatusChange() {
    // Without a worker group the free count is 0.
    Show(_state->WorkerGroup ? _state->WorkerGroup->FreeWorkerCount() : 0);
}

void WorkersPanelViewModel::Show(int free) {
    FreeWorkerCount = free;
    TotalWorkerCount = static_cast<int>(_state->Workers().size());
    // With one free worker out of three the text is "1/3".
    WorkerCountText = Format("{0}/{1}", free, *TotalWorkerCount);
}

void WorkersPanelViewModel::OnUpdate() {
    // This doesn't repeat on the next update: once the end time has passed, ResetExtraWorker
    // clears ExtraWorkerActive, even if the worker himself has to stay until someone is free.
    if (_state->WorkerGroup && _workers->ExtraWorkerActive && _workers->GetExtraWorkerTimeLeft() < TimeSpan())
        _workers->ResetExtraWorker();
}

void WorkersPanelViewModel::SetActiveState(WorkerPanelState state) {
    Owner().SetActive(state != WorkerPanelState::Disabled);
    if (state == WorkerPanelState::Active) OnWorkerStatusChange();
    // Only the free count is forced to 0. The total stays real, for example "0/3".
    if (state == WorkerPanelState::ActiveAndResetCount) Show(0);
}

void WorkersPanelViewModel::AnimateIcon() { pulseAnimation->Play(); }

Task<> WorkersPanelViewModel::OnBonusWorkerClick() { return _router->Run(ui_routes::kOpenExtraWorkerWindow()); }

}  // namespace game
