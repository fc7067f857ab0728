/*
 * Starts a worked source. ProcessStart makes its checks first, then winds up the timer, draws the
 * rewards and shows the source as at work, and after that gives it a worker or runs the timer
 * directly. The price is taken near the end, after the event, and the subclass hook comes last.
 */
#include "features/production/processors/worked_source_processor.h"

#include "board/entities/timer_commands.h"
#include "economy/commands/calculate_rewards_commands.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/production/commands/start_production_command.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_provider.h"

namespace game {

using namespace engine;

bool WorkedSourceProcessor::CanStart(const GameEntity& entity) const {
    return _helper.CanPayFor(entity) && (!NeedsWorker(entity) || _workers.HasWorkersFor(entity));
}

Task<> WorkedSourceProcessor::ProcessStart(EntityPtr entity) {
    // Both checks come before the first command, so a refused start leaves the timer, the rewards
    // and the price untouched.
    if (!_helper.HasEnoughResources(*entity)) co_return;
    // Asked once, before the commands can change the entity, so that the check and the branch
    // below agree.
    const bool needsWorker = NeedsWorker(*entity);
    if (needsWorker && !_workers.CanAssignWorker(entity)) co_return;

    RestartTimerCommand windUp{entity};
    co_await _commands.ExecuteWithoutSave(std::move(windUp));
    // The rewards are settled at the start, so that a later ProcessFinish finds them in the
    // entity's list.
    CalculateEntityRewardsCommand draw{entity};
    co_await _commands.ExecuteWithoutSave(std::move(draw));
    StartProductionCommand start{entity};
    co_await _commands.ExecuteWithoutSave(std::move(start));
    if (needsWorker) {
        co_await _workers.AssignWorker(entity);
    } else {
        AssignUpdatableCommand run{entity};
        co_await _commands.Execute(std::move(run));
    }

    _events.Trigger<SourceUsedEvent>(entity);
    _helper.SpendResources(entity);
    OnStarted(*entity);
}

}  // namespace game
