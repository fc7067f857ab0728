/*
 * Tests commands from the signal that starts them to the handlers that receive their outcome. A
 * raised signal makes a binding run a command through a runner, which takes the command from a
 * factory, logs the start and the end, and yields an output whose status and result code select
 * the handlers. Commands append to the text inside the factory, so one string shows which attempts
 * ran, in what order and with which arguments.
 */
#include <gtest/gtest.h>

#include "engine/tasks/wait.h"
#include "libraries/factory_of.h"
#include "libraries/heard_log.h"
#include "support/commands/command_to_signal_bindings.h"
#include "support/commands/retrying_commands.h"
#include "support/signals/signal_listener.h"

namespace game::support {
namespace {

using namespace engine;

// Follows a script with one letter for each attempt: r asks for a retry, x fails, w waits a second, a digit is the
// result. Three attempts are allowed, a second apart.
class Scripted : public AsyncContextCommandWithRetries<std::string, std::string> {
public:
    explicit Scripted(std::string& trace) : _trace(trace) {}

private:
    // The first attempt starts without this question being asked, so a run traces its first step
    // before any frame. The question about attempt 4 is what ends "rrrr".
    Task<bool> IsAttemptAvailable(int attempt, std::string, CancelToken token) override {
        co_await Seconds(1).ThrowOn(token);
        co_return attempt <= 3;
    }
    Task<ResultCode> OnAttempt(int attempt, std::string context, std::string script, CancelToken token) override {
        _trace += context + std::to_string(attempt);
        // Attempts count from 1, letters from 0. A script shorter than its attempts makes at()
        // throw, which ends the run like any other failure.
        char step = script.at(attempt - 1);
        if (step == 'r') throw AttemptFailedException();
        if (step == 'x') throw std::logic_error("x");
        if (step == 'w') co_await Seconds(1).ThrowOn(token);
        co_return step == 'w' ? 0 : step - '0';
    }
    void OnDispose() override {
        // The base is disposed first, so the exception below reports a failure without leaving the
        // disposal half done.
        AsyncContextCommandWithRetries::OnDispose();
        throw std::logic_error("disposed");
    }

    std::string& _trace;
};

class LibraryCommands : public testing::Test {
protected:
    std::string TraceOf(std::string script) {
        Fetch.Raise(script);
        Loop.RunFor(5);
        // Emptying the text in place keeps the references held by commands valid, and the next
        // trace starts afresh.
        return std::exchange(Factory.Shared, {});
    }

    FrameLoop Loop;
    HeardLog Log;
    // Declared before Runner so that it outlives it: the commands refer to Shared in here.
    FactoryOf<Scripted, std::string> Factory;
    ContextCommandRunner<Scripted, std::string, std::string> Runner{Factory, &Log};
    Signal<std::string> Fetch;
};

TEST_F(LibraryCommands, ASignalRunsARetryingCommandWhoseOutcomeRaisesTheNextSignal) {
    Signal<> done;
    Signal<std::string> gaveUp;
    Signal<FailInfo<int>> failed;
    std::string& trace = Factory.Shared;
    // The handles must be kept, since a listener ends with its handle. The array behind this list
    // lives as long as the variable.
    [[maybe_unused]] auto listeners = {
        Listen(done, [&] { trace += " done"; }), Listen(gaveUp, [&](std::string why) { trace += why; }),
        Listen(failed,
               [&](FailInfo<int> info) { trace += Format(" {0} {1}", info.Param, DescribeException(info.Reason)); })};
    // A key with a result code matches that code alone; the one for Aborted has none and matches
    // by status. Nothing matches (Complete, 7), so the script "7" leaves just "#1".
    CommandOutputHandlers handlers{{{Status::Complete, Results::kDone}, std::make_shared<OnCompleteHandler<>>(done)},
                                   {{Status::Complete, Results::kNumberOfAttemptsExceeded},
                                    std::make_shared<OnCompleteHandler<std::string>>(gaveUp, " gave up")},
                                   {{Status::Aborted}, std::make_shared<OnAbortHandler<int>>(failed, 9)}};
    CommandToSignalBinding binding(0, Fetch, "#", handlers, Runner, &Log);

    EXPECT_EQ(TraceOf("rr0"), "#1#2#3 done");
    EXPECT_EQ(TraceOf("rrrr"), "#1#2#3 gave up");
    EXPECT_EQ(TraceOf("7"), "#1");
    EXPECT_EQ(TraceOf("rx"), "#1#2 9 std::logic_error: x");
    EXPECT_EQ(Log.Take(),
              "Run|Finished (Complete, 0)|Run|Finished (Complete, 255)|Run|Finished (Complete, 7)|"
              "Run|!std::logic_error: x|Finished (Aborted, 0)|");
    EXPECT_TRUE(Log.LastTag.ends_with("::Scripted"));
    // The four runs came one after another, so the runner could use the same command again each
    // time.
    EXPECT_EQ(Factory.Made, 1);

    // This run is still in its one second wait when the binding is disposed, which cancels it. The
    // "0" raised afterwards reaches nobody, so the trace holds only the "#1" of this run.
    Fetch.Raise("w");
    binding.Dispose();
    EXPECT_EQ(TraceOf("0"), "#1");
    EXPECT_EQ(Log.Take(), "Run|Finished (Canceled, 0)|");
    EXPECT_THROW(binding.Dispose(), ObjectDisposedException);
}

TEST_F(LibraryCommands, RunsOverlapAndADisposedRunnerEndsThemAll) {
    // The first run waits inside its attempt, the second between two attempts; disposal has to
    // cancel both kinds of wait. A busy command is not shared, hence two are made.
    Task<Output> first = Runner.Run("a", "w", {}), second = Runner.Run("b", "r", {});
    EXPECT_EQ(Factory.Made, 2);
    Runner.Dispose();
    // Disposing of the runner again does nothing, while a binding throws on its second Dispose.
    Runner.Dispose();
    EXPECT_EQ(first.Result().Status, Status::Canceled);
    EXPECT_EQ(second.Result().Status, Status::Canceled);
    EXPECT_EQ(Log.Take(),
              "Run|Run|Finished (Canceled, 0)|Finished (Canceled, 0)|"
              "!std::logic_error: disposed|!std::logic_error: disposed|");
    EXPECT_THROW(Runner.Run("c", "0", {}).Result(), ObjectDisposedException);
    EXPECT_EQ(Factory.Shared, "a1b1");
}

TEST_F(LibraryCommands, ACancelledCallerStillHasTheCommandRunButGetsNoOutput) {
    CancelSource caller;
    caller.Cancel();
    // The caller's token governs only the task handed back: the command runs to its end and logs
    // its result.
    EXPECT_EQ(Runner.Run("a", "3", caller.Token()).Status(), TaskStatus::Cancelled);
    EXPECT_EQ(Log.Take(), "Run|Finished (Complete, 3)|");

    Scripted command(Factory.Shared);
    EXPECT_THROW(command.Dispose(), std::logic_error);
    // The first Dispose marked the command as disposed although it threw, so this one is silent
    // and Execute is refused before any attempt is traced.
    command.Dispose();
    EXPECT_THROW(command.Execute("b", "0", {}).Result(), ObjectDisposedException);
    EXPECT_EQ(Factory.Shared, "a1");
}

template <class... Args>
struct Noting : SyncCommand<Args...> {
    explicit Noting(std::string& trace) : Trace(trace) {}
    ResultCode OnExecute(Args... args) override {
        // The fold begins with an empty string, so it also works without arguments: none give
        // "()", and 7 and 1 give "(71)".
        Trace += "(" + (std::string() + ... + ToText(args)) + ")";
        return Results::kDone;
    }
    std::string& Trace;
};

template <class... Args>
struct NotingRunner {
    FactoryOf<Noting<Args...>, std::string> Factory;
    CommandRunner<Noting<Args...>, Args...> Runner{Factory};
};

TEST_F(LibraryCommands, BindingsPassDropOrSupplyTheParameter) {
    NotingRunner<> none;
    NotingRunner<int> one;
    NotingRunner<int, int> two;
    Signal<> plain;
    Signal<int> valued;
    // The first number is the priority, lower ones running earlier. A fixed parameter comes before
    // the signal's value: d turns 7 and a raised 1 into "(71)".
    CommandToSignalBinding a(0, plain, {}, none.Runner, nullptr), b(0, valued, {}, one.Runner, nullptr),
        c(1, plain, 7, {}, one.Runner, nullptr), d(0, valued, 7, {}, two.Runner, nullptr);
    // These ignore the signal's value: e runs without arguments, and f passes 8. With priority -1,
    // f comes before b, hence "(8)(1)".
    CommandToSignalDiscardingBinding e(0, valued, {}, none.Runner, nullptr), f(-1, valued, 8, {}, one.Runner, nullptr);
    CommandToSignalExpandingBinding g(0, plain, 2, {}, one.Runner, nullptr), h(0, plain, 7, 2, {}, two.Runner, nullptr);
    valued.Raise(1);
    plain.Raise();
    EXPECT_EQ(none.Factory.Shared + " " + one.Factory.Shared + " " + two.Factory.Shared, "()() (8)(1)(2)(7) (71)(72)");
}

TEST_F(LibraryCommands, AFailingOutputHandlerStopsNoOther) {
    struct Failing : CommandOutputHandler {
        void Invoke(const Output&) override { throw std::logic_error("handler"); }
    };
    auto failing = std::make_shared<Failing>();
    // An empty key matches every output and the Canceled one does not match here, so two of the
    // three handlers run, and each failure is logged on its own.
    CommandToSignalBinding binding(0, Fetch, "", {{{}, failing}, {{Status::Canceled}, failing}, {{}, failing}}, Runner,
                                   &Log);
    Fetch.Raise("0");
    EXPECT_EQ(Log.Take(), "Run|Finished (Complete, 0)|!std::logic_error: handler|!std::logic_error: handler|");
}

}  // namespace
}  // namespace game::support
