#pragma once

namespace game {

// The ways to buy or win energy.
class IEnergyShopService {
public:
    virtual ~IEnergyShopService() = default;
    // Once a run, when the energy service is ready.
    virtual void Initialize() = 0;
};

class NoEnergyShop final : public IEnergyShopService {
public:
    void Initialize() override {}
};

}  // namespace game
