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

// The free workers among all. While it is shown it also sends the extra worker home when his time is up.
class WorkersPanelViewModel final : public ViewModelBehaviour, public IGameUIInitializable, public engine::IUpdated {
public:
    engine::Property<int> FreeWorkerCount{this};
    engine::Property<int> TotalWorkerCount{this};
    engine::Property<std::string> WorkerCountText{this};

    void Construct(GameState& state, WorkerService& workers, IEventRouter& events, IAppRouter& router);
    void Init() override { OnWorkerStatusChange(); }
    // For the tutorial. The reset count holds until a worker changes.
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
