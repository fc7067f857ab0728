/*
 * Runs CommandsProcessor in a container with the framework installed, and checks what it logs,
 * when it saves and when the inventory is locked. Start binds the handlers and a save step that
 * writes to the log, then empties the log, so that a test compares only its own lines. A
 * CountCommand brings along a task for its handler to await, with which a test makes the handler
 * wait or fail. The last test goes all the way from a route through a controller and a command to
 * a chain of events.
 */
#include "framework/commands/commands_processor.h"

#include "engine/log/stack_trace.h"
#include "engine/records/define.h"
#include "engine/tasks/wait.h"
#include "framework/commands/bind_handler.h"
#include "framework/commands/command_context.h"
#include "framework/commands/i_command_save_processor.h"
#include "framework/commands/template_command.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/event_router.h"
#include "framework/routes/app_router.h"
#include "framework/routes/base_controller.h"
#include "save/wallet/inventory.h"
#include "startup/installers/framework_installer.h"
#include "support/engine_fixture.h"

namespace game::command_test {

using namespace engine;

struct CountCommand {
    std::string Note;
    int Count = 0;
    // Not listed in RECORD, so the JSON in the log shows only Note and Count.
    std::function<Task<>()> Then = [] { return DoneTask(); };
    RECORD(CountCommand, Note, Count)
};

// Start binds no handler for it, which is what the test of failures needs.
struct OrphanCommand {
    RECORD(OrphanCommand)
};

}  // namespace game::command_test

// Written outside the namespace with full names, which is why the namespace is closed and opened
// again around these lines.
DEFINE_RECORD(game::command_test::CountCommand)
DEFINE_RECORD(game::command_test::OrphanCommand)

namespace game::command_test {

// The handler depends on the processor, which depends on the handler.
struct CountCommandHandler : ICommandHandler<CountCommand> {
    explicit CountCommandHandler(ICommandsProcessor&) {}
    Task<> Process(CountCommand& command, const CommandContext&) override {
        // Awaited before counting, so Count stays as it was while the task is unfinished, and also
        // when it fails.
        co_await command.Then();
        ++command.Count;
    }
};

// Bound after CountCommandHandler for the same command. If it ran, its exception would fail the
// tests that expect a finished task.
struct SecondCountHandler : ICommandHandler<CountCommand> {
    Task<> Process(CountCommand&, const CommandContext&) override { throw std::logic_error("the second handler ran"); }
};

struct NotedSave : ICommandSaveProcessor {
    explicit NotedSave(Inventory& inventory) : Items(inventory) {}
    Task<> SaveAsync() override {
        // Writes down whether the lock was on at the moment of saving, so the order of locking and
        // saving can be read from the log.
        LogInfo(Items.IsLocked() ? "(locked save)" : "(open save)");
        return DoneTask();
    }
    Inventory& Items;
};

class CommandsTest : public EngineTest {
protected:
    CommandsProcessor& Start(LogLevel level = LogLevel::All) {
        InstallFramework(Services, {.uiManagerTemplatePath = "", .useCommands = false, .logLevel = level});
        InstallCommandsProcessor(Services);
        Services.Bind<NotedSave>().As<ICommandSaveProcessor>();
        // The order counts: the handler bound first is the one that the tests expect to run.
        BindHandler<CountCommandHandler>(Services);
        BindHandler<SecondCountHandler>(Services);
        Services.Start();
        auto& commands = Services.Resolve<CommandsProcessor>();
        // Drops what was logged during the start, as the tests compare the whole log.
        Log.Take();
        return commands;
    }
    bool IsLocked() { return Services.Resolve<Inventory>().IsLocked(); }

    Container& Services = Engine.Project();
};

TEST_F(CommandsTest, LogsBeforeAndAfterAndSavesBehindTheLock) {
    auto& commands = Start();
    // Nothing here has to wait, so the task is done when Execute returns, without running the
    // loop.
    EXPECT_EQ(commands.Execute(CountCommand{"a"}).Status(), TaskStatus::Done);
    EXPECT_EQ(Log.Take(), R"([CMD]: start processing CountCommand {"Note":"a","Count":0}
[CMD]: CountCommand {"Note":"a","Count":1} processed, saving...
(locked save)
[CMD]: saved
)");
    // The same lines as above, but the log ends at "processed" and NotedSave writes nothing.
    commands.ExecuteWithoutSave(CountCommand{"b"}).Forget();
    EXPECT_EQ(Log.Take(), R"([CMD]: start processing CountCommand {"Note":"b","Count":0}
[CMD]: CountCommand {"Note":"b","Count":1} processed
)");
}

TEST_F(CommandsTest, AFailureIsReportedOnceAndNotSaved) {
    // This level holds back the processor's lines about starting, while the LogInfo below still
    // gets through.
    auto& commands = Start(LogLevel::WarningAndError);
    commands.CommandFailed.Add([&](const HeldCommand& command, const std::exception_ptr&) {
        LogInfo(Format("heard of {0} {1}, locked {2}", command.Name(), command.ToJson(), IsLocked()));
    });
    Task<> run = commands.Execute(CountCommand{"a", 0, []() -> Task<> { throw std::runtime_error("no"); }});
    EXPECT_EQ(DescribeException(run.Failure()), "std::runtime_error: no");
    const std::string failure = "std::runtime_error: no\n" + StackTraceOf(run.Failure());
    // The failure is logged as a warning and as an error, both with its stack trace, and then the
    // subscriber is called once, with the lock already on. Count is still 0, and there is no line
    // from NotedSave.
    EXPECT_EQ(Log.Take(), "warning: [CMD]: failed, " + failure + "error: [CMD]: " + failure +
                              R"(heard of CountCommand {"Note":"a","Count":0}, locked True)"
                              "\n");
    // A missing handler fails the same way each time, and the failure is in the returned task
    // instead of being thrown by Execute.
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(DescribeException(commands.Execute(OrphanCommand()).Failure()),
                  "std::logic_error: Handler for OrphanCommand is not registered");
    }
    // A command can still run after the failures.
    EXPECT_EQ(commands.Execute(CountCommand()).Status(), TaskStatus::Done);
}

TEST_F(CommandsTest, OthersRunWhileAHandlerWaitsAndTheFirstToEndLocks) {
    auto& commands = Start(LogLevel::None);
    // Shared, so that the test can read Count while the command waits and after it has ended.
    auto waiting = std::make_shared<CountCommand>("a", 0, [] { return Seconds(1).AsTask(); });
    Task<> run = commands.Execute(waiting);
    EXPECT_FALSE(IsLocked());
    // This one has nothing to wait for. It ends first and sets the lock, although the command
    // before it was started earlier.
    commands.ExecuteWithoutSave(CountCommand()).Forget();
    EXPECT_TRUE(IsLocked());
    EXPECT_EQ(waiting->Count, 0);
    Loop.RunFor(1.1f);
    EXPECT_EQ(run.Status(), TaskStatus::Done);
    EXPECT_EQ(waiting->Count, 1);
}

TEST_F(CommandsTest, ClosingTheGameUnderAWaitingHandlerIsNoFailure) {
    Task<> run = Start(LogLevel::WarningAndError).Execute(CountCommand{"a", 0, [] { return Seconds(1).AsTask(); }});
    // Cancels the one second that the handler is waiting for. The task must then count as
    // finished, with neither a warning nor an error in the log.
    Loop.Waits().CancelAll();
    EXPECT_TRUE(run.IsFinished());
    EXPECT_EQ(Log.Take(), "");
}

// The names of the arguments come in the order of the types, so kGreet with a name and 3 gives
// "Demo/Greet?name=...&times=3".
constexpr ActionRoute<std::string, int> kGreet{"Demo", "Greet", "name", "times"};

struct DemoController : BaseController {
    DemoController(AppRouter& router, ICommandsProcessor& commands, IEventProvider& events)
        : BaseController(router, typeid(DemoController)), Commands(commands), Events(events) {
        AddAction(kGreet, &DemoController::Greet);
    }
    Task<> Greet(std::string name, int times) {
        TemplateCommand command{name, times};
        co_await Commands.Execute(std::move(command));
        // Comes after the command has been saved, so "level 2" follows "[CMD]: saved" in the log.
        Events.Trigger<ExperienceChangedEvent>(times);
    }
    ICommandsProcessor& Commands;
    IEventProvider& Events;
};

TEST_F(CommandsTest, ARouteRunsACommandAndAChainOfEventsInsideTheCall) {
    auto& commands = Start();
    auto& router = Services.Resolve<AppRouter>();
    EventRouter events;
    DemoController controller(router, commands, events);
    DisposableCollection subscriptions;
    // Each change of experience triggers a change of level, whose value comes from the lambda.
    // That is why the log says level 2 although 3 was passed on.
    events.Get<ExperienceChangedEvent>()
        .Trigger<PlayerLevelChangedEvent>(events, [] { return 2; })
        .AddTo(subscriptions);
    events.Get<PlayerLevelChangedEvent>()
        .Subscribe([](int level) { LogInfo(Format("level {0}", level)); })
        .AddTo(subscriptions);

    // The log is compared without running the loop, so the command, its save and both events have
    // to happen inside this call.
    router.Run(kGreet("the keeper of the island", 3)).Forget();
    EXPECT_EQ(Log.Take(), R"(Route to Demo/Greet?name=the keeper of the island&times=3
[CMD]: start processing TemplateCommand {"SomeArg1":"the keeper of the island","SomeArg2":3}
Executing command with 1=the keeper of the island, 2=3
[CMD]: TemplateCommand {"SomeArg1":"the keeper of the island","SomeArg2":3} processed, saving...
(locked save)
[CMD]: saved
level 2
Routed to Demo/Greet?name=the keeper of the island&times=3 SUCCESS
)");
}

}  // namespace game::command_test
