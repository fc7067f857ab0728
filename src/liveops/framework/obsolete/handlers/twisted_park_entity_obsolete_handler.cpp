#include "liveops/framework/obsolete/handlers/twisted_park_entity_obsolete_handler.h"

#include "board/chains/entity_chain_service.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/live_ops_configs.h"
#include "simulation/game_state.h"

namespace game {

void TwistedParkEntityObsoleteHandler::Initialize() {
    _services.Events.Get<LiveOpsActivatedEvent>()
        .Subscribe([this](const std::string& id) { OnActivated(id); })
        .AddTo(_subscriptions);
    _services.Events.Get<EntitiesSpawnedOnAreaEvent>()
        .Subscribe([this](const Entities& entities) { OnSpawned(entities); })
        .AddTo(_subscriptions);
}

void TwistedParkEntityObsoleteHandler::OnActivated(const std::string& liveOpId) const {
    const auto* config = _services.Configs.Get<LiveOpsConfig>(liveOpId);
    if (!config || config->Type != LiveOpsType::ParkHealing) return;
    // Finished healing items don't become obsolete.
    auto isLeftOver = [this](const GameEntityConfig& entity) {
        const EntityChain* chain = _services.Chains.GetChainOfEntity(entity.Id);
        if (!chain || dynamic_cast<const TwistedHealingItemConfig*>(&entity)) return false;
        return chain->Type == EntityType::TwistedHealingItem || chain->Type == EntityType::TwistedHealingItemCollection;
    };
    MarkObsolete(_services.State.Entities, isLeftOver);
    ReplaceWaitingRewards(isLeftOver);
}

void TwistedParkEntityObsoleteHandler::OnSpawned(const Entities& entities) const {
    if (_liveOpses.GetActiveProcessor(LiveOpsType::ParkHealing)) return;
    MarkObsolete(entities, [this](const GameEntityConfig& entity) {
        const EntityChain* chain = _services.Chains.GetChainOfEntity(entity.Id);
        return chain && chain->Type == EntityType::TwistedHealingItem && dynamic_cast<const StubConfig*>(&entity);
    });
}

}  // namespace game
