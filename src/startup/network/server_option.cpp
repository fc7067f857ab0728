#include "startup/network/server_option.h"

#include "engine/container/container.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "net/channel/grpc_connection.h"
#include "net/channel/grpc_settings.h"
#include "startup/network/data_download_settings.h"

using namespace engine;

namespace game {
namespace {

ServerAddress ReadAddress(const std::string& text) {
    size_t colon = text.rfind(':');
    uint16_t port = colon == std::string::npos ? 0 : ParseNumber<uint16_t>(text.substr(colon + 1)).value_or(0);
    if (colon == 0 || port == 0) throw std::invalid_argument(Format("--server takes HOST:PORT, not \"{0}\"", text));
    return {text.substr(0, colon), port};
}

}  // namespace

void ServerOption::ApplyTo(Container& project) const {
    if (Address.empty() && Keys.empty()) return;
    auto& server = project.Resolve<GrpcSettings>();
    server.serverAddress = ReadAddress(Address);
    server.insecureAccess = Keys.empty();
    if (server.insecureAccess && !server.serverAddress.IsLoopback()) {
        throw std::invalid_argument(
            Format("{0} is not this machine; add --server-keys FOLDER", server.serverAddress.Host));
    }
    server.serverCa = absolute(Keys / "ca.crt");
    server.clientCrt = absolute(Keys / "client.crt");
    server.clientKey = absolute(Keys / "client.key");
    // Read here, so that a missing key is reported on the command line and not by the loading screen.
    ToCredentials(server);

    auto& download = project.Resolve<DataDownloadSettings>();
    download.DownloadConfigsOnMapLoading = download.UseRemoteSave = download.TryPreloadSave = true;
}

}  // namespace game
