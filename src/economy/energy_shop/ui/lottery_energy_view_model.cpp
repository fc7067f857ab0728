#include "economy/energy_shop/ui/lottery_energy_view_model.h"

#include "economy/energy_shop/handlers/lottery_handler.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "engine/animation/animator.h"
#include "engine/random/random.h"
#include "engine/scene/define_component.h"
#include "save/sections/bonus_energy_data.h"

DEFINE_COMPONENT(game::LotteryElement)
DEFINE_COMPONENT(game::LotteryEnergyViewModel)
DEFINE_COMPONENT(game::LotteryHelpViewModel)

namespace game {

using namespace engine;

void LotteryElement::SetData(int index, bool isVisible, int energyValue, bool isInteractable) {
    _index = index;
    EnergyValue = energyValue;
    IsUsed = isVisible;
    IsInteractable = isInteractable;
    IsPassive = !isVisible && !isInteractable;
    if (IsPassive) return animator->SetTrigger("Static");
    const char* state = Random::Shared().Between(0.0f, 1.0f) > 0.5f ? "anim_swing_cup" : "anim_jump_cup";
    animator->ResetTriggers();
    animator->Play(state, Random::Shared().Between(0.0f, 1.0f));
}

void LotteryElement::OnClick() {
    if (IsInteractable) Owner().GetAbove<LotteryEnergyViewModel>()->ItemClicked(_index, Owner());
}

void LotteryEnergyViewModel::Init(IEnergyShopProcessor& processor) {
    _lottery = &processor.EnergyShopLotteryItemHandler();
    UpdateData();
}

void LotteryEnergyViewModel::UpdateData() {
    _shownStatus = _lottery->LotteryStatus();
    CanDraw = _shownStatus == LotteryStatus::Active;
    const std::vector<EnergyPrizeEntry>& prizes = _lottery->Data().UsedLotteryPrizes;
    for (int i = 0; i < std::ssize(elements); ++i) {
        auto won = std::ranges::find(prizes, i, &EnergyPrizeEntry::Index);
        bool isWon = won != prizes.end();
        elements[i]->SetData(i, isWon, isWon ? won->Value : 0, CanDraw && !isWon);
    }
}

void LotteryEnergyViewModel::ItemClicked(int index, Object& source) {
    if (!_lottery || _lottery->LotteryStatus() != LotteryStatus::Active) return;
    _lottery->SetUseIndex(index);
    _lottery->Buy(source);
    _lottery->UpdateData(true);
    UpdateData();
}

void LotteryEnergyViewModel::OnUpdate() {
    if (!_lottery) return;
    if (_lottery->LotteryStatus() == LotteryStatus::Missed) return Close();
    if (_lottery->LotteryStatus() != _shownStatus) UpdateData();
}

}  // namespace game
