#include "net/meta_server_installer.h"

#include "engine/container/container.h"
#include "net/i_player_profile_service.h"
#include "net/meta_server.h"

namespace game {

void InstallMetaServer(engine::Container& container) {
    container.Bind<NoMetaServer>()
        .As<IGrpcConnection, IAuthenticationService, IFlowUpdateService, IFlowConfigService, IAppLogsService,
            ISaveChoice>();
    container.Bind<NoPlayerProfile>().As<IPlayerProfileService>();
}

}  // namespace game
