#include "offers/board/entity_offer_processor.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "offers/board/entity_offer_service.h"
#include "save/config/i_config_manager.h"

namespace game {

using namespace engine;

void EntityOfferProcessor::LoadConfigs() {
    _offers.Clear();
    for (const EntityOfferConfig* offer : _configs.Get<EntityOfferConfig>()) {
        if (offer->TriggerType != _type || _offers.TryAdd(offer->TriggerValue, offer)) continue;
        LogError(Format("Can't add Offer config {0}. Config {1} already exists with trigger {2}", offer->Id,
                        _offers.At(offer->TriggerValue)->Id, offer->TriggerValue));
    }
}

const EntityOfferConfig* EntityOfferProcessor::AvailableOfferOf(std::string_view entityId) const {
    const auto* offer = _offers.Find(entityId);
    return offer && _service && _service->CanCreateOffer(**offer) ? *offer : nullptr;
}

}  // namespace game
