#include "features/buildings/characters/ui/orders/buy_ingredients_popup_view_model.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "features/progression/battle_pass/i_battle_pass_windows.h"
#include "features/progression/battle_pass/ui/battle_pass_animator.h"
#include "features/progression/battle_pass/ui/battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/cards/battle_pass_level_view_model.h"
#include "offers/ui/rewards/offer_reward_icon_helper.h"
#include "offers/ui/rewards/reward_windows.h"
#include "offers/ui/rewards/rewards_popup_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

namespace {

IconOverrideSource BattlePassFinalOverrideIcons(const BattlePassCommonConfig& config) {
    return {config.FallbackFinalRewardOverrideIcons, config.FallbackFinalRewardIds};
}

GameActionPtr ShowFallbackReward(UIService& ui, ShownWallet& wallet, const BattlePassCommonConfig& config,
                                 Ref<RewardObjectUIController> gift) {
    auto rewards = wallet.Withhold(CombineResources(config.FallbackFinalRewardIds, config.FallbackFinalRewardAmounts));
    return ui.ShowWindow<MainOfferRewardPopUpViewModel>(
        [&config, gift, rewards](MainOfferRewardPopUpViewModel& window) mutable {
            IconOverrideSource icons = BattlePassFinalOverrideIcons(config);
            window.Init(gift.Get(), RewardPopupVisualType::Islands);
            window.FillRewards(rewards->Rewards(), &icons);
            window.PaidBefore = std::exchange(rewards, {});
        });
}

}  // namespace

void BattlePassViewModel::Claim(int levelIndex, bool isPaid) {
    if (_window->IsClosing) return;
    const BattlePassReward* reward =
        isPaid ? _pass->TryClaimPaidReward(levelIndex) : _pass->TryClaimFreeReward(levelIndex);
    if (!reward) return;
    PlayFlight(levelIndex, *reward, isPaid);
    TryPayFinalReward();
}

void BattlePassViewModel::PlayFlight(int levelIndex, const BattlePassReward& reward, bool isPaid) {
    const BattlePassLevelViewModel& card = *_levels.at(levelIndex);
    _animator->PlayRewardAnimation(isPaid ? card.PaidRewardRoot() : card.FreeRewardRoot(), reward);
}

bool BattlePassViewModel::TryPayFinalReward() {
    if (!_pass->IsFinalRewardDue()) return false;
    _pass->ClaimFinalReward();
    _animator->CacheRewardObject();
    IsFinalRewardCollected = _pass->Data().FinalRewardCollected;
    if (_pass->Data().UniqueFinalRewardReceived) {
        const BattlePassCommonConfig& pass = _pass->Config();
        _rewardWindows->RememberUntilSeen(
            *ShowFallbackReward(*_ui, *_wallet, pass, _animator->RewardObjectController),
            CombineResources(pass.FallbackFinalRewardIds, pass.FallbackFinalRewardAmounts));
    } else {
        _passWindows->ShowPortrait(_pass->Config());
    }
    return true;
}

void BattlePassViewModel::OnCloseButtonClicked() {
    if (_window->IsClosing) return;
    OnUpdate();
    if (!_pass || !IsOver) return _window->Close();
    const BattlePassLevel* level = _pass->LevelForSale();
    if (level && std::exchange(_allowExtraBuy, false)) return OfferLevel(level).Forget();
    ClaimAllAndClose();
}

Task<> BattlePassViewModel::OfferLevel(const BattlePassLevel* level) {
    Ref<BuyIngredientsPopupViewModel> offer = co_await _windows->ShowInstanceAsync<BuyIngredientsPopupViewModel>();
    FillOffer(*offer, *level);
}

void BattlePassViewModel::FillOffer(BuyIngredientsPopupViewModel& offer, const BattlePassLevel& level) {
    const BattlePassReward &free = *level.FreeReward, &paid = *level.PaidReward;
    auto sendOff = [self = Ref(this), index = level.Level, free, paid] {
        if (!self) return;
        self->PlayFlight(index, free, false);
        self->PlayFlight(index, paid, true);
    };
    offer.InitWithBattlePassRewards(_pass->Id(), {{free.RewardId, free.Amount}, {paid.RewardId, paid.Amount}},
                                    free.RewardValue + paid.RewardValue, free.RewardValueCurrency, sendOff);
    offer.OnClose.Add(*this, [this](UiWindowBase& closed) {
        closed.OnClose.RemoveAllOf(*this);
        ClaimAllAndClose();
    });
}

void BattlePassViewModel::ClaimUncollectedRewards() {
    for (int i = 0; i <= _pass->RuntimeData().CurrentLevel(); ++i) {
        _pass->TryClaimFreeReward(i);
        _pass->TryClaimPaidReward(i);
    }
    _animator->CacheRewardObject();
}

void BattlePassViewModel::ClaimAllAndClose() {
    ClaimUncollectedRewards();
    // The final reward is shown over this window, and may still need the window's gift.
    if (!TryPayFinalReward()) _window->Close();
}

}  // namespace game
