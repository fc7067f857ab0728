#pragma once

#include <vector>

#include "liveops/framework/triggers/base_trigger.h"
#include "liveops/framework/triggers/kinds/trigger_parameters.h"

// Energy, shops and purchases.
namespace game {

class IEnergyService;
class IWallet;
class OffersDataProvider;
class PlayerDataProvider;

// Holds when the energy has just changed, to this amount or less.
class EnergyTrigger final : public GatedTrigger {
public:
    EnergyTrigger(const TriggerSetup& setup, IWallet& wallet, IEnergyService& energy)
        : GatedTrigger(setup), _wallet(wallet), _energy(energy), _threshold(ParseTriggerNumber(setup.Parameter)) {}
    void Init() override;

private:
    bool Holds() const override;

    IWallet& _wallet;
    const IEnergyService& _energy;
    const int _threshold;
};

// These three have no condition: they pass when something has just happened.
class CloseEnergyShopTrigger final : public GatedTrigger {
    using GatedTrigger::GatedTrigger;
    void Init() override;
    bool Holds() const override { return true; }
};

class ClosePurchaseShopTrigger final : public GatedTrigger {
    using GatedTrigger::GatedTrigger;
    void Init() override;
    bool Holds() const override { return true; }
};

class TimeOutEnergyGenCollectedTrigger final : public GatedTrigger {
    using GatedTrigger::GatedTrigger;
    void Init() override;
    bool Holds() const override { return true; }
};

// Holds when the player has bought any of these offers: "a,b".
class WasPurchasedTrigger final : public BaseTrigger {
public:
    WasPurchasedTrigger(const TriggerSetup& setup, OffersDataProvider& offers);
    void Init() override;

private:
    bool Holds() const override;

    const OffersDataProvider& _offers;
    const std::vector<std::string> _offerIds;
};

// The parameter is "true" or "false".
class IsPayerTrigger final : public BaseTrigger {
public:
    IsPayerTrigger(const TriggerSetup& setup, PlayerDataProvider& player);
    void Init() override;

private:
    bool Holds() const override;

    const PlayerDataProvider& _player;
    const bool _wantsPayer;
};

}  // namespace game
