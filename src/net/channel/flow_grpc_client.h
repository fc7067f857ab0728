#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/container/container.h"
#include "net/channel/grpc_client.h"

namespace game {

class GrpcNetworkObserver;
struct ServerAddress;

// The game's way to the meta server: a facade for each service, made anew with every channel.
class FlowGrpcClient final : public GrpcClient {
public:
    FlowGrpcClient(engine::Container& container, GrpcNetworkObserver& networkObserver);

    void OpenChannel(const ServerAddress& serverAddress, const ChannelCredentials& channelCredentials);

    // By the facade's interface; ask at every use. Without a channel it throws a ContainerError.
    template <class TService>
    TService& GetService() {
        return _subContainer->Resolve<TService>();
    }
    // Has the recent log uploaded, without waiting. Without a channel there is nobody to tell.
    void SendLogsOnError(std::string details);

private:
    void CreateServices() override;
    void RemoveServices() override;
    // Null, and logged, when it can't be built.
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
