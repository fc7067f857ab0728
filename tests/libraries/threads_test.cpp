// tools/thread_check runs this file under the thread sanitizer.
#include <gtest/gtest.h>

#include <semaphore>
#include <thread>

#include "framework/loggers/i_simple_logger.h"
#include "libraries/factory_of.h"
#include "support/async/async_barrier.h"
#include "support/commands/command_to_signal_bindings.h"
#include "support/commands/view_model.h"
#include "support/common/disposable.h"
#include "support/signals/signal_listener.h"
#include "support/utils/collections/thread_safe_queue.h"
#include "support/utils/scheduling/multi_threaded_task_scheduler.h"
#include "support/utils/scheduling/single_threaded_task_scheduler.h"
#include "support/utils/sockets/i_reliable_sock.h"

namespace game::support {
namespace {

using namespace std::chrono_literals;

// Together 2000 rounds, the number that the totals below are built on.
constexpr int kThreads = 4, kRounds = 500;

// Returns only after all rounds are over, because the threads join when the vector is destroyed.
// The callers' references to local variables rely on this. The round itself runs on several
// threads at once.
void OnAllThreads(const std::function<void()>& round) {
    std::vector<std::jthread> threads;
    for (int i = 0; i < kThreads; ++i) {
        threads.emplace_back([&] {
            for (int count = 0; count < kRounds; ++count) round();
        });
    }
}

TEST(Threads, EveryItemReachesExactlyOneTaker) {
    ThreadSafeQueue<int> queue;
    std::atomic<int> sum = 0;
    std::jthread giver([&] {
        for (int item = 0; item < kThreads * kRounds; ++item) queue.Add(item);
    });
    OnAllThreads([&] { sum += queue.Take(); });
    // The items 0 to 1999 add up to 2000 * 1999 / 2 = 1999000; an item lost or handed out in place
    // of another would change the sum.
    EXPECT_EQ(sum, kThreads * kRounds * (kThreads * kRounds - 1) / 2);
    EXPECT_EQ(queue.TryTake(), std::nullopt);
}

TEST(Threads, PoolsLendToOneAtATime) {
    Pool<PacketInfo> packets;
    CoreBufferPool buffers;
    OnAllThreads([&] {
        auto packet = packets.Get();
        // If two threads held the same packet, the second would find it locked. The flag is left
        // set on return, so the pool has to clear it before lending the packet again.
        EXPECT_FALSE(std::exchange(packet->Locked, true));
        ByteArray buffer = buffers.Get(100);
        // A plain write without a lock, so the thread sanitizer would report a buffer lent to two
        // threads at once.
        ++buffer->front();
        buffers.Put(std::move(buffer));
        packets.Put(std::move(packet));
    });
    EXPECT_EQ(buffers.InUse(), 0);
}

struct Counting : SyncCommand<int> {
    explicit Counting(std::atomic<int>& total) : Total(total) {}
    ResultCode OnExecute(int amount) override {
        // Users is deliberately not atomic: it stays correct only if the runner never gives one
        // command to two threads at a time. Counted back down to 0, it also serves as the result
        // code.
        EXPECT_EQ(++Users, 1);
        Total += amount;
        return --Users;
    }
    std::atomic<int>& Total;
    int Users = 0;
};

TEST(Threads, SignalsRunnersAndViewModelsServeAnyThread) {
    FactoryOf<Counting, std::atomic<int>> factory;
    CommandRunner<Counting, int> runner(factory);
    Signal<int> signal;
    CommandToSignalBinding binding(0, signal, {}, runner, nullptr);
    struct : ViewModel<> {
        void Refresh() override { OnPropertyChanged("any"); }
    } shown;
    OnAllThreads([&] {
        // Subscribing and leaving in each round changes the list of handlers while other threads
        // are raising the signal.
        auto listener = Listen(signal, [](int) {});
        signal.Raise(1);
        runner.Run(2, {}).Forget();
        engine::ListenerId id = shown.AddPropertyChanged([](auto&, auto) {});
        shown.Refresh();
        shown.RemovePropertyChanged(id);
    });
    // Each round adds 1 through the binding and 2 through the direct run, so 2000 rounds make
    // 6000.
    EXPECT_EQ(factory.Shared, 3 * kThreads * kRounds);
    // The command finishes within the call, so a thread occupies at most one at a time and four
    // are enough.
    EXPECT_LE(factory.Made, kThreads);
}

TEST(Threads, DisposalRunsOnceAndABarrierOpensFromAnywhere) {
    struct : Disposable {
        void OnDispose() override { ++Times; }
        int Times = 0;
    } once;
    engine::FrameLoop loop;
    AsyncBarrier barrier;
    barrier.Lock();
    AsyncAwaiter<> waiting = barrier.GetAwaiter();
    // Runs on a thread of its own, leaving this one free to drive the loop, whose frames complete
    // the waiting awaiter.
    std::jthread others([&] { OnAllThreads([&] { once.Dispose(), barrier.Unlock(); }); });
    while (!waiting.IsCompleted()) loop.RunFrame(0.01f);
    // Must come before Times is read: it is a plain int, written on another thread.
    others.join();
    EXPECT_EQ(once.Times, 1);
}

// Turns the errors of a scheduler into a queue, so a test can block until the next one arrives.
// Other levels are discarded.
struct ErrorQueue : ISimpleLogger, ThreadSafeQueue<std::string> {
    void SetLogLevel(LogLevel) override {}
    bool IsOn(LogLevel) const override { return true; }
    void Error(std::string_view message) override { Add(std::string(message)); }
    void Error(const std::exception_ptr& exception) override { Add(engine::DescribeException(exception)); }
    void Info(std::string_view) override {}
    void Debug(std::string_view) override {}
    void Warning(std::string_view) override {}
};

template <class T>
struct Schedulers : testing::Test {
    ErrorQueue Errors;
    ThreadSafeQueue<int> Ran;
    std::atomic<int> Count = 0;
    // Declared last so that it is destroyed before the members its tasks use, and optional so that
    // a test can end it early.
    std::optional<T> Scheduler{&Errors};
};
using BothSchedulers = testing::Types<MultiThreadedTaskScheduler, SingleThreadedTaskScheduler>;
TYPED_TEST_SUITE(Schedulers, BothSchedulers);

TYPED_TEST(Schedulers, ATaskRunsOnceWhenItIsDueEvenWithoutItsHandle) {
    auto note = [this](int number) { return [this, number] { this->Ran.Add(number); }; };
    auto start = std::chrono::steady_clock::now();
    // A delay of 2^32 milliseconds, about 50 days, would become 0 if cut to 32 bits and run at
    // once. The next one, INT64_MAX, would overflow if simply added to the current time.
    this->Scheduler->Schedule(note(-1), int64_t{1} << 32);
    this->Scheduler->Schedule(note(-2), INT64_MAX);
    // Schedules from inside a running task, and drops the handle: the task must still run, once,
    // and not before its 40 milliseconds.
    this->Scheduler->ScheduleOnceOnNow([this, note] { this->Scheduler->Schedule(note(1), 40); });
    EXPECT_EQ(this->Ran.Take(), 1);
    EXPECT_GE(std::chrono::steady_clock::now() - start, 40ms);
    std::this_thread::sleep_for(60ms);
    EXPECT_EQ(this->Ran.TryTake(), std::nullopt);
}

TYPED_TEST(Schedulers, AFailingTaskRepeatsUntilItsHandleIsDisposed) {
    // Two permits let the first two runs finish by throwing; the third adds its number and then
    // blocks.
    std::counting_semaphore mayEnd(2);
    auto handle = this->Scheduler->ScheduleOnInterval(
        [&] {
            this->Ran.Add(++this->Count);
            mayEnd.acquire();
            throw std::logic_error("x");
        },
        0, 1);
    while (this->Ran.Take() < 3) EXPECT_TRUE(this->Errors.Take().ends_with("std::logic_error: x"));
    // Time for a fourth run to start wrongly beside the blocked third one; it would raise Count to
    // 4.
    std::this_thread::sleep_for(20ms);
    // The third run is still blocked here, so Dispose must not wait for it: the permits come only
    // on the next line.
    handle->Dispose();
    mayEnd.release(100);
    std::this_thread::sleep_for(20ms);
    this->Scheduler.reset();
    // The handle outlives its scheduler, and disposing of it again must be harmless.
    handle->Dispose();
    EXPECT_EQ(this->Count, 3);
}

TYPED_TEST(Schedulers, ADisposedOneRunsNothing) {
    OnAllThreads([this] {
        // Every hundredth of the 2000 rounds adds a repeating task, so 20 of them, added from
        // several threads, are active when the scheduler is disposed.
        if (++this->Count % 100 == 0) this->Scheduler->ScheduleOnInterval([] {}, 0, 1);
    });
    this->Scheduler->Dispose();
    // Scheduling after disposal does not throw; the task is simply not run.
    this->Scheduler->ScheduleOnceOnNow([this] { this->Ran.Add(1); });
    std::this_thread::sleep_for(20ms);
    EXPECT_EQ(this->Ran.TryTake(), std::nullopt);
}

}  // namespace
}  // namespace game::support
