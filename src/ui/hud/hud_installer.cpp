#include "ui/hud/hud_installer.h"

#include "controllers/ui/ui_controller_installer.h"
#include "engine/host/bind.h"
#include "ui/counters/shown_wallet.h"
#include "ui/entity/popups/entities_popups_manager.h"
#include "ui/hud/currencies/shop_helper_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/hud_counters.h"
#include "ui/hud/panels/game_ui_animation_controller.h"
#include "ui/hud/panels/whole_screen.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"
#include "ui/hud/toasts/info_bubble_ui_helper.h"
#include "ui/sequence/window_queue_processor.h"

namespace game {

using namespace engine;

void InstallHud(Container& container) {
    BindInScene<GameUIViewModel>(container);
    BindInScene<GameUIAnimationController>(container).As<IHudPanels>();
    container.Bind<WholeScreen>();
    BindInScene<EntitiesPopupsManager>(container);
    BindInScene<WindowQueueProcessor>(container);
    BindInScene<ShopHelperViewModel>(container);
    container.Bind<ShownWallet>();
    container.Bind<HudCounters>().As<IHudCounters>();
    BindInScene<GameUIInfoBubblesManager>(container).As<IToasts>();
    container.Bind<InfoBubbleUIHelper>().As<IWorkerToasts>();
    InstallUIController(container);
}

}  // namespace game
