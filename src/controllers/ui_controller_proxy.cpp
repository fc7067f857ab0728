/*
 * Forwards the calls of the controller interface to the router. Each method builds a route from
 * its own arguments, runs it and hands the router's task straight back. Nothing is awaited here,
 * so the caller decides whether to wait. The cell coordinates are passed on unchecked, x before y,
 * and it is up to the route's receiver to judge them.
 */
#include "controllers/ui_controller_proxy.h"

#include "controllers/ui_routes.h"
#include "framework/routes/i_app_router.h"

namespace game {

using namespace engine;

Task<> UIControllerProxy::ShowEntityPopup(int x, int y) { return _router.Run(ui_routes::kShowEntityPopup(x, y)); }

Task<> UIControllerProxy::HandleCellClick(int x, int y) { return _router.Run(ui_routes::kHandleCellClick(x, y)); }

Task<> UIControllerProxy::OpenCollectionWindow(int x, int y) {
    return _router.Run(ui_routes::kOpenCollectionWindow(x, y));
}

Task<> UIControllerProxy::OpenEnergyWindow() { return _router.Run(ui_routes::kOpenEnergyWindow()); }

Task<> UIControllerProxy::OpenEnergyLotteryWindow() { return _router.Run(ui_routes::kOpenEnergyLotteryWindow()); }

Task<> UIControllerProxy::ShowLoadingScreen() { return _router.Run(ui_routes::kShowLoadingScreen()); }

Task<> UIControllerProxy::HideLoadingScreen() { return _router.Run(ui_routes::kHideLoadingScreen()); }

Task<> UIControllerProxy::OpenRewardObjectWindow() { return _router.Run(ui_routes::kOpenRewardObjectWindow()); }

}  // namespace game
