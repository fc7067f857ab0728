/*
 * Measures how long a changed number takes to reach a bound text. A Gauge on the parent object
 * holds the number, a Dial on the child holds the text, and the Bind in the template ties the two.
 */
#include "allocations.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/scene/scenes.h"
#include "engine/scene/template.h"

using namespace engine;

namespace binding_benchmarks {

struct Gauge : Component, PropertyNotifier {
    Property<int> Level{this};
    BOUND(Level)
    RECORD_FROM(Component, Gauge)
};

struct Dial : Component {
    std::string Reading;
    BOUND(Reading)
    RECORD_FROM(Component, Dial)
};

}  // namespace binding_benchmarks

DEFINE_COMPONENT(binding_benchmarks::Gauge)
DEFINE_COMPONENT(binding_benchmarks::Dial)

namespace binding_benchmarks {

void NumberToBoundText(benchmark::State& state) {
    FrameLoop loop;
    Scenes scenes;
    Template source("gauge", "<Object> <Gauge/> <Object> <Dial/> <Bind Reading='Level'/> </Object> </Object>");
    Gauge& gauge = source.CopyAs<Gauge>({.Into = &scenes.Add("Bindings")});
    CountedAllocations allocations(state);
    // The value differs from the one before in each round, since 999 is followed by 0, so no round
    // assigns an unchanged number.
    for (auto _ : state) gauge.Level = (gauge.Level + 1) % 1000;
}
BENCHMARK(NumberToBoundText);

}  // namespace binding_benchmarks
