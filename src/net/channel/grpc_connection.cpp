/*
 * Launches the profile client from one set of environment settings. OpenChannel rebuilds the
 * shared metadata first and only then hands over the address and the credentials, so the entries
 * of an earlier session are gone before the new channel exists.
 */
#include "net/channel/grpc_connection.h"

#include "engine/device/device.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "net/channel/flow_grpc_client.h"
#include "net/channel/grpc_settings.h"
#include "net/metadata/grpc_extensions.h"
#include "net/metadata/metadata_provider.h"

namespace game {

using namespace engine;

// Reads the PEM texts only for an encrypted channel. A missing file then throws before the client
// is touched, whereas insecure access needs no files.
ChannelCredentials ToCredentials(const IEnvironmentInfo& envInfo) {
    if (envInfo.InsecureAccess()) return std::nullopt;
    return TlsCredentials{envInfo.ServerCa(), envInfo.ClientCrt(), envInfo.ClientKey()};
}

void GrpcConnection::OpenChannel() {
    const ServerAddress& address = _envInfo.ProfileServerAddress();
    if (address.Host.empty()) return;
    ResetHeaders();
    LogInfo(Format("[GRPC] Launch profile client ({0}:{1}, insecure = {2})", address.Host, address.Port,
                   _envInfo.InsecureAccess()));
    _client.OpenChannel(address, ToCredentials(_envInfo));
    LogInfo("[GRPC] Profile client launched");
}

void GrpcConnection::ResetHeaders() {
    using namespace GrpcExtensions;
    // Without this, an entry that the setters below don't write would survive from before.
    _metadata.Entries().clear();
    SetVersion(_metadata, Device::kApplicationVersion);
    SetPlatform(_metadata);
    SetStore(_metadata);
    SetSecretKey(_metadata, "");
    SetPlayerId(_metadata, "");
    SetClientZoneOffset(_metadata);
}

}  // namespace game
