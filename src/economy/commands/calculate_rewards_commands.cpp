#include "economy/commands/calculate_rewards_commands.h"

#include "economy/rewards/reward_processor.h"
#include "engine/records/define.h"
#include "save/config/entities/collection_configs.h"
#include "simulation/components/collection_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::CalculateEntityRewardsCommand)
DEFINE_RECORD(game::CalculateChoiceRewardsCommand)
DEFINE_RECORD(game::CalculateSelectionRewardsCommand)

using namespace engine;

namespace game {

Task<> CalculateEntityRewardsCommandHandler::Process(CalculateEntityRewardsCommand& command, const CommandContext&) {
    auto& holder = command.Entity->Get<IHasWeightedRewards>();
    if (!holder.Rewards.empty() && !command.ForceRecalculation) co_return;
    holder.Rewards = _rewards.CalculateRewards(holder, command.Entity.get());
}

Task<> CalculateChoiceRewardsCommandHandler::Process(CalculateChoiceRewardsCommand& command, const CommandContext&) {
    auto& choice = command.Entity->Get<ChoiceCollectionComponent>();
    if (!choice.AvailableRewards.empty() && !command.ForceRecalculation) co_return;
    RewardEntries offer = _rewards.GetAvailableRewards(choice, command.Entity.get());
    choice.AvailableRewards = _rewards.PreProcessRewards(offer);
    _state.DirtyStates.Add(command.Entity, EntityDirtyState::Update);
}

Task<> CalculateSelectionRewardsCommandHandler::Process(CalculateSelectionRewardsCommand& command,
                                                        const CommandContext&) {
    auto& selection = command.Entity->Get<IHasAvailableRewards>();
    if (!selection.AvailableRewards.empty() && !command.ForceRecalculation) co_return;
    const auto& config = command.Entity->ConfigAs<SelectionCollectionConcreteConfig>();
    selection.AvailableRewards = _rewards.CalculateSelectionRewards(config.RewardValues);
    _state.DirtyStates.Add(command.Entity, EntityDirtyState::Update);
}

}  // namespace game
