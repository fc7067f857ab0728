/*
 * Sends logs to the server on request, with three switches for plain logs, warnings and errors.
 * The switches have no handlers: their state is read when SendLogs runs.
 */
#include "debug/cheats/send_logs_cheats.h"

#include <stdexcept>

#include "net/channel/flow_grpc_client.h"
#include "net/logs/flow_app_log_service.h"

namespace game {

void SendLogsCheats::Describe(CheatPage<SendLogsCheats>& page) {
    page.Switch("SendLogs", &SendLogsCheats::_sendLogs);
    page.Switch("SendWarnings", &SendLogsCheats::_sendWarnings);
    page.Switch("SendErrors", &SendLogsCheats::_sendErrors);
    page.Operation("Send logs", &SendLogsCheats::SendLogs);
}

engine::Task<> SendLogsCheats::SendLogs() {
    FlowGrpcClient& server = Service<FlowGrpcClient>();
    // This isn't a coroutine, so the exception comes out of the call itself and not from awaiting
    // the task.
    if (!server.HasChannel()) throw std::runtime_error("No server to send logs to: start the game with --server.");
    return server.GetService<IFlowAppLogService>().SendLogsForDebug("Sending logs from cheats", _sendLogs.IsOn,
                                                                    _sendWarnings.IsOn, _sendErrors.IsOn);
}

}  // namespace game
