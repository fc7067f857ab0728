#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "save/config/config_serializer.h"

namespace game {

struct PlayerDataDownloadResponse {
    bool IsSuccess = false;
    ConfigRecords Configs;
    std::string Error;
};

// Decides which config records this run uses.
class IPlayerDataDownloadService {
public:
    virtual ~IPlayerDataDownloadService() = default;
    virtual engine::Task<PlayerDataDownloadResponse> Download() = 0;
    // Both do nothing unless a download is pending.
    virtual void RetryDownload() = 0;
    virtual void CancelDownload() = 0;
};

class IPlayerRemoteProfileProvider {
public:
    virtual ~IPlayerRemoteProfileProvider() = default;
    // The id with which the configs were fetched: "local", "no_connection" or the server's.
    virtual const std::string& PlayerID() const = 0;
};

class IPlayerRemoteConfigsProvider {
public:
    virtual ~IPlayerRemoteConfigsProvider() = default;
    virtual const ConfigRecords& Configs() const = 0;
};

}  // namespace game
