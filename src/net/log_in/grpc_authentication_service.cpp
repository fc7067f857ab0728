/*
 * Runs the log-in by device id and remembers its outcome. Without a channel it stops before it
 * touches the id or the headers.
 */
#include "net/log_in/grpc_authentication_service.h"

#include "engine/device/device.h"
#include "net/channel/flow_grpc_client.h"
#include "net/log_in/flow_profile_create_service.h"
#include "net/metadata/grpc_extensions.h"

namespace game {

using namespace engine;

Task<bool> GrpcAuthenticationService::TryLogIn() {
    // Reset first, so a repeated attempt counts as logged out while it waits.
    _isLoggedIn = false;
    if (!_client.HasChannel()) co_return false;
    _profileId = Device::Current().Id();
    // Entries are appended, so ids of earlier log-ins must go. The device's id serves until
    // CreateProfile appends the server's.
    GrpcExtensions::RemoveAll(_metadata, GrpcHeaderId::kPlayerId);
    GrpcExtensions::SetPlayerId(_metadata, _profileId);
    _isLoggedIn = co_await _client.GetService<IFlowProfileCreateService>().CreateProfile(_profileId, &_serverProfile);
    co_return _isLoggedIn;
}

}  // namespace game
