#pragma once

#include "net/calls/grpc_service.h"
#include "net/logs/app_logs_collector.h"
#include "net/protocol/channel.h"

namespace game {

class IAuthenticationService;
class ISaveDataRepository;
struct AppLogsSettings;

// Uploads the recent log together with the save. So it works only after a log-in, and when there is a save.
class IFlowAppLogService {
public:
    virtual ~IFlowAppLogService() = default;
    // Throws when the upload fails.
    virtual engine::Task<> SendLogsForDebug(std::string details, bool sendLogs, bool sendWarnings, bool sendErrors) = 0;
    // Never throws. Drops an error that comes too soon after the last one.
    virtual engine::Task<> SendLogsOnError(std::string details, bool tryAgainOnFailed) = 0;
};

class FlowAppLogService final : public GrpcService<AppLogServiceClient>, public IFlowAppLogService {
public:
    FlowAppLogService(AppLogServiceClient serviceClient, INetworkErrorHandlerProvider& networkErrorHandlerProvider,
                      ILogger& logger, IClientConfig& config, IMetadataProvider& metadata,
                      ISaveDataRepository& dataRepository, AppLogsSettings& appLogsSettings,
                      IAuthenticationService& authentication);

    engine::Task<> SendLogsForDebug(std::string details, bool sendLogs, bool sendWarnings, bool sendErrors) override;
    engine::Task<> SendLogsOnError(std::string details, bool tryAgainOnFailed) override;

private:
    struct SentError {
        double Time;  // real seconds since the start
        std::string Text;
    };

    void OnDispose() override;
    engine::Task<> SendLogs(std::string details, std::string appLogs, DtoSave::Request::LogType type);

    const ISaveDataRepository& _dataRepository;
    const AppLogsSettings& _appLogsSettings;
    const IAuthenticationService& _authentication;
    AppLogsCollector _logs{200};
    std::vector<SentError> _lastErrors;
    double _lastErrorSendTime = 0;
};

}  // namespace game
