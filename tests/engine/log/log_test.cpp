/*
 * Checks what the log passes on to hooks, the console and stack traces. A LogHook receives each
 * entry; entries from another thread wait until the FrameLoop runs a frame on the game's thread.
 * RecordedLog collects the lines for comparison.
 */
#include "engine/log/log.h"

#include <gtest/gtest.h>

#include <thread>

#include "engine/log/console_log.h"
#include "engine/log/stack_trace.h"
#include "engine/loop/frame_loop.h"
#include "engine/strings/strings.h"
#include "engine/tasks/wait.h"
#include "support/recorded_log.h"

using namespace engine;

namespace {

// Without noinline the function could merge into its caller, and its name might be lost from the
// trace.
[[gnu::noinline]] void SpillTheJam() { throw std::invalid_argument("sticky"); }
[[gnu::noinline]] void BurnTheToast(volatile int* toaster) { *toaster = 9; }

TEST(Log, AnExceptionTellsWhereItWasThrownHoweverFarItHasCome) {
    RecordedLog log;
    FrameLoop loop;
    LogEntry heard;
    LogHook hook([&heard](const LogEntry& entry) { heard = entry; });
    auto cook = []() -> Task<> {
        co_await NextFrame();
        SpillTheJam();
    };
    // The exception crosses a second coroutine before Forget reports it. The task is a parameter,
    // not a capture, so it lives in the coroutine's frame and outlasts the temporary lambda.
    [](Task<> cooking) -> Task<> { co_await cooking; }(cook()).Forget();
    loop.RunFrame(0);
    EXPECT_EQ(heard.Text, "std::invalid_argument: sticky");
    std::string innermost = Split(heard.StackTrace, '\n').at(0);
    EXPECT_TRUE(Contains(innermost, "SpillTheJam") && Contains(innermost, " log_test.cpp:")) << heard.StackTrace;

    EXPECT_EQ(StackTraceOf(std::make_exception_ptr(std::invalid_argument("never thrown"))), "");
}

TEST(LogDeathTest, ACrashTellsWhereToo) { EXPECT_DEATH(BurnTheToast(nullptr), "BurnTheToast.*log_test.cpp:"); }

TEST(Log, APlayersTerminalHasOnlyWhatWentWrong) {
    SetLeastKindOnConsole(LogKind::Error);
    testing::internal::CaptureStderr();
    LogWarning("toasting");
    LogError("burnt");
    // The least kind outlives the test, so it is set back for those that follow.
    SetLeastKindOnConsole(LogKind::Info);
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "error: burnt\n");
}

TEST(Log, HooksHearOtherThreadsOnTheGamesThreadAndNeverThemselves) {
    RecordedLog log;
    FrameLoop loop;
    std::vector<std::thread::id> heardOn;
    LogHook hook([&heardOn](const LogEntry&) {
        heardOn.push_back(std::this_thread::get_id());
        LogInfo("echo");
    });
    std::thread([&loop] {
        LogWarning("from afar");
        loop.Post([] { LogInfo("posted"); });
    }).join();
    EXPECT_EQ(log.Take(), "");
    loop.RunFrame(0);
    // Each "echo" is logged by the hook itself and recorded, but doesn't call the hook again: four
    // lines, two calls.
    EXPECT_EQ(log.Take(), "warning: from afar\necho\nposted\necho\n");
    EXPECT_EQ(heardOn, std::vector(2, std::this_thread::get_id()));
}

}  // namespace
