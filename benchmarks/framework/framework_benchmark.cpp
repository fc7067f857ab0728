/*
 * Measures what the framework adds around work that does next to nothing: a command with an empty
 * handler, a route call to an empty action, and an event whose ten listeners add a number. The
 * command processor comes out of the engine's container, after the installers and the bindings
 * have run, while the two routers are created directly. Commands and route calls are started with
 * Forget, so the loops don't await their tasks.
 */
#include "allocations.h"
#include "engine/container/container.h"
#include "engine/host/engine.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "framework/commands/bind_handler.h"
#include "framework/commands/i_command_save_processor.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/event_router.h"
#include "framework/routes/app_router.h"
#include "framework/routes/base_controller.h"
#include "startup/installers/framework_installer.h"
#include "support/temporary_folder.h"

namespace game {

struct EmptyCommand {
    int Number = 0;
    RECORD(EmptyCommand, Number)
};

}  // namespace game

DEFINE_RECORD(game::EmptyCommand)

namespace game {
namespace {

using namespace engine;

struct EmptyCommandHandler : ICommandHandler<EmptyCommand> {
    Task<> Process(EmptyCommand&, const CommandContext&) override { co_return; }
};

// Stands in for the save step, so that the time of a command doesn't include writing a save.
struct NoSaveStep : ICommandSaveProcessor {
    Task<> SaveAsync() override { co_return; }
};

// With the shipped switches.
void CommandWithEmptyHandler(benchmark::State& state) {
    TemporaryFolder data;
    Engine engine({.DataFolder = data.Path()});
    Container& services = engine.Project();
    InstallFramework(services);
    InstallCommandsProcessor(services);
    // Has to be bound before ICommandsProcessor is resolved below, as does the handler, so that
    // the processor can be built with them.
    services.Bind<NoSaveStep>().As<ICommandSaveProcessor>();
    BindHandler<EmptyCommandHandler>(services);
    auto& commands = services.Resolve<ICommandsProcessor>();

    CountedAllocations allocations(state);
    for (auto _ : state) commands.Execute(EmptyCommand{1}).Forget();
}
BENCHMARK(CommandWithEmptyHandler);

// The four ints have to match the parameters of IdleController::Move in number and order: kMove(1,
// 2, 13, 14) carries oldX 1, oldY 2, x 13 and y 14.
constexpr ActionRoute<int, int, int, int> kMove{"Idle", "Move", "oldX", "oldY", "x", "y"};

struct IdleController : BaseController {
    explicit IdleController(AppRouter& router) : BaseController(router, typeid(IdleController)) {
        AddAction(kMove, &IdleController::Move);
    }
    Task<> Move(int, int, int, int) { co_return; }
};

// The two log lines are created, but not printed.
void RouteCall(benchmark::State& state) {
    SetLogToConsole(false);
    AppRouter router;
    IdleController controller(router);
    {
        // The inner block destroys the counter before the console log is switched on again, so
        // that this call isn't counted.
        CountedAllocations allocations(state);
        for (auto _ : state) router.Run(kMove(1, 2, 13, 14)).Forget();
    }
    // The switch outlasts this function, so it is set back for the benchmarks that run later in
    // the same process.
    SetLogToConsole(true);
}
BENCHMARK(RouteCall);

void EventWithTenListeners(benchmark::State& state) {
    EventRouter events;
    // Declared after the router and so destroyed before it, which ends the subscriptions while the
    // events still exist.
    DisposableCollection subscriptions;
    int64_t sum = 0;
    for (int i = 0; i < 10; ++i) {
        events.Get<EnergyChangedEvent>().Subscribe([&sum](int delta) { sum += delta; }).AddTo(subscriptions);
    }
    CountedAllocations allocations(state);
    for (auto _ : state) events.Trigger<EnergyChangedEvent>(1);
    benchmark::DoNotOptimize(sum);
}
BENCHMARK(EventWithTenListeners);

}  // namespace
}  // namespace game
