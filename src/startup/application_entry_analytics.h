/*
 * Declares the reporter that ApplicationEntry uses during start and release, with one path for
 * progress and one for errors.
 */
#pragma once

#include <exception>
#include <string_view>

#include "startup/loading_step.h"

namespace game {

class AnalyticsService;
class IErrorHandlerService;

// Reports the steps of a start, and what fails in it.
class ApplicationEntryAnalytics {
public:
    // Both services are kept by reference and must outlive this object.
    ApplicationEntryAnalytics(AnalyticsService& analytics, IErrorHandlerService& errorHandler)
        : _analytics(analytics), _errorHandler(errorHandler) {}

    void Init();
    // A step without a name is logged as an error instead of thrown, so it can't interrupt the
    // start.
    void SendLoadingStep(LoadingStep step);
    void LogLoadingError(std::string_view serviceName, int index, const std::exception_ptr& exception, bool isRegular);
    void LogReleaseError(std::string_view serviceName, int index, const std::exception_ptr& exception);
    void LogError(std::string_view type, std::string_view place, std::string_view details);

private:
    AnalyticsService& _analytics;
    IErrorHandlerService& _errorHandler;
};

}  // namespace game
