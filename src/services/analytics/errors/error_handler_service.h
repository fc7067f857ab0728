#pragma once

#include "services/analytics/errors/i_error_handler_service.h"

namespace game {

class AnalyticsService;
class IAppLogsService;

// Sends the event "errors" and has the recent log uploaded.
class ErrorHandlerService final : public IErrorHandlerService {
public:
    ErrorHandlerService(AnalyticsService& analytics, IAppLogsService& logs) : _analytics(analytics), _logs(logs) {}
    void SendErrorInfo(std::string_view type, std::string_view place, std::string_view details) override;

private:
    AnalyticsService& _analytics;
    IAppLogsService& _logs;
};

}  // namespace game
