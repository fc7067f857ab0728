#pragma once

#include "engine/tasks/task.h"

namespace game {

// The taps and windows that the board and the HUD request.
class IUIController {
public:
    virtual ~IUIController() = default;

    // For a tap on an entity that the player can use.
    virtual engine::Task<> ShowEntityPopup(int x, int y) = 0;
    // For any other tap on the board.
    virtual engine::Task<> HandleCellClick(int x, int y) = 0;
    virtual engine::Task<> OpenCollectionWindow(int x, int y) = 0;
    virtual engine::Task<> OpenEnergyWindow() = 0;
    virtual engine::Task<> OpenEnergyLotteryWindow() = 0;
    virtual engine::Task<> ShowLoadingScreen() = 0;
    virtual engine::Task<> HideLoadingScreen() = 0;
    virtual engine::Task<> OpenRewardObjectWindow() = 0;
};

}  // namespace game
