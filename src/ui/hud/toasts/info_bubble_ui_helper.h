#pragma once

#include "features/buildings/workers/i_worker_toasts.h"

namespace game {

class CameraRoot;
class GameState;
class GameUIViewModel;

// The toasts about workers. They also show the place where a worker is busy.
class InfoBubbleUIHelper final : public IWorkerToasts {
public:
    InfoBubbleUIHelper(CameraRoot& camera, GameState& state, GameUIViewModel& hud)
        : _camera(camera), _state(state), _hud(hud) {}

    void ShowNoFreeWorkersBubble() override;
    void ShowNotEnoughFreeWorkersBubble() override;

private:
    void ShowBusyWorker();

    CameraRoot& _camera;
    GameState& _state;
    GameUIViewModel& _hud;
};

}  // namespace game
