/*
 * Records what the calls reveal about the channel. GrpcNetworkObserver holds one current status,
 * and NetworkErrorsObserver turns each kind of network error into a call of its SetStatus. Code
 * that reports errors thus needs only the INetworkErrorsObserver interface, while code that opens
 * or closes the channel sets the status directly.
 */
#pragma once

#include <string_view>

#include "engine/records/describe.h"

namespace game {

// A value without a case in SetStatus would be stored but not logged.
enum class GrpcNetworkStatus { None, ChannelClose, ChannelOpen, ConnectionLost, ProfileBanned, DeadlineExceeded };
ENUM_NAMES(GrpcNetworkStatus, None, ChannelClose, ChannelOpen, ConnectionLost, ProfileBanned, DeadlineExceeded)

// The status of the channel. A network error stays the status until a channel is opened again.
class GrpcNetworkObserver {
public:
    GrpcNetworkStatus Status() const { return _status; }
    // Logs a change.
    void SetStatus(GrpcNetworkStatus status);
    // Only writes to the log; the status stays as it is.
    static void HandleConnectionLost(std::string_view details);

private:
    GrpcNetworkStatus _status = GrpcNetworkStatus::None;
};

class INetworkErrorsObserver {
public:
    virtual ~INetworkErrorsObserver() = default;
    virtual void DeadlineExceeded() = 0;
    virtual void ConnectionLost() = 0;
    virtual void ProfileBanned() = 0;
};

class NetworkErrorsObserver final : public INetworkErrorsObserver {
public:
    explicit NetworkErrorsObserver(GrpcNetworkObserver& networkObserver) : _networkObserver(networkObserver) {}

    void DeadlineExceeded() override { _networkObserver.SetStatus(GrpcNetworkStatus::DeadlineExceeded); }
    void ConnectionLost() override { _networkObserver.SetStatus(GrpcNetworkStatus::ConnectionLost); }
    void ProfileBanned() override { _networkObserver.SetStatus(GrpcNetworkStatus::ProfileBanned); }

private:
    GrpcNetworkObserver& _networkObserver;
};

}  // namespace game
