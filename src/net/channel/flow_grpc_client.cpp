/*
 * Opens the channel to the meta server and ties a set of facades to it. The base class calls
 * RemoveServices for the old channel and CreateServices for the new one, so the facades are in
 * place when its OpenChannel returns. A child container owns them, while _disposable lists the
 * same objects so that they can be disposed before that container is replaced.
 */
#include "net/channel/flow_grpc_client.h"

#include "engine/log/log.h"
#include "net/calls/grpc_network_observer.h"
#include "net/configs/flow_config_service.h"
#include "net/facades/flow_identity_service.h"
#include "net/facades/flow_mail_service.h"
#include "net/facades/flow_profile_service.h"
#include "net/facades/flow_update_service.h"
#include "net/log_in/flow_profile_create_service.h"
#include "net/logs/flow_app_log_service.h"

namespace game {

using namespace engine;

FlowGrpcClient::FlowGrpcClient(Container& container, GrpcNetworkObserver& networkObserver)
    : _container(container),
      _networkObserver(networkObserver),
      _subContainer(std::make_unique<Container>(&container)) {}

void FlowGrpcClient::OpenChannel(const ServerAddress& serverAddress, const ChannelCredentials& channelCredentials) {
    using namespace GrpcOptions;
    // A dead connection is noticed after about 80 seconds, 60 until the ping and 20 for the
    // answer, even while no call runs. The last zero lifts gRPC's limit on pings without data,
    // which would stop them on an idle channel.
    ChannelOptions options{{GRPC_ARG_KEEPALIVE_TIME_MS, 60'000},
                           {GRPC_ARG_KEEPALIVE_TIMEOUT_MS, 20'000},
                           {GRPC_ARG_KEEPALIVE_PERMIT_WITHOUT_CALLS, 1},
                           {GRPC_ARG_HTTP2_MAX_PINGS_WITHOUT_DATA, 0}};
    // gRPC would use the proxy of the environment even for loopback.
    if (serverAddress.IsLoopback()) options.emplace_back(GRPC_ARG_ENABLE_HTTP_PROXY, 0);
    GrpcClient::OpenChannel(serverAddress.Host, serverAddress.Port, channelCredentials, options);
    // Comes last, since replacing an older channel sets ChannelClose on the way.
    _networkObserver.SetStatus(GrpcNetworkStatus::ChannelOpen);
}

void FlowGrpcClient::SendLogsOnError(std::string details) {
    if (HasChannel()) GetService<IFlowAppLogService>().SendLogsOnError(std::move(details), true).Forget();
}

template <class TService, class TGrpcClient>
std::unique_ptr<TService> FlowGrpcClient::CreateService() {
    try {
        std::unique_ptr<TService> service = _subContainer->Build<TService>(CreateServiceClient<TGrpcClient>());
        _disposable.push_back(service.get());
        return service;
    } catch (const std::exception& failure) {
        // One facade that can't be built doesn't keep the others from being bound.
        LogError(failure.what());
        return nullptr;
    }
}

template <class TService, class TGrpcClient, class TBinding>
void FlowGrpcClient::BindService() {
    std::unique_ptr<TBinding> service = CreateService<TService, TGrpcClient>();
    if (service) _subContainer->BindInstance(std::move(service));
}

void FlowGrpcClient::CreateServices() {
    BindService<FlowProfileService, PgProfileServiceClient, IFlowProfileService>();
    BindService<FlowProfileCreateService, PgProfileCreateServiceClient, IFlowProfileCreateService>();
    BindService<FlowConfigService, ConfigServiceClient, IFlowConfigService>();
    BindService<FlowIdentityService, IdentityServiceClient, IFlowIdentityService>();
    BindService<FlowUpdateService, UpdateServiceClient, IFlowUpdateService>();
    BindService<FlowAppLogService, AppLogServiceClient, IFlowAppLogService>();
    BindService<FlowMailService, MailServiceClient, IFlowMailService>();
}

void FlowGrpcClient::RemoveServices() {
    _networkObserver.SetStatus(GrpcNetworkStatus::ChannelClose);
    // The list is emptied first, and the facades are disposed while the old container still owns
    // them; the next line destroys them.
    for (IDisposable* service : std::exchange(_disposable, {})) service->Dispose();
    _subContainer = std::make_unique<Container>(&_container);
}

}  // namespace game
