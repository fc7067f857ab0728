/*
 * Shared steps for the handlers of single features: one marks entities on the board, the other
 * replaces rewards in reward objects. Both gather what the caller's filter accepts, send it as one
 * command per batch, and then refresh the view.
 */
#include "liveops/framework/obsolete/handlers/entity_obsolete_handler.h"

#include "board/entities/entity_lists.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/framework/obsolete/obsolete_entities_service.h"
#include "liveops/framework/obsolete/obsolete_entity_commands.h"
#include "liveops/framework/obsolete/replace_obsolete_reward_command.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/rewards/reward_object.h"

namespace game {

// The filter is only called during this walk and isn't kept, so callers can pass a lambda that
// lives just for the call.
void EntityObsoleteHandler::MarkObsolete(const Entities& candidates, Filter accepts) const {
    Entities marked;
    for (const EntityPtr& entity : candidates) {
        if (!accepts(*entity->Config) || _services.Obsolete.IsEntityObsolete(entity->Index)) continue;
        // An entity that was created a moment ago may have left the board again.
        if (IsOnBoard(_services.State, entity)) marked.push_back(entity);
    }
    if (marked.empty()) return;
    // The list is passed without a move because the loop below still needs it.
    _services.Commands.Execute(AddObsoleteEntitiesCommand{marked}).Forget();
    for (const EntityPtr& entity : marked) RefreshVisual(*entity);
}

void EntityObsoleteHandler::ReplaceWaitingRewards(Filter accepts) const {
    for (const auto& object : _services.State.RewardObjects) {
        std::vector<std::string> ids;
        for (const RewardEntry& reward : object->Rewards) {
            // Rewards that aren't entities fail the cast and are skipped.
            const auto* entity = dynamic_cast<const GameEntityConfig*>(_services.Configs.Get(reward.ResourceID));
            // An id is added once per matching reward, so rewards x, y, x with only x accepted
            // give x, x.
            if (entity && accepts(*entity)) ids.push_back(entity->Id);
        }
        if (ids.empty()) continue;
        _services.Commands.Execute(ReplaceObsoleteRewardCommand{object, std::move(ids)}).Forget();
        RefreshRewardView(*object);
    }
}

}  // namespace game
