#include "offers/board/new_entity_offer_processor.h"

#include "engine/log/log.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "offers/board/entity_offer_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

NewEntityOfferProcessor::NewEntityOfferProcessor(IConfigManager& configs, IEventRouter& events, GameState& state)
    : EntityOfferProcessor(OfferTriggerType::NewEntity, configs), _state(state) {
    events.Get<NewExploredEntityEvent>()
        .Subscribe([this](const std::string& id) { OnExplored(id); })
        .AddTo(_subscriptions);
}

void NewEntityOfferProcessor::OnExplored(const std::string& entityId) {
    const EntityOfferConfig* offer = AvailableOfferOf(entityId);
    if (!offer) return;
    for (const EntityPtr& entity : _state.Entities) {
        if (entity->IsActive && entity->Id() == entityId)
            return _service->RequestOfferCreation(entity->Position(), *offer);
    }
    LogError("Not found entity with id " + entityId + ". Can't create offer " + offer->Id);
}

}  // namespace game
