/*
 * Binds everything the debug menu consists of: the cheat service, the menu, its start command, the
 * debug views, the settings and the cheat sets. Binding alone shows nothing, as the menu appears
 * only when the command's handler calls DebugMenu::Create.
 */
#include "debug/debug_installer.h"

#include "debug/cheats/cheat_content_settings.h"
#include "debug/cheats/common_cheats.h"
#include "debug/cheats/economy_cheats.h"
#include "debug/cheats/entity_cheats.h"
#include "debug/cheats/player_cheats.h"
#include "debug/cheats/send_logs_cheats.h"
#include "debug/cheats/visual_debug_cheat.h"
#include "debug/debug_menu.h"
#include "debug/initialize_cheats_command.h"
#include "debug/menu/cheat_panel.h"
#include "debug/menu/cheat_service.h"
#include "debug/menu/cheat_settings.h"
#include "debug/menu/ui/cheats_root_view.h"
#include "debug/tools/clock_debug_views.h"
#include "debug/tools/input_debug_view.h"
#include "debug/tools/meters.h"
#include "debug/tools/position_debug_system.h"
#include "engine/host/bind.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "framework/commands/bind_handler.h"
#include "simulation/systems/bind_system.h"

DEFINE_RECORD(game::CheatContentSettings)

namespace game {

using namespace engine;

void InstallDebug(Container& container) {
    // DebugMenu asks for ExtendedCheatService itself, while ResolveCheats looks for ICheatService,
    // so this binding has to serve both.
    container.Bind<ExtendedCheatService>().As<ICheatService>().Eager();
    container.Bind<Cheats>();
    // The disposable interface is what lets the menu be taken down through Dispose at the end.
    container.Bind<DebugMenu>().As<IDisposable>();
    BindHandler<InitializeCheatsCommandHandler>(container);
    BindSystem<PositionDebugSystem>(container);

    // These exist in the scene only when DebugMenu has created them.
    BindInScene<CheatsRootView>(container);
    BindInScene<InputDebugView>(container);
    BindInScene<TimeDebugView>(container);
    BindInScene<FloatingDebugView>(container);

    BindSettings<CheatContentSettings>(container);
    // A new cheat set needs a line here, since the service's register holds only classes that were
    // bound with BindCheats.
    BindCheats<CommonCheats>(container);
    BindCheats<PlayerCheats>(container);
    BindCheats<EconomyCheats>(container);
    BindCheats<EntityCheats>(container);
    BindCheats<VisualDebugCheat>(container);
    BindCheats<SendLogsCheats>(container);
    BindCheats<FPSCheatController>(container);
    BindCheats<CheatSettings>(container);
}

}  // namespace game
