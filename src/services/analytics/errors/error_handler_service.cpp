/*
 * Reports an error as an analytics event first, and then uploads the log with the same details.
 */
#include "services/analytics/errors/error_handler_service.h"

#include "engine/loop/frame_loop.h"
#include "net/channel/flow_grpc_client.h"
#include "services/analytics/analytics_service.h"

namespace game {

void ErrorHandlerService::SendErrorInfo(std::string_view type, std::string_view place, std::string_view details) {
    _analytics.SendError(type, place, details);
    // Guarded, so that a failed upload doesn't become a second error for the caller.
    engine::Guarded("log upload", [&] { _client.SendLogsOnError(std::string(details)); });
}

}  // namespace game
