#pragma once

#include "support/commands/command_output_handlers.h"
#include "support/commands/command_runner.h"

// Runs a command whenever a signal is raised, and passes its output to the handlers. Every kind of binding exists
// without and with a context. The runner must outlive the binding.
namespace game::support {

class SignalBinding : public engine::IDisposable {
public:
    static constexpr int kDefaultPriority = 0;

    ~SignalBinding() override;
    SignalBinding(const SignalBinding&) = delete;
    // Ends the subscription and cancels the runs in progress. A second call throws.
    void Dispose() final;

protected:
    // run: Task<Output>(CancelToken, the signal's parameter)
    template <class... SignalParam, class Run>
    SignalBinding(int priority, ISignal<SignalParam...>& signal, CommandOutputHandlers handlers, ILogger* logger,
                  Run run)
        : _state(std::make_shared<State>(std::move(handlers), logger)) {
        auto invoke = [state = _state, run](const SignalParam&... param) {
            // The references to both are used only before the first wait of the run.
            RunAsync(state, [&](engine::CancelToken token) { return run(token, param...); }).Forget();
        };
        _subscription = signal.Subscribe(std::make_shared<SignalHandler<SignalParam...>>(priority, invoke));
    }

private:
    // Shared with the runs, which nothing else keeps alive.
    struct State {
        State(CommandOutputHandlers handlers, ILogger* logger) : Handlers(std::move(handlers)), Logger(logger) {}

        const CommandOutputHandlers Handlers;
        ILogger* const Logger;
        engine::CancelSource TokenSource;
    };

    static engine::Task<> RunAsync(std::shared_ptr<State> state,
                                   std::function<engine::Task<Output>(engine::CancelToken)> run);

    const std::shared_ptr<State> _state;
    std::shared_ptr<Subscription> _subscription;
};

// Passes the signal's parameter, if it has one, to the command.
class CommandToSignalBinding final : public SignalBinding {
public:
    template <class TCommand, class... Param>
    CommandToSignalBinding(int priority, ISignal<Param...>& signal, CommandOutputHandlers handlers,
                           ICommandRunner<TCommand, Param...>& runner, ILogger* logger)
        : SignalBinding(
              priority, signal, std::move(handlers), logger,
              [&runner](engine::CancelToken token, const Param&... param) { return runner.Run(param..., token); }) {}

    template <class TCommand, class TCommandContext, class TContext, class... Param>
    CommandToSignalBinding(int priority, ISignal<Param...>& signal, TContext context, CommandOutputHandlers handlers,
                           ICommandRunner<TCommand, TCommandContext, Param...>& runner, ILogger* logger)
        : SignalBinding(priority, signal, std::move(handlers), logger,
                        [&runner, context](engine::CancelToken token, const Param&... param) {
                            return runner.Run(context, param..., token);
                        }) {}
};

// Doesn't pass the signal's parameter to the command.
class CommandToSignalDiscardingBinding final : public SignalBinding {
public:
    template <class TCommand, class TParam>
    CommandToSignalDiscardingBinding(int priority, ISignal<TParam>& signal, CommandOutputHandlers handlers,
                                     ICommandRunner<TCommand>& runner, ILogger* logger)
        : SignalBinding(priority, signal, std::move(handlers), logger,
                        [&runner](engine::CancelToken token, const TParam&) { return runner.Run(token); }) {}

    template <class TCommand, class TCommandContext, class TContext, class TParam>
    CommandToSignalDiscardingBinding(int priority, ISignal<TParam>& signal, TContext context,
                                     CommandOutputHandlers handlers, ICommandRunner<TCommand, TCommandContext>& runner,
                                     ILogger* logger)
        : SignalBinding(
              priority, signal, std::move(handlers), logger,
              [&runner, context](engine::CancelToken token, const TParam&) { return runner.Run(context, token); }) {}
};

// The signal has no parameter; the command gets a fixed one.
class CommandToSignalExpandingBinding final : public SignalBinding {
public:
    template <class TCommand, class TParam>
    CommandToSignalExpandingBinding(int priority, ISignal<>& signal, std::type_identity_t<Parameter<TParam>> param,
                                    CommandOutputHandlers handlers, ICommandRunner<TCommand, TParam>& runner,
                                    ILogger* logger)
        : SignalBinding(priority, signal, std::move(handlers), logger,
                        [&runner, param](engine::CancelToken token) { return runner.Run(param.Value, token); }) {}

    template <class TCommand, class TCommandContext, class TContext, class TParam>
    CommandToSignalExpandingBinding(int priority, ISignal<>& signal, TContext context,
                                    std::type_identity_t<Parameter<TParam>> param, CommandOutputHandlers handlers,
                                    ICommandRunner<TCommand, TCommandContext, TParam>& runner, ILogger* logger)
        : SignalBinding(priority, signal, std::move(handlers), logger,
                        [&runner, context, param](engine::CancelToken token) {
                            return runner.Run(context, param.Value, token);
                        }) {}
};

}  // namespace game::support
