#pragma once

#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class CurrencyService;
class IEventRouter;

// Remembers that the player has paid to end a twisted source's rest, because the next time costs more.
class TwistedGeneratorInstantCompleteService final {
public:
    TwistedGeneratorInstantCompleteService(IEventRouter& events, const CurrencyService& currencies);
    ~TwistedGeneratorInstantCompleteService() { _subscriptions.Dispose(); }

private:
    void OnInstantComplete(const EntityPtr& entity) const;

    const CurrencyService& _currencies;
    DisposableCollection _subscriptions;
};

}  // namespace game
