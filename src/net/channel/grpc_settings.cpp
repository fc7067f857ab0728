/*
 * Backs the connection settings with files: the record holds paths, and each PEM getter goes
 * through ReadPem at every call, passing its own setting's name for the error.
 */
#include "net/channel/grpc_settings.h"

#include <arpa/inet.h>

#include "engine/records/data_error.h"
#include "engine/records/define.h"
#include "engine/resources/resources.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"

DEFINE_RECORD(game::ServerAddress)
DEFINE_RECORD(game::GrpcSettings)
DEFINE_RECORD(game::GrpcConnectionSetting)

namespace game {

using namespace engine;

namespace {

// With an empty root certificate, gRPC would trust every authority that the system knows.
std::string ReadPem(const std::string& setting, const std::string& file) {
    std::string text = Resources::Current().Read(file, "").value_or("");
    if (Trimmed(text).empty()) throw DataError(setting, Format("the file \"{0}\" is missing or empty", file));
    return text;
}

}  // namespace

bool ServerAddress::IsLoopback() const {
    uint8_t address[4];
    return Host == "localhost" || Host == "[::1]" ||
           (inet_pton(AF_INET, Host.c_str(), address) == 1 && address[0] == 127);
}

std::string GrpcSettings::ClientCrt() const { return ReadPem("clientCrt", clientCrt); }
std::string GrpcSettings::ClientKey() const { return ReadPem("clientKey", clientKey); }
std::string GrpcSettings::ServerCa() const { return ReadPem("serverCa", serverCa); }

}  // namespace game
