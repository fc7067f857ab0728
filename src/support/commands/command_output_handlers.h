#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "support/commands/output.h"
#include "support/signals/signal.h"

namespace game::support {

class ICommandOutputHandler {
public:
    virtual ~ICommandOutputHandler() = default;
    virtual void Invoke(const Output& output) = 0;
};

class CommandOutputHandler : public ICommandOutputHandler {
protected:
    CommandOutputHandler() = default;
};

// The handlers by the outputs that they handle: those with the same Status and Result.
using CommandOutputHandlers = std::vector<std::pair<Output, std::shared_ptr<ICommandOutputHandler>>>;

namespace CommandToSignalBindingUtils {
// Calls all handlers that match, in order. Their exceptions go to logException.
void SendOutput(const Output& output, const CommandOutputHandlers& commandOutputHandlers,
                const std::function<void(const std::exception_ptr&)>& logException);
}  // namespace CommandToSignalBindingUtils

// Raises a signal for every output that it gets. The signal must outlive it.
template <class... Param>
class SignalTrigger : public CommandOutputHandler {
public:
    void Invoke(const Output& output) final {
        std::apply([this](const Param&... param) { _signal.Raise(param...); }, ToSignalParam(output));
    }

protected:
    explicit SignalTrigger(ISignal<Param...>& signal) : _signal(signal) {}
    virtual std::tuple<Param...> ToSignalParam(const Output& output) const = 0;

private:
    ISignal<Param...>& _signal;
};

// Raises the signal with a fixed value, or with none.
template <class... Param>
class OnCompleteHandler final : public SignalTrigger<Param...> {
public:
    explicit OnCompleteHandler(ISignal<Param...>& signal, Param... param)
        : SignalTrigger<Param...>(signal), _param(std::move(param)...) {}

private:
    std::tuple<Param...> ToSignalParam(const Output&) const override { return _param; }

    const std::tuple<Param...> _param;
};

// FailInfo<> or FailInfo<TParam>.
template <class... Fixed>
struct FailInfo {
    std::exception_ptr Reason;
};
template <class TParam>
struct FailInfo<TParam> {
    std::exception_ptr Reason;
    TParam Param;
};

// Raises the signal with the output's exception, and with a fixed value if there is one.
template <class... Param>
class OnAbortHandler final : public SignalTrigger<FailInfo<Param...>> {
public:
    explicit OnAbortHandler(ISignal<FailInfo<Param...>>& signal, Param... param)
        : SignalTrigger<FailInfo<Param...>>(signal), _info{nullptr, std::move(param)...} {}

private:
    std::tuple<FailInfo<Param...>> ToSignalParam(const Output& output) const override {
        FailInfo<Param...> info = _info;
        info.Reason = output.Exception;
        return {info};
    }

    const FailInfo<Param...> _info;
};

}  // namespace game::support
