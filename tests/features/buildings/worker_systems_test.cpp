#include "features/buildings/workers/commands/assign_super_worker_command.h"
#include "features/buildings/workers/commands/finish_super_worker_command.h"
#include "features/buildings/workers/commands/release_worker_command.h"
#include "features/buildings/workers/systems/assign_super_worker_system.h"
#include "features/buildings/workers/systems/super_worker_system.h"
#include "features/buildings/workers/systems/worker_system.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/building_events.h"
#include "simulation/components/timer_components.h"
#include "simulation/requests/view_requests.h"
#include "simulation/workers/super_worker_task.h"
#include "support/engine_fixture.h"
#include "support/entity_kinds.h"
#include "support/entity_world.h"

namespace game {
namespace {

// Notes the commands without running them. Only releasing a worker has its effect.
class WorkerSystems : public EngineTest, protected EntityWorld, ICommandsProcessor {
protected:
    WorkerSystems() : EntityWorld(kMoreEntityKinds) {}

    engine::Task<> Run(std::unique_ptr<HeldCommand> command, SaveStep) override {
        Executed.emplace_back(command->Name());
        if (std::exchange(FailsNext, false)) throw std::runtime_error("refused");
        if (command->Name() == "ReleaseWorkerCommand") {
            State.WorkerGroup->ReleaseWorker(static_cast<ReleaseWorkerCommand*>(command->Record())->Worker);
        }
        co_return;
    }
    EntityPtr Source(float secondsLeft) {
        EntityPtr entity = Add("bush_berry_1_1");
        entity->Get<IUpdatableEntity>().SetTime(secondsLeft);
        return entity;
    }

    std::vector<std::string> Executed;
    bool FailsNext = false;
    WorkerSystem Workers{State, *this};
    SuperWorkerSystem SuperWorkers{State, *this};
    AssignSuperWorkerSystem Assignments{State, *this};
};

TEST_F(WorkerSystems, TwoWorkersShareOneTimerAndAreReleasedTogether) {
    EntityPtr source = Source(10);
    auto first = AddWorker(source), second = AddWorker(source);
    Workers.DoUpdate(4);
    EXPECT_EQ(source->Get<IUpdatableEntity>().TimeLeft, 6);
    EXPECT_EQ(first->SpendTime, 0);
    EXPECT_EQ(second->SpendTime, 4);

    Workers.DoUpdate(6);
    EXPECT_EQ(State.WorkerGroup->FreeWorkerCount(), 0);
    Workers.DoUpdate(0.01f);
    EXPECT_EQ(State.WorkerGroup->FreeWorkerCount(), 2);
    EXPECT_EQ(State.WorkersToRemove.size(), 2u);
    EXPECT_EQ(second->CompletedTaskData->PrevAssignedEntity, source);
}

TEST_F(WorkerSystems, AnUpdatableEndsUnseen) {
    EntityPtr source = Source(10);
    AddUpdatable(source);
    AddUpdatable(Source(99999));
    DisposableCollection subscriptions;
    Events.Get<WorkerStatusChangedEvent>().Subscribe([](const auto&) { ADD_FAILURE(); }).AddTo(subscriptions);
    Workers.DoUpdate(3 * 3600);
    EXPECT_TRUE(source->Get<IUpdatableEntity>().IsFinished);
    EXPECT_EQ(State.Updatables().size(), 1u);
    EXPECT_TRUE(State.WorkersToRemove.empty());
}

TEST_F(WorkerSystems, ALongTimerKeepsTime) {
    for (float total : {86400.0f, 7 * 86400.0f}) {
        EntityPtr source = Source(total);
        AddUpdatable(source);
        for (int frame = 0; frame < 3600; ++frame) Workers.DoUpdate(1.0f / 60);
        EXPECT_NEAR(source->Get<IUpdatableEntity>().TimeLeft, total - 60, 0.1);
    }
}

TEST_F(WorkerSystems, ASuperWorkerTakesOverTheTimerAndEndsOnExactTimes) {
    EntityPtr target = Source(50), super = Add("super");
    AddWorker(target);
    auto& budget = super->Get<SuperWorkerComponent>();
    auto& timer = target->Get<IUpdatableEntity>();
    State.SuperWorkerTasks.push_back(std::make_shared<SuperWorkerTask>(SuperWorkerTask{.WorkerEntity = super,
                                                                                       .TargetEntity = target,
                                                                                       .WorkerComponent = &budget,
                                                                                       .TargetUpdatable = &timer,
                                                                                       .WorkerResultTime = 50,
                                                                                       .WorkerSpeed = 10}));
    Workers.DoUpdate(1000);
    SuperWorkers.DoUpdate(3);
    EXPECT_EQ(timer.TimeLeft, 20);

    SuperWorkers.DoUpdate(3);
    SuperWorkers.DoUpdate(3);
    EXPECT_EQ(timer.TimeLeft, 0);
    EXPECT_EQ(budget.TimeLeft, 50);
    EXPECT_EQ(Executed, std::vector<std::string>{"FinishSuperWorkerCommand"});
}

// The super worker would have left 4 hours of work, but the player has just paid to skip them.
TEST_F(WorkerSystems, ATimerSkippedDuringAJobStaysSkipped) {
    EntityPtr target = Source(4 * 3600), super = Add("super");
    auto& budget = super->Get<SuperWorkerComponent>();
    auto& timer = target->Get<IUpdatableEntity>();
    budget.TimeLeft = 100;
    timer.IsActive = true;
    State.SuperWorkerTasks.push_back(std::make_shared<SuperWorkerTask>(SuperWorkerTask{.WorkerEntity = super,
                                                                                       .TargetEntity = target,
                                                                                       .WorkerComponent = &budget,
                                                                                       .TargetUpdatable = &timer,
                                                                                       .WorkerResultTime = -14300,
                                                                                       .TargetResultTime = 14300,
                                                                                       .WorkerSpeed = 10}));
    SuperWorkers.DoUpdate(4);
    timer.TimeLeft = 0;
    SuperWorkers.DoUpdate(1);
    EXPECT_EQ(timer.TimeLeft, 0);
    EXPECT_EQ(budget.TimeLeft, 60);
    EXPECT_TRUE(State.SuperWorkerTasks.empty());
}

TEST_F(WorkerSystems, AFailedAssignmentIsNotRepeated) {
    State.SuperWorkersToAssign = {{Add("super"), Source(1)}, {Add("super"), Source(1)}};
    for (auto& job : State.SuperWorkersToAssign) job.Target->Get<IUpdatableEntity>().IsActive = true;
    FailsNext = true;
    for (int frame = 0; frame < 3; ++frame) Assignments.DoUpdate(0);
    EXPECT_EQ(Executed.size(), 2u);
    EXPECT_NE(Log.Take().find("refused"), std::string::npos);
}

TEST_F(WorkerSystems, AnEntityWithoutATimerLeavesItsWorkerFree) {
    EXPECT_THROW(AddWorker(Add("berry_1")), std::out_of_range);
    EXPECT_EQ(State.WorkerGroup->GetFreeWorkers(5).size(), 1u);
    EXPECT_TRUE(State.WorkerGroup->GetFreeWorkers(0).empty());
}

}  // namespace
}  // namespace game
