/*
 * Checks the order and lifetime of per-frame updates. Runners register with a service that goes
 * through its queues in ascending number, and may add, remove or destroy runners in the middle of
 * a pass. Further tests drive services from a scene object that passes on frames, pauses and its
 * own end, and from a fast updater that needs no frames.
 */
#include <atomic>
#include <chrono>
#include <thread>

#include "engine/device/device.h"
#include "engine/host/bind.h"
#include "framework/updates/persistent_frame_object.h"
#include "framework/updates/updatable_service.h"
#include "framework/updates/update_services.h"
#include "support/engine_fixture.h"

namespace game {
namespace {

class UpdateQueuesTest : public testing::Test {
protected:
    struct Runner : IUpdatable {
        Runner(std::string& ran, char name, int queue) : Ran(ran), Name(name), Queue(queue) {}
        void DoUpdate(float) override {
            Ran += Name;
            // Once is emptied before it is called, so it runs a single time even when it throws.
            if (Once) std::exchange(Once, nullptr)();
        }
        int UpdateQueue() const override { return Queue; }

        std::string& Ran;
        char Name;
        int Queue;
        std::function<void()> Once;
    };

    Runner& Add(char name, int queue = 0) {
        Runners[name] = std::make_unique<Runner>(Ran, name, queue);
        Updates.AddToUpdateQueue(*Runners[name]);
        return *Runners[name];
    }
    std::string Pass() {
        Updates.Update(0.1f);
        return std::exchange(Ran, {});
    }

    RecordedLog Log;
    UpdateService Updates;
    std::string Ran;
    // Declared last so that the runners are destroyed first, while Updates and the string they
    // refer to still exist.
    std::map<char, std::unique_ptr<Runner>> Runners;
};

TEST_F(UpdateQueuesTest, RunsByQueueThenByRegistration) {
    Add('A', 5), Add('B', -1), Add('C'), Add('D');
    // Registering C again neither runs it twice nor moves it behind D.
    Updates.AddToUpdateQueue(*Runners['C']);
    EXPECT_EQ(Pass(), "BCDA");
}

TEST_F(UpdateQueuesTest, NewcomersToTheRunningQueueAndToNewQueuesWait) {
    // N joins the running queue 0 and Q opens queue 2, so both wait for the next pass; H joins
    // queue 1, which Z has already opened, and runs in this one.
    Add('A').Once = [&] { Add('N'), Add('H', 1), Add('Q', 2); };
    Add('B'), Add('Z', 1);
    EXPECT_EQ(Pass(), "ABZH");
    EXPECT_EQ(Pass(), "ABNZHQ");
}

TEST_F(UpdateQueuesTest, ANewcomerElsewhereLetsLaterOnesRunAtOnce) {
    // The same additions in the other order: with H added to queue 1 first, N runs in the current
    // pass.
    Add('A').Once = [&] { Add('H', 1), Add('N'); };
    Add('B'), Add('Z', 1);
    EXPECT_EQ(Pass(), "ABNZH");
}

TEST_F(UpdateQueuesTest, WhoLeavesOrEndsDuringAPassDoesNotRun) {
    Add('A').Once = [&] {
        // A runner may remove itself while running, and removing B twice is harmless. C is
        // destroyed outright and must not be called afterwards.
        Updates.RemoveFromUpdateQueue(*Runners['A']);
        Updates.RemoveFromUpdateQueue(*Runners['B']);
        Updates.RemoveFromUpdateQueue(*Runners['B']);
        Runners.erase('C');
    };
    Add('B'), Add('C'), Add('D');
    EXPECT_EQ(Pass(), "AD");
    EXPECT_EQ(Pass(), "D");
}

TEST_F(UpdateQueuesTest, AFailureIsLoggedAndEveryoneGoesOn) {
    Add('A').Once = [] { throw std::runtime_error("broken"); };
    Add('B');
    EXPECT_EQ(Pass(), "AB");
    EXPECT_EQ(Log.Take(), "exception: std::runtime_error: broken\n\n");
    // The failure does not cost A its registration.
    EXPECT_EQ(Pass(), "AB");
}

struct DeltaSum : UpdatableService {
    using UpdatableService::UpdatableService;
    void DoUpdate(float delta) override { Sum += delta, ++Steps; }
    float Sum = 0;
    // Atomic because the test thread polls it while fast updates arrive; Sum is plain and is read
    // once the updates have ended.
    std::atomic<int> Steps = 0;
};

class FrameObjectTest : public EngineTest {
protected:
    PersistentFrameObject& Frames = Scene.Add("Frames").Add<PersistentFrameObject>();
};

TEST_F(FrameObjectTest, AServiceRunsFromItsBeginToItsEnd) {
    GeneralUpdateService updates(Frames);
    DeltaSum service(updates);
    Loop.RunFrame(1);
    try {
        service.ThrowIfNotRunning();
        ADD_FAILURE();
    } catch (const std::logic_error& error) {
        EXPECT_STREQ(error.what(), "Service DeltaSum is not running");
    }
    service.Begin();
    Loop.RunFrame(0.25f);
    service.Dispose();
    Loop.RunFrame(1);
    // The one-second frames before Begin and after Dispose are not counted.
    EXPECT_EQ(service.Sum, 0.25f);
}

TEST_F(FrameObjectTest, TellsOfEachChangeOnce) {
    std::string told;
    Frames.OnPaused.Add([&] { told += 'p'; });
    Frames.OnResumed.Add([&] { told += 'r'; });
    Frames.OnLateFrameUpdate.Add([&] { told += 'l'; });
    Frames.OnFrameUpdate.Add([&] { told += 'u'; });
    Frames.OnDestroyCalled.Add([&] { told += 'd'; });
    // The first false and the second true change nothing, so one pause and one resume are
    // reported.
    for (bool isPaused : {false, true, true, false}) engine::Device::Current().PauseChanged(isPaused);
    Loop.RunFrame(0.1f);
    Frames.Dispose();
    Frames.Dispose();
    EXPECT_EQ(told, "pruld");
}

TEST_F(FrameObjectTest, FastUpdatesComeWithoutFramesUntilTheObjectEnds) {
    using namespace std::chrono_literals;
    FastUpdateService updates(Frames);
    DeltaSum service(updates);
    service.Begin();
    // Waits at most 2000 times 5 ms, about ten seconds, for two steps.
    for (int i = 0; i < 2000 && service.Steps < 2; ++i) std::this_thread::sleep_for(5ms);
    Frames.Dispose();
    int steps = service.Steps;
    EXPECT_GE(steps, 2);
    EXPECT_NEAR(service.Sum, steps * 0.01f, 1e-4f);
    // Longer than two steps of 0.01 s, so an updater still running would show up in the count.
    std::this_thread::sleep_for(25ms);
    EXPECT_EQ(service.Steps, steps);
}

}  // namespace
}  // namespace game
