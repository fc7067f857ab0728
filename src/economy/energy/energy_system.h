#pragma once

#include "engine/time/time_span.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class AnalyticsService;
class GameState;
class IConfigManager;
class IEnergyService;
class IEventRouter;
class ITimeService;

// Refills energy, a unit a period, up to the maximum. The time away is paid out on the first frame back.
class EnergySystem final : public ElapsedTimeSystem<>, public IInitSystem, public engine::IDisposable {
public:
    EnergySystem(GameState& state, IEnergyService& energy, ITimeService& time, IConfigManager& configs,
                 IEventRouter& events, AnalyticsService& analytics)
        : _state(state), _energy(energy), _time(time), _configs(configs), _events(events), _analytics(analytics) {}

    void DoInit() override;
    void DoUpdate(float) override;
    void Dispose() override { _subscriptions.Dispose(); }

private:
    void UpdateMaximum();
    void Refill();

    GameState& _state;
    IEnergyService& _energy;
    ITimeService& _time;
    IConfigManager& _configs;
    IEventRouter& _events;
    AnalyticsService& _analytics;

    engine::TimeSpan _restorationTime;
    int _maxEnergy = 0;
    bool _energyMaxed = false;  // the next period starts when energy is spent
    DisposableCollection _subscriptions;
};

}  // namespace game
