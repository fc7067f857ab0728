/*
 * Sets up, saves and restores the components of stubs, outdated entities, boosters and universal
 * merge entities. The stub's processor works together with the entity's IUpdatableEntity: it
 * switches the entity off and sets the timer, and once that has finished it switches the entity on
 * and triggers EntityActivatedEvent. The others only fill or keep their own component.
 * AddItemProcessors registers them all in the container.
 */
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/entities/processors/component_data_processor.h"
#include "save/entities/processors/component_data_processors.h"
#include "simulation/boosters/booster_factory.h"
#include "simulation/components/item_components.h"

namespace game {

namespace {

// A stub with an activation time is inactive until its timer has run.
class StubDataProcessor final : public ComponentDataProcessor<StubComponent> {
public:
    StubDataProcessor(IConfigManager& configs, IEventProvider& events)
        : ComponentDataProcessor(configs), _events(events) {}

private:
    void ApplyData(GameEntity& entity, Component&) override {
        int seconds = entity.ConfigAs<StubConfig>().ActivationTime;
        // Without a positive time nothing is touched, so the entity stays as active as it was.
        if (seconds <= 0) return;
        entity.IsActive = false;
        entity.Get<IUpdatableEntity>().SetTime(seconds);
    }
    // The timer's total time isn't among the saved values, so an entity that still waits takes it
    // from the config again.
    void RestoreData(GameEntity& entity, Component&, const EntityParameters&) override {
        int seconds = entity.ConfigAs<StubConfig>().ActivationTime;
        if (!entity.IsActive && seconds > 0) entity.Get<IUpdatableEntity>().TotalTime = seconds;
    }
    void OnUpdatableFinished(GameEntity& entity, Component&) override {
        auto& timer = entity.Get<IUpdatableEntity>();
        if (entity.IsActive || !timer.IsFinished) return;
        // The mark is cleared and the entity switched on before the event, so handlers find it
        // active already. A repeated call ends at the check above.
        timer.IsFinished = false;
        entity.IsActive = true;
        _events.Trigger<EntityActivatedEvent>(entity.Shared());
    }

    IEventProvider& _events;
};

class OutdatedEntityDataProcessor final : public ComponentDataProcessor<OutdatedEntityComponent> {
public:
    using ComponentDataProcessor::ComponentDataProcessor;

private:
    // Serves saving and loading alike; on loading, the component's value is overwritten.
    void KeepData(Component& component, const SavedValues& saved) override {
        saved.Keep("IsOutdated", component.IsOutdated);
    }
};

class BoosterDataProcessor final : public ComponentDataProcessor<BoosterComponent> {
public:
    BoosterDataProcessor(IConfigManager& configs, engine::Lazy<BoosterFactory> factory)
        : ComponentDataProcessor(configs), _factory(factory) {}

private:
    void Initialize(GameEntity& entity, Component& component) override {
        const auto& config = entity.ConfigAs<BoosterConfig>();
        component.Booster = _factory->Create(config.Class, config);
    }

    engine::Lazy<BoosterFactory> _factory;
};

using UniversalMergeEntityDataProcessor = ComponentDataProcessor<UniversalMergeEntityComponent>;

}  // namespace

void ComponentDataProcessors::AddItemProcessors(engine::Container& container) {
    Add<StubDataProcessor, OutdatedEntityDataProcessor, BoosterDataProcessor, UniversalMergeEntityDataProcessor>(
        container);
}

}  // namespace game
