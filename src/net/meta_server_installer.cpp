/*
 * Binds the services that connect to the meta server, log in and report network errors. The
 * server's settings come from a factory that runs when they are resolved, so the choice of server
 * must be resolvable by then. Log-in and calls meet in two bound objects: the metadata, which
 * carries the headers, and the profile info, which the log-in fills.
 */
#include "net/meta_server_installer.h"

#include "engine/host/bind.h"
#include "net/calls/grpc_network_observer.h"
#include "net/calls/logger.h"
#include "net/calls/network_error_handler_provider.h"
#include "net/channel/flow_grpc_client.h"
#include "net/channel/grpc_connection.h"
#include "net/channel/grpc_settings.h"
#include "net/log_in/grpc_authentication_service.h"
#include "net/log_in/server_profile_info.h"
#include "net/logs/app_logs_settings.h"
#include "net/metadata/metadata_provider.h"
#include "startup/network/data_download_settings.h"

namespace game {

using namespace engine;

namespace {

// The production switch wins, and the index is then not looked at. Otherwise the index must lie
// within the list: with two development servers, 0 and 1 are accepted, and -1 or 2 throws.
std::unique_ptr<GrpcSettings> ChosenServer(Container& container) {
    const auto& choice = container.Resolve<DataDownloadSettings>();
    std::unique_ptr<GrpcConnectionSetting> servers = LoadSettings<GrpcConnectionSetting>();
    if (choice.UseProductionConfig) return std::make_unique<GrpcSettings>(servers->ProdSettings);
    if (choice.DevConfigIndex < 0 || choice.DevConfigIndex >= std::ssize(servers->DevSettings)) {
        throw std::out_of_range(Format("GrpcConnectionSetting has no DevConfigIndex {0}", choice.DevConfigIndex));
    }
    // A copy, because the loaded list is destroyed on return.
    return std::make_unique<GrpcSettings>(servers->DevSettings[choice.DevConfigIndex]);
}

}  // namespace

void InstallMetaServer(Container& container) {
    BindSettings<AppLogsSettings>(container);
    container.Bind<GrpcSettings>(&ChosenServer).As<IEnvironmentInfo, IClientConfig>();
    container.Bind<net::Logger>().As<ILogger>();
    // Bound under its own type, since GrpcAuthenticationService needs to write to it.
    container.Bind<ServerProfileInfo>();
    container.Bind<NetworkErrorsObserver>().As<INetworkErrorsObserver>();
    container.Bind<NetworkErrorHandlerProvider>().As<INetworkErrorHandlerProvider>();
    container.Bind<MetadataProvider>().As<IMetadataProvider>();
    container.Bind<GrpcAuthenticationService>().As<IAuthenticationService>();
    container.Bind<FlowGrpcClient>().As<IDisposable>();
    container.Bind<GrpcConnection>();
    container.Bind<GrpcNetworkObserver>();
}

}  // namespace game
