/*
 * Tests coroutine tasks and the frame loop that wakes them. A task runs at once inside the call
 * until it meets something unfinished; after that, whoever ends the wait resumes it, be it a
 * source, a cancel token or a frame. Results, exceptions and cancellation all travel through the
 * task to its awaiter. The loop is stepped by hand, which makes the order of waits exact.
 */
#include "engine/tasks/task.h"

#include <gtest/gtest.h>

#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/tasks/wait.h"

namespace {

using namespace engine;

Task<int> Double(Task<int> inner) { co_return 2 * co_await inner; }
Task<int> Three() { co_return 3; }
Task<> Fails() {
    throw std::runtime_error("broken");
    // Unreachable, but it makes this function a coroutine. Without it the exception would leave
    // the call itself instead of being kept in the task.
    co_return;
}

TEST(Task, RunsInsideTheCallToItsFirstRealWait) { EXPECT_EQ(Double(Double(Three())).Result(), 12); }

TEST(Task, WaitersGoOnInOrderInsideTheCallThatEndsIt) {
    TaskSource<std::string> source;
    std::vector<std::string> heard;
    // The name is taken by value, so it lives in the coroutine's frame while the task waits.
    auto listen = [&](std::string name) -> Task<> { heard.push_back(name + co_await source.Task()); };
    listen("a").Forget();
    listen("b").Forget();
    EXPECT_TRUE(heard.empty());
    // Both listeners run before TrySet returns, in the order in which they began to wait.
    EXPECT_TRUE(source.TrySet("!"));
    EXPECT_EQ(heard, (std::vector<std::string>{"a!", "b!"}));
    EXPECT_FALSE(source.TrySet("?"));
}

TEST(Task, TheSameExceptionReachesTheAwaiterAndOnlyAnUnseenOneTheLog) {
    std::vector<std::string> logged;
    LogHook hook([&](const LogEntry& entry) { logged.push_back(entry.Text); });
    auto outer = []() -> Task<std::string> {
        try {
            co_await Fails();
        } catch (const std::runtime_error& e) {
            co_return e.what();
        }
        co_return "";
    };
    // The exception was caught by an awaiter, so it counts as seen and must not be logged.
    EXPECT_EQ(outer().Result(), "broken");
    EXPECT_TRUE(logged.empty());
    // Keeps the expected error out of the test output; the hook still receives it.
    SetLogToConsole(false);
    Fails().Forget();
    SetLogToConsole(true);
    EXPECT_EQ(logged, std::vector<std::string>{"std::runtime_error: broken"});
}

TEST(Task, ADroppedSourceCancelsWhoeverWaits) {
    auto source = std::make_unique<TaskSource<>>();
    // The lambda captures nothing on purpose: the closure is gone after this statement, while
    // parameters are kept in the coroutine's frame.
    Task<> waiting = [](Task<> task) -> Task<> { co_await task; }(source->Task());
    source.reset();
    EXPECT_EQ(waiting.Status(), TaskStatus::Cancelled);
}

TEST(Task, MoveOnlyResultsReachTheAwaiter) {
    auto make = []() -> Task<std::unique_ptr<int>> { co_return std::make_unique<int>(5); };
    auto read = [&]() -> Task<int> { co_return *(co_await make()); };
    EXPECT_EQ(read().Result(), 5);
}

TEST(Wait, EndsInALaterFrameAndInOrder) {
    FrameLoop loop;
    std::vector<int> order;
    auto run = [&](int id, float seconds) -> Task<> {
        co_await Seconds(seconds);
        order.push_back(id);
        co_await NextFrame();
        order.push_back(id * 10);
    };
    run(1, 0.1f).Forget();
    run(2, 0.0f).Forget();
    run(3, 0.1f).Forget();
    // Even a wait of zero seconds does not end inside the call; it needs a frame.
    EXPECT_TRUE(order.empty());
    loop.RunFrame(0.05f);
    EXPECT_EQ(order, std::vector<int>{2});
    // 0.11 s have passed, so 1 and 3 are due, in the order they started, followed by the
    // next-frame wait that 2 began one frame ago. The waits that 1 and 3 begin now are left for
    // the following frame.
    loop.RunFrame(0.06f);
    EXPECT_EQ(order, (std::vector<int>{2, 1, 3, 20}));
    loop.RunFrame(0.01f);
    EXPECT_EQ(order, (std::vector<int>{2, 1, 3, 20, 10, 30}));
}

TEST(Wait, CancellingEndsItAtOnceAsTheWaiterChose) {
    FrameLoop loop;
    CancelSource outer;
    // Linked to outer, so cancelling outer must reach both waits through this source.
    CancelSource cancel({outer.Token()});
    Task<bool> early = [](CancelToken token) -> Task<bool> {
        co_return co_await Seconds(9).ReturnEarlyOn(token);
    }(cancel.Token());
    Task<> thrown = [](CancelToken token) -> Task<> { co_await Seconds(9).ThrowOn(token); }(cancel.Token());
    loop.RunFrame(0.1f);
    // No frame runs after this: the waits end inside Cancel, one with the result false, the other
    // by cancelling its task, and both leave the loop's list.
    outer.Cancel();
    ASSERT_TRUE(early.IsFinished());
    EXPECT_FALSE(early.Result());
    EXPECT_EQ(thrown.Status(), TaskStatus::Cancelled);
    EXPECT_EQ(loop.Waits().Size(), 0u);
}

TEST(Wait, AConditionIsTestedFirstAndItsFailureReachesTheTask) {
    FrameLoop loop;
    int tests = 0;
    auto wait = [&]() -> Task<> {
        co_await Until([&] {
            // The first test happens in the call to wait, the second and third in the two frames.
            // The third throws, and the exception ends up in the task and not in RunFrame.
            if (++tests == 3) throw std::runtime_error("no");
            return false;
        });
    };
    Task<> task = wait();
    EXPECT_EQ(tests, 1);
    loop.RunFrame(0.1f);
    loop.RunFrame(0.1f);
    EXPECT_EQ(task.Status(), TaskStatus::Failed);
    EXPECT_TRUE(task.Failure());
}

TEST(FrameLoop, AFailingCallbackDoesNotStopTheFrame) {
    FrameLoop loop;
    SetLogToConsole(false);
    int updates = 0;
    // Registered first, so it throws before the counting callback gets its turn.
    loop.On(Phase::Update, [] { throw std::runtime_error("first"); });
    loop.On(Phase::Update, [&] { ++updates; });
    loop.RunFrame(0.1f);
    SetLogToConsole(true);
    EXPECT_EQ(updates, 1);
}

}  // namespace
