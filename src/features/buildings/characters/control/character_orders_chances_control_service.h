#pragma once

#include "save/config/i_config_requester.h"

namespace game {

class IConfigManager;
class IWallet;
struct WeightedItem;

class ICharacterOrdersChancesControlService {
public:
    virtual ~ICharacterOrdersChancesControlService() = default;
    virtual float GetWeightByStock(const WeightedItem& order) const = 0;
};

// Makes an order less likely if the player lacks some of its ingredients.
class CharacterOrdersChancesControlService final : public ICharacterOrdersChancesControlService,
                                                   public IConfigRequester {
public:
    CharacterOrdersChancesControlService(IConfigManager& configs, IWallet& wallet)
        : _configs(configs), _wallet(wallet) {}

    void LoadConfigs() override;
    float GetWeightByStock(const WeightedItem& order) const override;

private:
    IConfigManager& _configs;
    IWallet& _wallet;
    bool _isEnable = true;
    float _weightPenaltyFraction = 1;
};

}  // namespace game
