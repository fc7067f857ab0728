#pragma once

#include "controllers/i_ui_controller.h"

namespace game {

class IAppRouter;

// Turns each call into a route. So anyone can use it, even before the game's scene has created the controller.
class UIControllerProxy final : public IUIController {
public:
    explicit UIControllerProxy(IAppRouter& router) : _router(router) {}

    engine::Task<> ShowEntityPopup(int x, int y) override;
    engine::Task<> HandleCellClick(int x, int y) override;
    engine::Task<> OpenCollectionWindow(int x, int y) override;
    engine::Task<> OpenEnergyWindow() override;
    engine::Task<> OpenEnergyLotteryWindow() override;
    engine::Task<> ShowLoadingScreen() override;
    engine::Task<> HideLoadingScreen() override;
    engine::Task<> OpenRewardObjectWindow() override;

private:
    IAppRouter& _router;
};

}  // namespace game
