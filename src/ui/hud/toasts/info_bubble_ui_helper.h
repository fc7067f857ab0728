#pragma once

namespace game {

class CameraRoot;
class GameState;
class GameUIViewModel;
class ITutorialHelper;

// The toasts about workers, which also show where one of them is busy.
class InfoBubbleUIHelper {
public:
    InfoBubbleUIHelper(CameraRoot& camera, GameState& state, GameUIViewModel& hud, ITutorialHelper& tutorial)
        : _camera(camera), _state(state), _hud(hud), _tutorial(tutorial) {}

    void ShowNoFreeWorkersBubble();
    void ShowNotEnoughFreeWorkersBubble();

private:
    void PointAtBusyWorker();

    CameraRoot& _camera;
    GameState& _state;
    GameUIViewModel& _hud;
    ITutorialHelper& _tutorial;
};

}  // namespace game
