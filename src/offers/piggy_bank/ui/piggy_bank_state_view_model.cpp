#include "offers/piggy_bank/ui/piggy_bank_state_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/skeleton/skeleton.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "save/constants.h"
#include "save/sections/offers_data.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::PiggyBankStateAnimator)
DEFINE_COMPONENT(game::PiggyBankStateViewModel)

namespace game {

using namespace engine;

void PiggyBankStateAnimator::UpdateState(bool isFull) {
    _skeleton->SetAnimation(0, isFull ? "NEW x2 full (use it)" : "NEW x2 progress (use it)", false);
}

Object& PiggyBankStateAnimator::FlightStart() const {
    return _energyIcon && _energyIcon->IsActive() ? *_energyIcon : Owner();
}

void PiggyBankStateViewModel::UpdateState(const PiggyBankOfferConfig& config, const PiggyBankOfferData* record) {
    const std::string& saved = config.SavingResourceID;
    Title = config.Title;
    Description = config.Description;
    Progress = record ? static_cast<float>(record->Progress) : 0;
    CanPurchase = record && record->Progress >= config.MinResourceAmount;
    IsFull = record && record->Progress >= config.MaxResourceAmount;
    ResourceIcon = IconPathOf(*_configs, saved);
    IsEnergy = saved == "MainEnergy";
    IsWand = saved == Constants::kWandsId;
    IsSoft = saved == Constants::kSoftCurrencyId;
    IsHard = saved == Constants::kHardCurrencyId;
    IsInfoVisible = false;
    OnAllPropertiesChanged();
    StateAnimator->UpdateState(IsFull);
}

}  // namespace game
