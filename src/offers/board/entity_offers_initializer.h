#pragma once

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "liveops/framework/triggers/activatable_trigger_initializer.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;
class EntityOfferService;
class EntityOffersDataProvider;

class EntityOffersInitializer final : public BaseInitService {
public:
    EntityOffersInitializer(ApplicationEntry& entry, EntityOffersDataProvider& section, EntityOfferService& offers,
                            engine::Optional<EventsSwitchedOff> switchedOff)
        : BaseInitService(entry), _section(section), _offers(offers), _isSwitchedOff(switchedOff) {}

    engine::Task<> Init() override;

private:
    EntityOffersDataProvider& _section;
    EntityOfferService& _offers;
    const bool _isSwitchedOff;
};

}  // namespace game
