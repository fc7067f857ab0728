#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/container/container.h"
#include "net/channel/grpc_client.h"

namespace game {

class GrpcNetworkObserver;
struct ServerAddress;

// The client of the meta server. Each new channel gets new facades, one for each service.
class FlowGrpcClient final : public GrpcClient {
public:
    FlowGrpcClient(engine::Container& container, GrpcNetworkObserver& networkObserver);

    void OpenChannel(const ServerAddress& serverAddress, const ChannelCredentials& channelCredentials);

    // Finds a facade by its interface. Don't keep the reference: a new channel replaces the facades. Throws a
    // ContainerError without a channel.
    template <class TService>
    TService& GetService() {
        return _subContainer->Resolve<TService>();
    }
    // Uploads the recent log in the background. Does nothing without a channel.
    void SendLogsOnError(std::string details);

private:
    void CreateServices() override;
    void RemoveServices() override;
    // Logs an error and returns null when the facade can't be built.
    template <class TService, class TGrpcClient>
    std::unique_ptr<TService> CreateService();
    template <class TService, class TGrpcClient, class TBinding>
    void BindService();

    engine::Container& _container;
    GrpcNetworkObserver& _networkObserver;
    std::unique_ptr<engine::Container> _subContainer;  // owns the facades
    std::vector<engine::IDisposable*> _disposable;
};

}  // namespace game
