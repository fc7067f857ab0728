/*
 * Adds one unit of energy for each full period that has passed, up to a maximum. DoUpdate checks
 * free energy, skips the work while energy is full, and otherwise calls Refill and reports the
 * gain. _maxEnergy is a stored copy that UpdateMaximum renews on events, and _energyMaxed
 * remembers that energy was full, so that the period starts afresh after spending.
 */
#include "economy/energy/energy_system.h"

#include <algorithm>

#include "economy/energy/i_energy_service.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/constants.h"
#include "services/analytics/analytics_service.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"

using namespace engine;

namespace game {

void EnergySystem::DoInit() {
    const auto* period = _configs.Get<MetaConfig>(Constants::kEnergyRestorationTime);
    _restorationTime = TimeSpan::FromSeconds(period ? period->GetInt() : 0);

    auto updateMaximum = [this] { UpdateMaximum(); };
    _events.Get<PlayerLevelChangedEvent>().Subscribe(updateMaximum).AddTo(_subscriptions);
    _events.Get<LevelLoadedEvent>().Subscribe(updateMaximum).AddTo(_subscriptions);
    _events.Get<MaxEnergyBonusChangedEvent>().Subscribe(updateMaximum).AddTo(_subscriptions);
    // The events tell only of later changes, so the first values are calculated here.
    UpdateMaximum();
}

void EnergySystem::DoUpdate(float) {
    if (_energy.IsWithoutEnergy()) return;
    // Only the end has to be looked for each frame.
    if (_energy.IsFreeEnergy()) _energy.UpdateFreeEnergy();

    int before = _energy.GetCurrentAmount();
    if (before >= _maxEnergy) {
        _energyMaxed = true;  // a reward may have filled it
        return;
    }
    Refill();
    // Many units may come in one frame after an absence, and they are reported as one sum.
    if (int gained = _energy.GetCurrentAmount() - before) {
        _analytics.SendCurrency(_energy.EnergyId(), gained,
                                {.IsAdded = true, .Action = "energy_refill", .Source = "level"});
    }
}

void EnergySystem::UpdateMaximum() {
    if (_energy.IsWithoutEnergy()) return;
    _maxEnergy = _energy.CalculateMaxEnergy();
    _energyMaxed = _energy.GetCurrentAmount() >= _maxEnergy;
}

void EnergySystem::Refill() {
    DateTime now = _time.Current();
    DateTime& stamp = _state.LastEnergyUpdateTime;
    // The first update after energy drops below the maximum starts the period now, so this call
    // adds nothing yet.
    if (_energyMaxed) {
        _energyMaxed = false;
        stamp = now;
        // A save with the spending but the old stamp would pay for the hours in which energy was full.
        _state.IsDirty = true;
    }
    while (now - stamp > _restorationTime) {
        _energy.Add(1);
        stamp = stamp + _restorationTime;
        if (_energy.GetCurrentAmount() >= _maxEnergy) {
            // What is left of the time is dropped, since a full store earns nothing.
            stamp = now;
            _energyMaxed = true;
            return;
        }
    }
}

}  // namespace game
