/*
 * Declares the owner of the shop processors, one for each map level type. Before Initialize and
 * after Dispose the map is empty, so a query finds no processor.
 */
#pragma once

#include <map>

#include "economy/energy_shop/energy_shop_processor.h"
#include "engine/container/lifecycle.h"

namespace game {

class EnergyShopService final : public IEnergyShopService, public IEnergyShopLessons, public engine::IDisposable {
public:
    explicit EnergyShopService(EnergyShopContext& context) : _context(context) {}

    void Initialize() override;
    void Dispose() override { _processorsMap.clear(); }
    IEnergyShopProcessor* GetActualProcessor() override { return Actual(); }

    void MakeTutorialBundleAvailable() override;
    bool IsTutorialBundleAvailable() const override;
    std::optional<LotteryStatus> Lottery() const override;

private:
    EnergyShopProcessor* Actual() const;

    EnergyShopContext& _context;
    // Pointers from GetActualProcessor are valid only until Dispose clears this map.
    std::map<MapLevelType, std::unique_ptr<EnergyShopProcessor>> _processorsMap;
};

}  // namespace game
