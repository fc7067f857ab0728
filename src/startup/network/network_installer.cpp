/*
 * Binds what a start needs to talk to the server, along with the eager services that react when
 * loading fails. The download service reports a failed attempt only through an event, which is
 * tied to the network-error window here.
 */
#include "startup/network/network_installer.h"

#include "engine/host/bind.h"
#include "net/meta_server_installer.h"
#include "startup/network/config_cache_guard.h"
#include "startup/network/data_download_settings.h"
#include "startup/network/initialization_service.h"
#include "startup/network/migration_trial.h"
#include "startup/network/player_data_download_service.h"
#include "startup/network/player_profile_service.h"
#include "startup/network/save_preload_service.h"
#include "startup/network/save_versioning_service.h"
#include "startup/network/server_save_trial.h"
#include "ui/popups/error_network_popup_view_model.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;

namespace game {

void InstallNetwork(Container& container) {
    BindSettings<DataDownloadSettings>(container);
    InstallMetaServer(container);
    container.Bind<PlayerDataDownloadService>()
        .As<IPlayerDataDownloadService, IPlayerRemoteProfileProvider, IPlayerRemoteConfigsProvider>()
        .OnCreated([](PlayerDataDownloadService& download, Container& services) {
            // The UI manager is resolved when the event is raised, so creating the download
            // service doesn't require it.
            download.PlayerMustChoose.Add([&services] {
                services.Resolve<IUiManager>().ShowInstanceAsync<ErrorNetworkPopupViewModel>().Forget();
            });
        });
    container.Bind<PlayerProfileService>().As<IPlayerProfileService>();
    container.Bind<SaveVersioningService>();
    container.Bind<SavePreloadService>();
    container.Bind<InitializationService>();
    // When a start fails, they look for the cause in this order.
    container.Bind<ServerSaveTrial>().Eager();
    container.Bind<MigrationTrial>().Eager();
    // Stays last: it does nothing if a restart is already wished for, as after MigrationTrial has
    // put back the older save.
    container.Bind<ConfigCacheGuard>().Eager();
}

}  // namespace game
