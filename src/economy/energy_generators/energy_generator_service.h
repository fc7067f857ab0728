#pragma once

#include "economy/energy/i_energy_generator_service.h"
#include "engine/container/injected.h"
#include "engine/container/lifecycle.h"
#include "framework/disposables/disposable_collection.h"
#include "services/analytics/game/live_events_helper.h"

namespace game {

class AnalyticsService;
class AudioService;
class GameState;
class ICommandsProcessor;
class IEnergyGeneratorDisplay;
class IEnergyService;
class IEntityProcessor;
class IEventRouter;
class IMap;
class IToasts;
class ITutorialController;

class EnergyGeneratorService final : public IEnergyGeneratorService,
                                     public IEnergyGeneratorOfferService,
                                     public IEventAnalyticsProvider,
                                     public engine::IDisposable {
public:
    static constexpr char kEnergyGeneratorTutorialId[] = "EGT";

    EnergyGeneratorService(GameState& state, IEventRouter& events, engine::Lazy<IEntityProcessor> entities,
                           ICommandsProcessor& commands, engine::Lazy<IEnergyService> energy, engine::Lazy<IMap> map,
                           engine::Lazy<AnalyticsService> analytics, AudioService& audio,
                           engine::Lazy<ITutorialController> tutorials, engine::Lazy<IToasts> toasts,
                           engine::Lazy<IEnergyGeneratorDisplay> display);

    Entities& ActiveGenerators() override { return _active; }
    bool TryAddAsActive(const EntityPtr& entity) override;
    void CollectEnergy(EnergyGeneratorComponent& generator, IUpdatableEntity& timer) override;
    EntityPtr GetGeneratorForTracking() const override;

    const Entities& WaitingForResetGenerators() const override { return _waiting; }
    void OnOfferAccepted(bool isOfferMain) override;
    void OnOfferRejected(std::string_view offerId) override;

    std::string GetShortInfo() override;
    // Forgets the loaded level.
    void Dispose() override;

private:
    void OnEntitiesCreated(const Entities& created);
    void Activate(const EntityPtr& entity);
    void MarkWaiting(const EntityPtr& entity);
    EntityPtr TakeWaiting();
    void PayOut(const EntityPtr& entity, bool isLeaving);
    void Destroy(const EntityPtr& entity);

    GameState& _state;
    IEventRouter& _events;
    engine::Lazy<IEntityProcessor> _entities;
    ICommandsProcessor& _commands;
    engine::Lazy<IEnergyService> _energy;
    engine::Lazy<IMap> _map;
    engine::Lazy<AnalyticsService> _analytics;
    AudioService& _audio;
    engine::Lazy<ITutorialController> _tutorials;
    engine::Lazy<IToasts> _toasts;
    engine::Lazy<IEnergyGeneratorDisplay> _display;

    Entities _active;
    Entities _waiting;
    DisposableCollection _subscriptions;
};

}  // namespace game
