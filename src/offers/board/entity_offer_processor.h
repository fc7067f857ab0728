#pragma once

#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"
#include "engine/math/vector.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"
#include "save/config/liveops/offer_configs.h"

namespace game {

class EntityOfferService;
class IConfigManager;

// Decides when to ask for a board offer.
class IEntityOfferProcessor {
public:
    virtual ~IEntityOfferProcessor() = default;
    // Called at every level load.
    virtual void Initialize(EntityOfferService& service) = 0;
};

// Holds the offers of one trigger type by their item.
class EntityOfferProcessor : public IEntityOfferProcessor, public IConfigRequester {
public:
    EntityOfferProcessor(OfferTriggerType type, IConfigManager& configs) : _configs(configs), _type(type) {}

    void LoadConfigs() override;
    void Initialize(EntityOfferService& service) override { _service = &service; }

protected:
    // Null unless the item has an offer that may come now.
    const EntityOfferConfig* AvailableOfferOf(std::string_view entityId) const;

    const IConfigManager& _configs;
    EntityOfferService* _service = nullptr;  // null until the first level is loaded
    DisposableCollection _subscriptions;

private:
    const OfferTriggerType _type;
    engine::OrderedMap<std::string, const EntityOfferConfig*> _offers;
};

}  // namespace game
