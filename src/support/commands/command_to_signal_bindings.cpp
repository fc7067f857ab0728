#include "support/commands/command_to_signal_bindings.h"

namespace game::support {

using namespace engine;

SignalBinding::~SignalBinding() {
    if (!_state->TokenSource.IsCancelled()) Guarded("signal binding", [this] { Dispose(); });
}

void SignalBinding::Dispose() {
    _subscription->Dispose();
    if (_state->TokenSource.IsCancelled()) throw ObjectDisposedException("the binding");
    _state->TokenSource.Cancel();
}

Task<> SignalBinding::RunAsync(std::shared_ptr<State> state, std::function<Task<Output>(CancelToken)> run) {
    auto logException = [logger = state->Logger](const std::exception_ptr& failure) {
        if (logger) logger->LogException(failure);
    };
    try {
        Output output = co_await run(state->TokenSource.Token());
        CommandToSignalBindingUtils::SendOutput(output, state->Handlers, logException);
    } catch (const TaskCancelled&) {
    } catch (...) {
        logException(std::current_exception());
    }
}

}  // namespace game::support
