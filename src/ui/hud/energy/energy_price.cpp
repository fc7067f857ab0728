/*
 * Keeps its object active only while energy isn't free, from Construct until it is destroyed.
 */
#include "ui/hud/energy/energy_price.h"

#include "economy/energy/i_energy_service.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::EnergyPrice)

namespace game {

void EnergyPrice::Construct(IEnergyService& energy) {
    _energy = &energy;
    auto show = [this] { Owner().SetActive(!_energy->IsFreeEnergy()); };
    _energy->FreeEnergyChanged.Add(*this, show);
    show();
}

void EnergyPrice::OnDestroyed() {
    // Without Construct there is nothing to unsubscribe from.
    if (_energy) _energy->FreeEnergyChanged.RemoveAllOf(*this);
}

}  // namespace game
