/*
 * Turns loading steps into numbered, named analytics events, and failures of services into two
 * reports each: a coloured line for the log and a plain one for the error handler. Init is passed
 * on to the analytics service, and ApplicationEntry calls it before it sends the first step.
 */
#include "startup/application_entry_analytics.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/utils/colored.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/errors/i_error_handler_service.h"

using namespace engine;

namespace game {
namespace {

// Indexed by LoadingStep.
constexpr std::string_view kStepNames[] = {"initial",
                                           "consent_received",
                                           "logged_in",
                                           "version_validated",
                                           "profile_data_received",
                                           "save_data_received",
                                           "game_scene_loading_started",
                                           "game_scene_loading_finished",
                                           "game_scene_activated",
                                           "services_initialization_started",
                                           "save_loading_started",
                                           "save_loading_finished",
                                           "services_initialization_finished",
                                           "game_scene_initialized",
                                           "level_loaded"};

}  // namespace

void ApplicationEntryAnalytics::Init() { _analytics.Init(); }

void ApplicationEntryAnalytics::SendLoadingStep(LoadingStep step) {
    int index = static_cast<int>(step);
    // There are 15 names, so indices 0 to 14 pass. A step added to the enum without a name is
    // logged and not sent.
    if (index < 0 || index >= std::ssize(kStepNames)) {
        // The namespace is needed: inside this class a bare LogError means the member with three
        // arguments, which hides the function of the engine.
        return engine::LogError(Format("Cant' send step {0} (index: {1}). Message doesn't exist", step, index));
    }
    // Both the number and the name are sent, so the names must stay in the order of the enum. A
    // step inserted in the middle shifts the numbers of all that follow.
    _analytics.SendLoading(index, kStepNames[index], "");
}

// isRegular tells which attempt failed: true for Init, false for CleanInit. One service can
// therefore be reported twice in a single start.
void ApplicationEntryAnalytics::LogLoadingError(std::string_view serviceName, int index,
                                                const std::exception_ptr& exception, bool isRegular) {
    std::string failure = DescribeException(exception);
    engine::LogError(Format("{0} {1} Default init: {2} with error : {3}",
                            Colored(Format("Failed loading {0} service", index), "red"), Colored(serviceName, "green"),
                            isRegular, failure));
    LogError("service_init_error", "loading_screen",
             Format("{0}:{1}; Default init: {2}; {3}", serviceName, index, isRegular, failure));
}

void ApplicationEntryAnalytics::LogReleaseError(std::string_view serviceName, int index,
                                                const std::exception_ptr& exception) {
    std::string failure = DescribeException(exception);
    engine::LogError(Format("{0} {1} with error : {2}", Colored(Format("Failed unloading {0} service", index), "red"),
                            Colored(serviceName, "green"), failure));
    // The details carry no colour. For a service "Shop" at index 3 that fails with "timeout", they
    // read "Shop:3; timeout".
    LogError("service_release_error", "loading_screen", Format("{0}:{1}; {2}", serviceName, index, failure));
}

// Both reports of a failed service reach the error handler through here, while the log is written
// by the callers.
void ApplicationEntryAnalytics::LogError(std::string_view type, std::string_view place, std::string_view details) {
    _errorHandler.SendErrorInfo(type, place, details);
}

}  // namespace game
