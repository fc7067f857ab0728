/*
 * Registers the avatars' service, both command handlers and the start-up step in the container.
 */
#include "features/buildings/avatars/avatars_installer.h"

#include "engine/container/container.h"
#include "features/buildings/avatars/avatar_commands.h"
#include "features/buildings/avatars/avatars_initializer.h"
#include "features/buildings/avatars/avatars_service.h"
#include "features/buildings/i_avatars_service.h"
#include "framework/commands/bind_handler.h"
#include "save/config/i_config_requester.h"
#include "startup/bind_init_service.h"

namespace game {

using namespace engine;

void InstallAvatars(Container& container) {
    // The class is offered under two interfaces, so its users and the config loading needn't know
    // the class itself.
    container.Bind<AvatarsService>().As<IAvatarsService, IConfigRequester>();
    BindHandler<SetAvatarNotificationEnabledCommandHandler>(container);
    BindHandler<UnlockAvatarCommandHandler>(container);
    BindInitService<AvatarsInitializer>(container);
}

}  // namespace game
