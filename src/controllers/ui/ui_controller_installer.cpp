/*
 * Binds the controller, the classes that do its work and the routes that lead to their methods.
 * Each BindRoute call pairs a route with a method of one class, whose parameters have to fit the
 * route.
 */
#include "controllers/ui/ui_controller_installer.h"

#include "controllers/ui/board_taps.h"
#include "controllers/ui/dialogue_windows.h"
#include "controllers/ui/help_windows.h"
#include "controllers/ui/level_up_windows.h"
#include "controllers/ui/ui_controller.h"
#include "controllers/ui_routes.h"
#include "engine/container/container.h"
#include "framework/routes/bind_route.h"
#include "map/travel/ui/loading_screen_service.h"

namespace game {

void InstallUIController(engine::Container& container) {
    container.Bind<UIController>().As<engine::IDisposable>().Eager();
    // Eager because its constructor makes the subscriptions; no route here would ever ask for it.
    container.Bind<LevelUpWindows>().Eager();
    container.Bind<DialogueWindows>().Eager();

    // The limiter and the tap handler must be the same object, since the list of allowed areas is
    // kept in it.
    container.Bind<BoardTaps>().As<IAreaClickLimiter>();
    BindRoute(container, ui_routes::kShowEntityPopup, &BoardTaps::ShowEntityPopup);
    BindRoute(container, ui_routes::kHandleCellClick, &BoardTaps::HandleCellClick);

    container.Bind<HelpWindows>();
    BindRoute(container, ui_routes::kOpenFloatingInfoWindow, &HelpWindows::OpenFloatingInfoWindow);
    BindRoute(container, ui_routes::kOpenDefaultMergeWindow, &HelpWindows::OpenDefaultMergeWindow);
    BindRoute(container, ui_routes::kOpenBigMergeWindow, &HelpWindows::OpenBigMergeWindow);

    BindRoute(container, ui_routes::kShowLoadingScreen, &LoadingScreenService::ShowLoadingScreen);
    BindRoute(container, ui_routes::kHideLoadingScreen, &LoadingScreenService::HideLoadingScreen);
}

}  // namespace game
