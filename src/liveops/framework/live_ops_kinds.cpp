/*
 * Finds the service that handles a type of live ops by a linear search through the injected list.
 * The constructor runs that search once for each service, so a duplicate shows when the container
 * builds this class and not in play.
 */
#include "liveops/framework/live_ops_kinds.h"

#include "engine/container/container.h"
#include "engine/strings/format.h"

namespace game {

using namespace engine;

LiveOpsKinds::LiveOpsKinds(All<ILiveOpsService> services) : _services(std::move(services)) {
    for (ILiveOpsService& service : _services) {
        // The search returns the first match. If two services share a type, the second one finds
        // the first instead of itself, and the addresses differ.
        if (&Of(service.Type()) != &service)
            throw ContainerError(Format("Two services are bound for live ops of the type {0}.", service.Type()));
    }
}

ILiveOpsService& LiveOpsKinds::Of(LiveOpsType type) const {
    for (ILiveOpsService& service : _services) {
        if (service.Type() == type) return service;
    }
    throw ContainerError(Format("Live ops of the type {0} have no service: bind one as ILiveOpsService.", type));
}

}  // namespace game
