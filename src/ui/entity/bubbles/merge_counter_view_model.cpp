/*
 * Copies the number of entities about to merge from the game state on every late update.
 */
#include "ui/entity/bubbles/merge_counter_view_model.h"

#include "engine/scene/define_component.h"
#include "simulation/game_state.h"

DEFINE_COMPONENT(game::MergeCounterViewModel)

using namespace engine;

namespace game {

void MergeCounterViewModel::OnLateUpdate() {
    Count = static_cast<int>(_state->EntitiesToMerge.size());
    // False for 4 entities, true from 5 upwards.
    MergeX5State = Count > 4;
}

}  // namespace game
