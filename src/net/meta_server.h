#pragma once

#include <string>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/tasks/task.h"
#include "save/config/config_serializer.h"
#include "support/server/i_config_content.h"

// What start-up and error reports ask of the meta server, and the answers of a game that has none.
namespace game {

// The logged-in player.
struct ServerProfileInfo {
    std::string ProfileId;
    engine::OrderedMap<std::string, std::string> AbGroups;  // by test
};

class IGrpcConnection {
public:
    virtual ~IGrpcConnection() = default;
    virtual void OpenChannel() = 0;
    virtual bool IsChannelOpen() const = 0;
};

class IAuthenticationService {
public:
    virtual ~IAuthenticationService() = default;
    virtual engine::Task<bool> TryLogIn() = 0;
};

enum class ValidationResult { Ok, Outdated, Invalid };

class IFlowUpdateService {
public:
    virtual ~IFlowUpdateService() = default;
    virtual engine::Task<ValidationResult> CheckVersion() = 0;
};

class IFlowConfigService {
public:
    virtual ~IFlowConfigService() = default;
    // The shipped records with the server's changes. Fails with a ConnectionException when the server can't be reached.
    virtual engine::Task<ConfigRecords> Get(IConfigContent& shipped, std::vector<std::string> abGroups) = 0;
    // The same with the changes of the last download.
    virtual engine::Task<ConfigRecords> GetCached(IConfigContent& shipped) = 0;
};

class IAppLogsService {
public:
    virtual ~IAppLogsService() = default;
    // Uploads the recent log.
    virtual engine::Task<> SendLogs(std::string description) = 0;
};

// Which save a start begins with.
class ISaveChoice {
public:
    virtual ~ISaveChoice() = default;
    // Gives a new installation the shipped starting save.
    virtual engine::Task<> TryPreloadSave() = 0;
    virtual engine::Task<> ChooseLocalOrServerSave() = 0;
};

class NoMetaServer : public IGrpcConnection,
                     public IAuthenticationService,
                     public IFlowUpdateService,
                     public IFlowConfigService,
                     public IAppLogsService,
                     public ISaveChoice {
public:
    void OpenChannel() override {}
    bool IsChannelOpen() const override { return false; }
    engine::Task<bool> TryLogIn() override { return engine::DoneTask(false); }
    engine::Task<ValidationResult> CheckVersion() override { return engine::DoneTask(ValidationResult::Ok); }
    engine::Task<ConfigRecords> Get(IConfigContent& shipped, std::vector<std::string>) override {
        return GetCached(shipped);
    }
    engine::Task<ConfigRecords> GetCached(IConfigContent& shipped) override { return shipped.GetContent(); }
    engine::Task<> SendLogs(std::string) override { return engine::DoneTask(); }
    engine::Task<> TryPreloadSave() override { return engine::DoneTask(); }
    engine::Task<> ChooseLocalOrServerSave() override { return engine::DoneTask(); }
};

}  // namespace game
