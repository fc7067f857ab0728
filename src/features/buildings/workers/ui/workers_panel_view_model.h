#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class GameState;
class IAppRouter;
class IEventRouter;
class RectPulseAnimation;
class WorkerService;

enum class WorkerPanelState { Disabled, Active, ActiveAndResetCount };
ENUM_NAMES(WorkerPanelState, Disabled, Active, ActiveAndResetCount)

// Shows how many workers there are, and how many are free. It also ends the extra worker's time, but only while it is
// shown.
class WorkersPanelViewModel final : public ViewModelBehaviour, public IGameUIInitializable, public engine::IUpdated {
public:
    engine::Property<int> FreeWorkerCount{this};
    engine::Property<int> TotalWorkerCount{this};
    engine::Property<std::string> WorkerCountText{this};

    void Construct(GameState& state, WorkerService& workers, IEventRouter& events, IAppRouter& router);
    void Init() override { OnWorkerStatusChange(); }
    // Called by the tutorial. The changed count is shown until a worker becomes busy or free.
    void SetActiveState(WorkerPanelState state);
    void AnimateIcon();
    engine::Task<> OnBonusWorkerClick();

    BOUND(FreeWorkerCount, TotalWorkerCount, WorkerCountText, OnBonusWorkerClick)

private:
    void OnUpdate() override;
    void OnWorkerStatusChange();
    void Show(int free);

    engine::Ref<RectPulseAnimation> pulseAnimation;
    RECORD_FROM(ViewModelBehaviour, WorkersPanelViewModel, pulseAnimation)

private:
    const GameState* _state = nullptr;
    WorkerService* _workers = nullptr;
    IAppRouter* _router = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
