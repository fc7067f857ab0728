#pragma once

#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class CurrencyService;
class IEventRouter;

// Marks a twisted source whose reload was bought: the next one will be dearer.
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
