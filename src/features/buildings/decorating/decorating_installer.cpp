/*
 * Registers the decorating feature with the container: its services, the handlers of its commands,
 * the initializer and the cheats. It only sets up bindings; attaching the save and preparing the
 * places on the map are left to DecoratingInitializer.
 */
#include "features/buildings/decorating/decorating_installer.h"

#include "engine/container/container.h"
#include "engine/container/lifecycle.h"
#include "features/buildings/decorating/decorating_commands.h"
#include "features/buildings/decorating/decorating_initializer.h"
#include "features/buildings/decorating/decorating_map_service.h"
#include "features/buildings/decorating/decorating_service.h"
#include "features/buildings/decorating/decorating_skin_service.h"
#include "features/buildings/decorating/decorating_ui_service.h"
#include "features/buildings/decorating/i_character_looks.h"
#include "features/buildings/decorating/i_decorating_lessons.h"
#include "features/buildings/decorating/ui/decorating_cheats.h"
#include "features/buildings/decorating/ui/decorating_windows.h"
#include "features/buildings/i_decorating_service.h"
#include "features/buildings/i_decorating_skin_service.h"
#include "framework/commands/bind_handler.h"
#include "save/config/i_config_requester.h"
#include "startup/bind_init_service.h"

namespace game {

using namespace engine;

void InstallDecorating(Container& container) {
    // Consumers ask for this service in two ways: DecoratingInitializer takes the class itself,
    // ActivateDecorationCommandHandler the IDecoratingService interface. Both must remain
    // resolvable.
    container.Bind<DecoratingService>().As<IDecoratingService, IConfigRequester, IDisposable>();
    container.Bind<DecoratingUIService>();
    container.Bind<DecoratingSkinService>().As<IDecoratingSkinService>();
    container.Bind<DecoratingMapService>();
    // One class stands behind both interfaces, so the lessons and the character looks are served
    // by the decorating windows.
    container.Bind<DecoratingWindows>().As<IDecoratingLessons, ICharacterLooks>();

    // A new decorating command needs its handler bound here too.
    BindHandler<OpenDecorationFeatureCommandHandler>(container);
    BindHandler<OpenDecorationCommandHandler>(container);
    BindHandler<ActivateDecorationCommandHandler>(container);
    BindInitService<DecoratingInitializer>(container);
    BindCheats<DecoratingCheats>(container);
}

}  // namespace game
