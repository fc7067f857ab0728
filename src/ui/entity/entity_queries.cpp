/*
 * Answers questions about an entity's rewards, countdown and workers without changing anything,
 * apart from CompleteForFree, which sends a command. The timer functions fetch IUpdatableEntity
 * without a check, so they are meant for entities that have one, while FirstWaitingReward copes
 * with an entity that holds no rewards. The super worker functions recognise a job by the address
 * of the timer or of the worker's component.
 */
#include "ui/entity/entity_queries.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "board/entities/instant_complete_command.h"
#include "economy/currencies/currency_service.h"
#include "framework/commands/i_commands_processor.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/super_worker_task.h"
#include "simulation/workers/worker.h"
#include "simulation/workers/worker_group.h"
#include "ui/entity/entity_ui_services.h"

using namespace engine;

namespace game {

std::string FirstWaitingReward(const GameEntity& entity) {
    const auto* holder = entity.Find<IHasRewards>();
    if (!holder) return {};
    auto first = std::ranges::find_if(holder->Rewards, [](const RewardEntry& reward) { return reward.Amount > 0; });
    return first == holder->Rewards.end() ? std::string() : first->ResourceID;
}

TimeInfo TimeOf(const GameEntity& entity) {
    const auto& timer = entity.Get<IUpdatableEntity>();
    return {TimeSpan::FromSeconds(timer.TotalTime), TimeSpan::FromSeconds(timer.TimeLeft)};
}

bool IsFreeToComplete(const EntityUIServices& services, const GameEntity& entity) {
    // The limit itself counts as free: with a limit of 5 seconds, 5 left is free and 6 isn't.
    return entity.Get<IUpdatableEntity>().TimeLeft <= services.Currencies.ProcessCompleteFreeSeconds();
}

CurrencyEventData InstantCompleteAnalytics(const GameEntity& entity) {
    return {.IsAdded = false, .ItemId = entity.Id(), .Action = "instant_complete", .Source = "level"};
}

// The pointer comes by value, so the coroutine has its own copy across the wait, while the command
// holds only a raw pointer to the timer. The services are a reference and must outlast the task.
Task<> CompleteForFree(EntityUIServices& services, EntityPtr entity) {
    InstantCompleteCommand command;
    command.UpdatableEntity = &entity->Get<IUpdatableEntity>();
    command.AnalyticsData = InstantCompleteAnalytics(*entity);
    co_await services.Commands.Execute(std::move(command));
}

bool HasSuperWorkerOnIt(const GameState& state, const GameEntity& entity) {
    const auto* timer = &entity.Get<IUpdatableEntity>();
    return std::ranges::any_of(state.SuperWorkerTasks, [timer](auto& task) { return task->TargetUpdatable == timer; });
}

const GameEntity* FindSuperWorker(const GameState& state) {
    return FirstWhere(
               state,
               [](const GameEntity& entity) { return entity.Type == EntityType::Builder && entity.IsAvailable(); })
        .get();
}

bool CanUseSuperWorker(GameState& state, const GameEntity& entity) {
    // Used on both lists below, workers and updatables, since either may hold the assignment to
    // this entity.
    auto isOnIt = [&entity](const auto& worker) { return worker->AssignedEntity.get() == &entity; };
    if (std::ranges::any_of(state.Workers(), isOnIt) || std::ranges::any_of(state.Updatables(), isOnIt)) return false;
    // A single free worker in the group rules out the offer.
    if (state.WorkerGroup->FreeWorkerCount() > 0) return false;
    const GameEntity* superWorker = FindSuperWorker(state);
    if (!superWorker) return false;
    // The super worker counts as idle when no task refers to its component.
    const auto* budget = &superWorker->Get<SuperWorkerComponent>();
    return std::ranges::none_of(state.SuperWorkerTasks,
                                [budget](auto& task) { return task->WorkerComponent == budget; });
}

}  // namespace game
