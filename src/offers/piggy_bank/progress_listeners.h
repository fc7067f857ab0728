#pragma once

#include <memory>
#include <string_view>

#include "engine/math/vector.h"
#include "framework/disposables/disposable_collection.h"

namespace engine {
class Container;
}

namespace game {

class PiggyBankOfferProcessor;

// Turns one kind of action into savings of a piggy bank, as long as the listener exists.
class ProgressListener {
public:
    explicit ProgressListener(PiggyBankOfferProcessor& piggy) : _piggy(piggy) {}
    virtual ~ProgressListener() = default;

    virtual void Init() = 0;

protected:
    PiggyBankOfferProcessor& _piggy;
    DisposableCollection _subscriptions;
};

class ProgressListenerFactory {
public:
    explicit ProgressListenerFactory(engine::Container& container) : _container(container) {}

    // The new listener is active at once. Logs an error and returns null for an unknown name.
    std::unique_ptr<ProgressListener> TryCreate(std::string_view className, PiggyBankOfferProcessor& piggy);

private:
    engine::Container& _container;
};

}  // namespace game
