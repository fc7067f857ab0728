#include "features/buildings/characters/control/character_orders_chances_control_service.h"

#include "engine/log/log.h"
#include "features/buildings/characters/control/order_control_setting.h"
#include "features/buildings/characters/order_phase.h"
#include "framework/utils/random_choice.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

void CharacterOrdersChancesControlService::LoadConfigs() {
    auto setting = OrderControlSetting::Read(_configs, Constants::kCharacterOrdersWeightControlKey);
    if (!setting) return;
    _isEnable = setting->IsEnabled;
    _weightPenaltyFraction = 1 - setting->Number / 100;
}

float CharacterOrdersChancesControlService::GetWeightByStock(const WeightedItem& order) const {
    const auto weight = static_cast<float>(order.Weight);
    if (!_isEnable) return weight;
    const auto* config = _configs.Get<ProductConfig>(order.Id);
    if (!config) LogError("Can't get ProductConfig by id " + order.Id);
    return !config || HoldsIngredients(_wallet, *config) ? weight : _weightPenaltyFraction * weight;
}

}  // namespace game
