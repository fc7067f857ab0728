#include "liveops/twisted_park/sources/twisted_generator_instant_complete_service.h"

#include "economy/currencies/currency_service.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"

namespace game {

TwistedGeneratorInstantCompleteService::TwistedGeneratorInstantCompleteService(IEventRouter& events,
                                                                               const CurrencyService& currencies)
    : _currencies(currencies) {
    events.Get<InstantCompleteEvent>()
        .Subscribe([this](const EntityPtr& entity) { OnInstantComplete(entity); })
        .AddTo(_subscriptions);
}

void TwistedGeneratorInstantCompleteService::OnInstantComplete(const EntityPtr& entity) const {
    if (entity->Type != EntityType::TwistedParkSource) return;
    auto& generator = entity->Get<TwistedGeneratorComponent>();
    const bool isPaid = entity->Get<IUpdatableEntity>().TimeLeft > _currencies.ProcessCompleteFreeSeconds();
    if (generator.IsOnTimeout && isPaid) generator.IsReloadInstantCompleted = true;
}

}  // namespace game
