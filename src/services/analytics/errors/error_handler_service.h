#pragma once

#include "services/analytics/errors/i_error_handler_service.h"

namespace game {

class AnalyticsService;
class FlowGrpcClient;

// Sends the event "errors", and uploads the recent log.
class ErrorHandlerService final : public IErrorHandlerService {
public:
    ErrorHandlerService(AnalyticsService& analytics, FlowGrpcClient& client) : _analytics(analytics), _client(client) {}
    void SendErrorInfo(std::string_view type, std::string_view place, std::string_view details) override;

private:
    AnalyticsService& _analytics;
    FlowGrpcClient& _client;
};

}  // namespace game
