#include "economy/commands/select_rewards_commands.h"

#include <algorithm>

#include "economy/rewards/reward_lists.h"
#include "economy/rewards/reward_processor.h"
#include "engine/records/define.h"
#include "simulation/components/collection_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::SelectEntityRewardCommand)
DEFINE_RECORD(game::AddSelectionEntityRewardCommand)
DEFINE_RECORD(game::RemoveSelectionEntityRewardCommand)
DEFINE_RECORD(game::SetSelectionEntityRewardCommand)

using namespace engine;

namespace game {

Task<> SelectEntityRewardCommandHandler::Process(SelectEntityRewardCommand& command, const CommandContext&) {
    auto& choice = command.Entity->Get<IHasAvailableRewards>();
    if (!choice.Rewards.empty()) co_return;
    choice.Rewards.push_back(choice.AvailableRewards.at(command.RewardIndex));
    _state.DirtyStates.Add(command.Entity, EntityDirtyState::Update);
}

Task<> AddSelectionEntityRewardCommandHandler::Process(AddSelectionEntityRewardCommand& command,
                                                       const CommandContext&) {
    command.Entity->Get<SelectionCollectionComponent>().Indices.push_back(command.RewardIndex);
    _state.DirtyStates.Add(command.Entity, EntityDirtyState::Update);
    co_return;
}

Task<> RemoveSelectionEntityRewardCommandHandler::Process(RemoveSelectionEntityRewardCommand& command,
                                                          const CommandContext&) {
    std::vector<int>& marks = command.Entity->Get<SelectionCollectionComponent>().Indices;
    auto mark = std::ranges::find(marks, command.RewardIndex);
    if (mark == marks.end()) co_return;
    marks.erase(mark);
    _state.DirtyStates.Add(command.Entity, EntityDirtyState::Update);
}

Task<> SetSelectionEntityRewardCommandHandler::Process(SetSelectionEntityRewardCommand& command,
                                                       const CommandContext&) {
    auto& selection = command.Entity->Get<SelectionCollectionComponent>();
    if (!selection.Rewards.empty()) co_return;
    // Collected in a list of its own, so that an invalid index changes nothing.
    RewardEntries chosen;
    for (int index : selection.Indices) {
        if (auto reward = RewardProcessor::GetRewardForSelection(selection.AvailableRewards, index)) {
            SumInto(chosen, *reward);
        }
    }
    selection.Rewards = std::move(chosen);
    _state.DirtyStates.Add(command.Entity, EntityDirtyState::Update);
}

}  // namespace game
