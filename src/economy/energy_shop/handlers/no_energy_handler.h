#pragma once

#include "framework/disposables/disposable_collection.h"

namespace game {

struct EnergyShopConfig;
struct EnergyShopContext;

// Notes that energy has run out, for the offers that come when the player then leaves the shop with empty hands.
class EnergyShopNoEnergyHandler {
public:
    EnergyShopNoEnergyHandler(EnergyShopContext& context, const EnergyShopConfig& config);

    bool IsNotEnoughEnergy = false;

private:
    DisposableCollection _subscriptions;
};

}  // namespace game
