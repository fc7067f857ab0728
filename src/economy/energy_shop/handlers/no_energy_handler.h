#pragma once

#include "framework/disposables/disposable_collection.h"

namespace game {

struct EnergyShopConfig;
struct EnergyShopContext;

// Remembers that energy has run out. Some offers come when the player then leaves the shop without buying anything.
class EnergyShopNoEnergyHandler {
public:
    EnergyShopNoEnergyHandler(EnergyShopContext& context, const EnergyShopConfig& config);

    bool IsNotEnoughEnergy = false;

private:
    DisposableCollection _subscriptions;
};

}  // namespace game
