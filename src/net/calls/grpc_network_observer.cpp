/*
 * Keeps the last status of the channel and logs its changes, with losses and bans as errors and
 * the rest as information.
 */
#include "net/calls/grpc_network_observer.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"

namespace game {

using namespace engine;

void GrpcNetworkObserver::SetStatus(GrpcNetworkStatus status) {
    // Calls that fail alike in a row leave a single line in the log.
    if (status == _status) return;
    switch (status) {
        case GrpcNetworkStatus::None: LogInfo("[GRPC] Grpc connection reset"); break;
        case GrpcNetworkStatus::ConnectionLost: HandleConnectionLost(""); break;
        case GrpcNetworkStatus::ProfileBanned: LogError("[GRPC] Profile banned"); break;
        // Logged as a lost connection, but kept as a status of its own.
        case GrpcNetworkStatus::DeadlineExceeded: HandleConnectionLost("Deadline Exceeded"); break;
        case GrpcNetworkStatus::ChannelClose:
        case GrpcNetworkStatus::ChannelOpen: LogInfo(Format("[GRPC] Network status: {0}", status)); break;
    }
    _status = status;
}

void GrpcNetworkObserver::HandleConnectionLost(std::string_view details) {
    LogError(details.empty() ? "[GRPC] Connection lost" : Format("[GRPC] Connection lost: {0}", details));
}

}  // namespace game
