#pragma once

#include <string>
#include <vector>

#include "engine/records/describe.h"

namespace game {

struct ServerAddress {
    std::string Host;  // empty: the game has no server
    int Port = 0;

    bool IsLoopback() const;

    RECORD(ServerAddress, Host, Port)
};

class IEnvironmentInfo {
public:
    virtual ~IEnvironmentInfo() = default;
    virtual const ServerAddress& ProfileServerAddress() const = 0;
    virtual bool InsecureAccess() const = 0;
    // Certificates and keys in PEM. A file that is missing or empty throws a DataError.
    virtual std::string ClientCrt() const = 0;
    virtual std::string ClientKey() const = 0;
    virtual std::string ServerCa() const = 0;
};

class IClientConfig {
public:
    virtual ~IClientConfig() = default;
    virtual int TimeoutMs() const = 0;
};

// One meta server.
struct GrpcSettings final : IEnvironmentInfo, IClientConfig {
    ServerAddress serverAddress;
    int timeoutMs = 5000;  // of every call
    bool insecureAccess = false;
    // Paths below content/, or absolute ones. The keys are supplied with a build and never kept in the sources.
    std::string clientCrt;
    std::string clientKey;
    std::string serverCa;

    const ServerAddress& ProfileServerAddress() const override { return serverAddress; }
    bool InsecureAccess() const override { return insecureAccess; }
    std::string ClientCrt() const override;
    std::string ClientKey() const override;
    std::string ServerCa() const override;
    int TimeoutMs() const override { return timeoutMs; }

    RECORD(GrpcSettings, serverAddress, timeoutMs, insecureAccess, clientCrt, clientKey, serverCa)
};

// The servers that DataDownloadSettings chooses from.
struct GrpcConnectionSetting {
    std::vector<GrpcSettings> DevSettings;
    GrpcSettings ProdSettings;

    RECORD(GrpcConnectionSetting, DevSettings, ProdSettings)
};

}  // namespace game
