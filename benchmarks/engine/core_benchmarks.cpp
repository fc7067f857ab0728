/*
 * Measures basic parts of the engine one by one: tasks that finish without waiting, an event with
 * ten listeners, the search for a component by its interface, and a frame with 5,000 updated
 * objects. Each benchmark finishes its setup before it creates its CountedAllocations, so that the
 * setup isn't counted.
 */
#include "allocations.h"
#include "engine/events/event.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/scenes.h"
#include "engine/tasks/task.h"

using namespace engine;

namespace {

// Without noinline the compiler could merge the coroutine into its caller and leave out the
// allocation of its frame.
[[gnu::noinline]] Task<int> Twice(int number) { co_return 2 * number; }
// Awaits Twice two times, which makes three tasks with its own: 1 becomes 2, then 4.
Task<int> FourTimes(int number) { co_return co_await Twice(co_await Twice(number)); }

void ThreeTasksThatFinishInline(benchmark::State& state) {
    CountedAllocations allocations(state);
    for (auto _ : state) benchmark::DoNotOptimize(int{FourTimes(1).Result()});
}
BENCHMARK(ThreeTasksThatFinishInline);

void PlainEventWithTenListeners(benchmark::State& state) {
    Event<int> event;
    int64_t sum = 0;
    for (int i = 0; i < 10; ++i) event.Add([&sum](int number) { sum += number; });
    CountedAllocations allocations(state);
    for (auto _ : state) event(1);
    // Uses the sum, so that the compiler can't drop the additions of the listeners.
    benchmark::DoNotOptimize(sum);
}
BENCHMARK(PlainEventWithTenListeners);

// The number only makes distinct types, so that the object below holds three different components
// before the Spinner.
template <int>
class Idler : public Component {};

class Spinner : public Component, public IUpdated {
    void OnUpdate() override { Owner().SetLocalRotation(Owner().LocalRotation() + 1); }
};

void LookUpOfTheLastOfFourComponents(benchmark::State& state) {
    FrameLoop loop;
    Scenes scenes;
    Object& object = scenes.Persistent().Add("Thing");
    object.Add<Idler<1>>();
    object.Add<Idler<2>>();
    object.Add<Idler<3>>();
    object.Add<Spinner>();
    CountedAllocations allocations(state);
    for (auto _ : state) benchmark::DoNotOptimize(object.Get<IUpdated>());
}
BENCHMARK(LookUpOfTheLastOfFourComponents);

void FrameOf5000UpdatedObjects(benchmark::State& state) {
    FrameLoop loop;
    Scenes scenes;
    for (int i = 0; i < 5000; ++i) scenes.Persistent().Add("Thing").Add<Spinner>();
    // Runs one frame ahead, so that work done only in the first frame is neither timed nor
    // counted.
    loop.RunFrame(0);
    CountedAllocations allocations(state);
    for (auto _ : state) loop.RunFrame(1.0f / 60);
}
BENCHMARK(FrameOf5000UpdatedObjects)->Unit(benchmark::kMicrosecond);

}  // namespace
