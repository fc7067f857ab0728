#pragma once

#include "features/buildings/workers/i_worker_toasts.h"

namespace game {

class CameraRoot;
class GameState;
class GameUIViewModel;
class ITutorialHelper;

// The toasts about workers, which also show where one of them is busy.
class InfoBubbleUIHelper final : public IWorkerToasts {
public:
    InfoBubbleUIHelper(CameraRoot& camera, GameState& state, GameUIViewModel& hud, ITutorialHelper& tutorial)
        : _camera(camera), _state(state), _hud(hud), _tutorial(tutorial) {}

    void ShowNoFreeWorkersBubble() override;
    void ShowNotEnoughFreeWorkersBubble() override;

private:
    void PointAtBusyWorker();

    CameraRoot& _camera;
    GameState& _state;
    GameUIViewModel& _hud;
    ITutorialHelper& _tutorial;
};

}  // namespace game
