/*
 * Connects each kind of listener to its board or production events. Most handlers pass the
 * entities to AddProgress of the chain listener, which prices them. Energy is the exception: its
 * points come from the amount spent and go straight to the processor. The handlers capture this,
 * and their subscriptions are kept in _subscriptions, which Dispose clears.
 */
#include "features/progression/battle_pass/listeners/progress_listeners.h"

#include <algorithm>

#include "board/merging/merge.h"
#include "economy/energy/i_energy_service.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/collection_configs.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

void EntitiesMergeProgressListener::Subscribe(IEventRouter& events) {
    events.Get<MergeEvent>()
        .Subscribe([this](const Merge& merge) {
            // The callback returns the number of points that counted, not just the number that the
            // results are worth.
            merge.UntilUndone(*_processor, [this](const Entities& results) { return AddProgress(results); });
        })
        .AddTo(_subscriptions);
}

void EntitiesCreateProgressListener::Subscribe(IEventRouter& events) {
    // Without this call the override would replace the merge subscription, and merges would no
    // longer count.
    EntitiesMergeProgressListener::Subscribe(events);
    events.Get<EntitiesCreatedEvent>()
        .Subscribe([this](const Entities& created) {
            // The event's list is const, so the filter works on a copy. It drops entities without
            // a chain, which would otherwise earn points, and keeps an unsuitable one from being
            // the first entity, where the points start.
            Entities counted = created;
            std::erase_if(counted, [this](const EntityPtr& entity) { return !IsOfSuitableChain(entity->Id()); });
            AddProgress(counted);
        })
        .AddTo(_subscriptions);
}

void EntitiesCollectedProgressListener::Subscribe(IEventRouter& events) {
    events.Get<EntitiesCollectedEvent>()
        .Subscribe([this](const Entities& collected) { AddProgress(collected); })
        .AddTo(_subscriptions);
}

void EntitiesActivationProgressListener::Subscribe(IEventRouter& events) {
    events.Get<EntityActivatedEvent>()
        .Subscribe([this](const EntityPtr& entity) { AddProgress({entity}); })
        .AddTo(_subscriptions);
}

void CollectionOpenedProgressListener::Subscribe(IEventRouter& events) {
    // Chests with a FixedCollectionConfig earn nothing.
    events.Get<CollectionOpenedEvent>()
        .Filter([](const EntityPtr& chest) { return !dynamic_cast<const FixedCollectionConfig*>(chest->Config); })
        .Subscribe([this](const EntityPtr& chest) { AddProgress({chest}); })
        .AddTo(_subscriptions);
}

void EnergySpentProgressListener::Subscribe(IEventRouter& events) {
    events.Get<SourceUsedEvent>()
        .Subscribe([this](const EntityPtr& source) { OnSourceUsed(source); })
        .AddTo(_subscriptions);
}

// With a first cost of 2, a source that takes 3 energy gives 6 points. Sources without a resource
// cost, without energy in it or with an amount of 0 give none.
void EnergySpentProgressListener::OnSourceUsed(const EntityPtr& source) const {
    const auto* cost = source->Find<IHasResourcesCost>();
    if (!cost) return;
    auto energy = std::ranges::find(cost->RequiredResources, _energy.EnergyId(), &RewardEntry::ResourceID);
    if (energy != cost->RequiredResources.end() && energy->Amount > 0)
        _processor->AddProgress(GetCostByLevel(0) * energy->Amount, source, "energy");
}

}  // namespace game
