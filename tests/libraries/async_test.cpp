/*
 * Tests the asynchronous helpers under a frame loop and a set clock, so time passes as a test runs
 * the loop or moves the clock. The coroutines here start at the call and run up to their first
 * wait, which is why a trace or status can be checked before any frame. Operations write their
 * names into one shared trace as they begin, and the order of the letters shows what the queue
 * ran.
 */
#include "engine/space/collider.h"
#include "support/async/async_barrier.h"
#include "support/async/async_operation_task.h"
#include "support/async/execution_queue.h"
#include "support/async/linked_tokens.h"
#include "support/common/availability.h"
#include "support/common/expiration.h"
#include "support/common/factories.h"
#include "support/engine_fixture.h"

namespace game::support {
namespace {

using namespace engine;

class LibraryAsync : public EngineTest {
protected:
    // An operation that takes a second. One with a name in capitals fails; "deaf" ignores its token.
    struct Work : IOperation {
        Work(std::string name, std::string& trace) : Name(std::move(name)), Trace(trace) {}
        Task<> Execute(CancelToken token) override {
            Trace += Name;
            if (Name == "deaf") token = {};
            co_await Seconds(1).ThrowOn(token);
            // Capitals come before 'a' in ASCII, so "C" fails after its second while "a" and "d"
            // can end normally.
            if (Name[0] < 'a') throw std::logic_error(Name);
        }
        std::string Name;
        std::string& Trace;
    };

    Task<> Enqueue(std::string name, CancelToken token = {}) {
        // The token goes to the operation alone. The wait gets an empty one, so the returned task
        // tells how the operation ended, not that somebody stopped waiting.
        return Queue.ExecuteOperation(std::make_shared<Work>(name, Trace), token)->WaitForOperationFinish({});
    }
    static Task<int> After(float seconds, int value) {
        co_await Seconds(seconds);
        if (value < 0) throw std::logic_error("x");
        co_return value;
    }
    template <class T>
    T Outcome(Task<T> task) {
        // A task given to this method must end within these five seconds; Result then gives its
        // value or rethrows its failure.
        Loop.RunFor(5);
        return task.Result();
    }

    const TimeSpan kTwoSeconds = TimeSpan::FromSeconds(2);
    SetClock Clock{DateTime::FromDate(2026, 1, 1)};
    std::string Trace;
    // Declared after Trace, which the operations write to by reference, so that the queue is
    // destroyed first.
    ExecutionQueue Queue;
    CancelSource Source;
};

TEST_F(LibraryAsync, OperationsRunOneAfterAnotherWhateverTheirEnds) {
    CancelSource running;
    Task<> a = Enqueue("a", running.Token()), b = Enqueue("b", Source.Token()), c = Enqueue("C"), d = Enqueue("d");
    auto isB = [](IOperation& operation) { return dynamic_cast<Work&>(operation).Name == "b"; };
    CancelSource impatient;
    // This token ends only the wait: b stays queued, and the task from Enqueue is still
    // unfinished.
    Task<> waitForB = Queue.FindOperation(isB)->WaitForOperationFinish(impatient.Token());
    impatient.Cancel();
    EXPECT_EQ(waitForB.Status(), TaskStatus::Cancelled);
    EXPECT_FALSE(b.IsFinished());

    Source.Cancel();
    EXPECT_EQ(Queue.FindOperation(isB), nullptr);
    EXPECT_EQ(Trace, "a");
    // Ending the running operation starts the next one inside this call, so "C" is traced before
    // any frame runs. "b" was dropped while waiting and is skipped.
    running.Cancel();
    EXPECT_EQ(Trace, "aC");
    Loop.RunFor(3);
    EXPECT_EQ(Trace, "aCd");
    using enum TaskStatus;
    EXPECT_EQ((std::vector{a.Status(), b.Status(), c.Status(), d.Status()}),
              (std::vector{Cancelled, Cancelled, Failed, Done}));
}

TEST_F(LibraryAsync, ADisposedQueueCancelsAllAndRunsNothingMore) {
    Task<> running = Enqueue("deaf"), waiting = Enqueue("b");
    Queue.Dispose();
    // The list is built after Dispose, so "late" meets a queue already disposed of and comes back
    // cancelled instead of throwing.
    for (const Task<>& task : {running, waiting, Enqueue("late")}) EXPECT_EQ(task.Status(), TaskStatus::Cancelled);
    Loop.RunFor(3);
    EXPECT_EQ(Trace, "deaf");
}

TEST_F(LibraryAsync, AWaitTellsTimeoutFromCancellation) {
    using Tasks::WaitOutcome;
    int asked = 0;
    auto always = [&asked] { return ++asked > 0; };
    // The first flag means timeout, the second cancellation. The limit is looked at before the
    // condition, so with a zero limit asked stays 0.
    EXPECT_EQ(Tasks::WaitWhileOrTimeout(always, TimeSpan(), {}).Result(), (WaitOutcome{true, false}));
    EXPECT_EQ(asked, 0);
    EXPECT_EQ(Outcome(Tasks::WaitUntilOrTimeout([&] { return ++asked == 5; }, kTwoSeconds, {})), WaitOutcome());

    Task<WaitOutcome> both = Tasks::WaitWhileOrTimeout(always, Source.Token());
    Loop.RunFor(29);
    Source.Cancel();
    // The cancellation and the clock's move fall between two frames, so the next look finds both
    // reasons and reports both.
    Clock.Move(kTwoSeconds);
    EXPECT_EQ(Outcome(both), (WaitOutcome{true, true}));
    EXPECT_EQ(Tasks::WaitWhileOrTimeout(always, TimeSpan(), Source.Token()).Result(), (WaitOutcome{false, true}));

    Task<> failing = Tasks::WaitOrThrow(always, kTwoSeconds);
    Loop.RunFor(3);
    EXPECT_TRUE(
        DescribeException(failing.Failure()).ends_with(": [WaitOrThrow]: Timeout threshold [00:00:02] reached"));
}

TEST_F(LibraryAsync, TheLimitIsAskedBeforeTheTask) {
    EXPECT_TRUE(Tasks::WaitOrTimeout(DoneTask(1), TimeSpan()).Result().IsTimeout);
    EXPECT_EQ(Outcome(Tasks::PrimaryOrSecondary(After(1, 1), DoneTask(2), kTwoSeconds)), 1);
    // Both tasks are already running when handed over, so the secondary ends at 4 seconds, within
    // the 5 that Outcome runs. Started only at the 2 second limit, it would end at 6.
    EXPECT_EQ(Outcome(Tasks::PrimaryOrSecondary(After(3, 1), After(4, 2), kTwoSeconds)), 2);
    EXPECT_THROW(Outcome(Tasks::PrimaryOrSecondary(After(1, -1), DoneTask(2), kTwoSeconds)), std::logic_error);
}

TEST_F(LibraryAsync, CaughtFailuresBecomeValues) {
    // The temporary source is gone after this line without having given a result, which leaves its
    // task cancelled.
    Task<int> cancelled = TaskSource<int>().Task();
    EXPECT_EQ(Tasks::Catch(cancelled).Result(), 0);
    EXPECT_EQ(Tasks::CatchAsync(cancelled).Result().Message(), "TaskCanceledException");
    EXPECT_EQ(Outcome(Tasks::CatchAsync(After(1, -1))), OperationResult<int>(0, false, "x"));
    EXPECT_EQ(Outcome(Tasks::CatchAsync(After(1, 5))), OperationResult<int>(5));
    EXPECT_EQ(Log.Take(), "");
    // Catch can only return the default value, so it logs the failure; CatchAsync carries it in
    // its result and logs nothing.
    EXPECT_EQ(Outcome(Tasks::Catch(After(1, -1))), 0);
    EXPECT_EQ(Log.Take(), "exception: std::logic_error: x\n");
}

TEST_F(LibraryAsync, ABarrierHoldsUntilAFrameFindsItOpen) {
    AsyncBarrier barrier;
    auto pass = [](AsyncBarrier& gate) -> Task<> { co_await gate; };
    EXPECT_TRUE(pass(barrier).IsFinished());
    barrier.Lock();
    Task<> waiting = pass(barrier);
    barrier.GetAwaiter().OnCompleted([this] { Trace += "passed"; });
    // Waiters look at the barrier once a frame, so an opening that is closed again before the next
    // frame goes unnoticed. Locks are not counted: the single Unlock below undoes both.
    barrier.Unlock();
    barrier.Lock();
    barrier.Lock();
    Loop.RunFor(1);
    EXPECT_FALSE(waiting.IsFinished());
    barrier.Unlock();
    Loop.RunFor(0.1f);
    EXPECT_TRUE(waiting.IsFinished());
    EXPECT_EQ(Trace, "passed");
}

TEST_F(LibraryAsync, ARequestGivesItsAssetOrNull) {
    auto loaded = [](Tracked* asset) { return ToTask<Object>(DoneTask(asset)).GetAwaiter().GetResult(); };
    Object& object = Scene.Add("Asset");
    EXPECT_EQ(loaded(&object), &object);
    EXPECT_EQ(loaded(nullptr), nullptr);
    EXPECT_EQ(Log.Take(), "");
    // A collider is no Object, so the cast fails: the failure is logged and the caller gets null.
    // A null asset passes without a log entry.
    EXPECT_EQ(loaded(&object.Add<Collider>()), nullptr);
    EXPECT_TRUE(Log.Take().starts_with("exception: std::bad_cast"));
}

TEST_F(LibraryAsync, ALinkedTokenEndsWithEitherSide) {
    Object& object = Scene.Add("Owner");
    CancelSource other;
    CancelToken ofComponent = LinkTo(object.Add<Collider>(), other.Token());
    CancelToken ofBoth = LinkTo(other.Token(), Source.Token());
    Loop.RunFor(0.1f);
    EXPECT_FALSE(ofComponent.IsCancelled() || ofBoth.IsCancelled());
    // Each linked token loses just one of its sides here, as the source named other is not
    // cancelled. The frames run afterwards let the tokens take note.
    object.Destroy();
    Source.Cancel();
    Loop.RunFor(0.1f);
    EXPECT_TRUE(ofComponent.IsCancelled() && ofBoth.IsCancelled());
}

TEST_F(LibraryAsync, TimedStatesFollowTheWorldsClock) {
    Timer timer(kTwoSeconds);
    Temporary offer(kTwoSeconds);
    Lifetime lifetime(kTwoSeconds);
    EXPECT_TRUE(timer.IsWorking() && offer.IsAvailable() && !offer.IsUndefined() && !lifetime.IsExpired());
    // The clock moves by exactly the limit, which pins the boundary: a span of two seconds is over
    // at two seconds, not just after.
    Clock.Move(kTwoSeconds);
    EXPECT_TRUE(timer.IsElapsed() && !offer.IsAvailable() && offer.IsUndefined() && lifetime.IsExpired());
    timer.Reset();
    EXPECT_TRUE(timer.IsWorking());
    EXPECT_THROW(Timer{TimeSpan::Greatest()}, std::out_of_range);

    LambdaFactory<IExpiration*> android([] { return &Never::Instance(); }), others([] { return &Expired::Instance(); });
    EXPECT_FALSE(PlatformFactory(android, others, others).Create()->IsExpired());
    EXPECT_TRUE(Undefined::Instance().IsUndefined());
}

}  // namespace
}  // namespace game::support
