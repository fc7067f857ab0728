/*
 * Collects the character chains once, then works from their order: the chain after a finished one
 * is taken as the next character. Every newly explored entity first refreshes the obsolete ids,
 * and if it ends a chain, rewards held by entities in the game state are rewritten in place to the
 * next chain.
 */
#include "liveops/framework/obsolete/handlers/character_entity_obsolete_handler.h"

#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/buildings/i_character_service.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/obsolete/obsolete_entities_service.h"
#include "save/config/world/chain_configs.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void CharacterEntityObsoleteHandler::Initialize() {
    for (const EntityChain& chain : _services.Chains.Chains()) {
        // Empty chains must stay out: the code below takes the last entity of each chain without
        // checking.
        if (chain.Type == EntityType::Character && !chain.Config->Entities.empty()) _characterChains.push_back(&chain);
    }
    // Covers chains that were finished before the subscription below exists.
    UpdateIds();
    _services.Events.Get<NewExploredEntityEvent>()
        .Subscribe([this](const std::string& entityId) { OnExplored(entityId); })
        .AddTo(_subscriptions);
}

void CharacterEntityObsoleteHandler::UpdateIds() const {
    for (const EntityChain* chain : _characterChains) {
        std::span<const std::string> ids = chain->Config->Entities;
        // The last entity is the character himself and stays valid: for a, b, c with c explored,
        // only a and b are added.
        if (_services.Chains.IsEntityExplored(ids.back()))
            _services.Obsolete.AddObsoleteEntityIDs(ids.first(ids.size() - 1));
    }
}

void CharacterEntityObsoleteHandler::OnExplored(const std::string& entityId) const {
    UpdateIds();
    // Written as i + 1 < size because size - 1 would wrap around on an empty list. The last chain
    // has no successor, so its rewards stay.
    for (size_t i = 0; i + 1 < _characterChains.size(); ++i) {
        const EntityChain& next = *_characterChains[i + 1];
        if (_characterChains[i]->Config->Entities.back() == entityId && _characters.IsLandOpen(next))
            SwapRewards(*_characterChains[i], next);
    }
}

void CharacterEntityObsoleteHandler::SwapRewards(const EntityChain& found, const EntityChain& next) const {
    const std::vector<std::string>& nextIds = next.Config->Entities;
    for (const EntityPtr& entity : _services.State.Entities) {
        auto* holder = entity->Find<IHasRewards>();
        if (!holder) continue;
        for (RewardEntry& reward : holder->Rewards) {
            int level = found.LevelOf(reward.ResourceID);
            if (level < 0) continue;
            // Keeps the level and never gives the next character himself: with four entities in
            // the next chain, levels 0 to 2 are swapped, while level 3 is logged and left alone.
            if (level < std::ssize(nextIds) - 1) {
                reward.ResourceID = nextIds[level];
                _services.State.DirtyStates.Add(entity, EntityDirtyState::Update);
            } else {
                LogError(Format("Can't swap reward {0} at {1} in {2}. Check configs", reward.ResourceID, level,
                                next.Config->Id));
            }
        }
    }
}

}  // namespace game
