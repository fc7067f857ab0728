/*
 * Runs the window of a chain offer, whose steps are taken in order. FillContent resets the window
 * and fills the cards, the bar and the main reward from the processor. A taken step completes its
 * card, shifts the row if a further step can come in, and moves the selection on. Bar rewards and
 * the main reward are claimed separately; the claim that completes the offer also closes the
 * window. _isLeaving stops further taking and claiming by tap once closing has begun.
 */
#include "offers/ui/chain/chain_offer_pop_upl_view_model.h"

#include <algorithm>
#include <span>
#include <string>
#include <utility>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"
#include "framework/rewards/reward_entry.h"
#include "offers/processors/chain_offer_processor.h"
#include "offers/ui/cards/offer_content_view_model.h"
#include "offers/ui/chain/chain_offer_cards_switcher_view_model.h"
#include "offers/ui/chain/chain_offer_progress_bar_view_model.h"
#include "save/config/liveops/offer_configs.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_list.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::ChainOfferPopUplViewModel)

namespace game {

using namespace engine;

void ChainOfferPopUplViewModel::FillContent() {
    _isLeaving = false;
    _mainRewardBubble->SetActive(false);
    // Cards are emptied before the checks, so a failed check doesn't leave an earlier offer on
    // them.
    for (const auto& card : _cardsSwitcher->AllCards()) card->Fill(std::nullopt, 0);
    if (!dynamic_cast<const OfferChainConfig*>(TargetCommonConfig))
        return LogError("Offer config is not OfferChainConfig for offer " + ID);
    const auto* chain = _context->Offers.TryGetProcessor<ChainOfferProcessor>(ID);
    if (!Data) return LogError("Not found data for offer " + ID);
    if (!chain) return LogError("Not found processor for offer " + ID);
    _mainRewards->Show(chain->MainReward());
    FillCards(chain->Data().RewardIndex);
    _progressBar->Fill(*chain);
    _progressBar->MarkerClaimed.Set([this](int index) { OnMarkerClaimed(index); });
    UpdateMainReward(*chain);
}

void ChainOfferPopUplViewModel::FillCards(int stepsTaken) {
    auto cards = _cardsSwitcher->VisibleCards();
    int lastStart = static_cast<int>(std::ssize(TargetCommonConfig->ConcreteOfferIds) - std::ssize(cards));
    // The row starts at the current step but stops where the last step fills the last card. With
    // 10 steps and 4 visible cards, 8 taken steps give a start of 6, and cards 6 and 7 are
    // completed. A chain shorter than the row starts at 0.
    int step = std::max(0, std::min(stepsTaken, lastStart));
    for (const auto& card : cards) {
        FillCard(*card, step);
        card->Completed = step++ < stepsTaken;
    }
    // The waiting card needs the handler too, since a shift brings it into view.
    for (const auto& card : _cardsSwitcher->AllCards())
        card->BuyClicked.Set([this](OfferContentViewModel& taken) { OnTakeStep(taken); });
    _cardsSwitcher->SelectStep(stepsTaken);
}

void ChainOfferPopUplViewModel::FillCard(OfferContentViewModel& card, int step) const {
    card.Fill(step < std::ssize(TargetCommonConfig->ConcreteOfferIds) ? Resolve(step) : std::nullopt, step);
}

void ChainOfferPopUplViewModel::OnTakeStep(OfferContentViewModel& card) {
    const auto* chain = Processor<ChainOfferProcessor>();
    if (!chain || _isLeaving) return;
    if (card.OfferIndex != chain->Data().RewardIndex)
        return LogError(
            Format("Trying to buy offer {0} but current is {1}", card.OfferIndex, chain->Data().RewardIndex));
    const OfferConcreteConfig& step = *card.TargetConcreteConfig;
    if (!Take(step)) return;

    KeepRewardObjectIn(*rewardObjectController);
    if (card.IsFree) {
        _claims->PlayRewardClaimAnimation(card.Owner(), rewardObjectController.Get(), step.ContentIds,
                                          step.ContentAmount);
    } else {
        ShowRewardsOf(step, rewardObjectController);
    }
    card.Completed = true;
    int next = chain->Data().RewardIndex;
    // RewardIndex is read again after Take. With 4 visible cards and a next step of 1, step 4
    // comes in; with 10 steps and a next step of 7, there is no step 10 and the row stays.
    int incoming = next + static_cast<int>(_cardsSwitcher->VisibleCards().size()) - 1;
    if (incoming < std::ssize(TargetCommonConfig->ConcreteOfferIds)) {
        FillCard(*_cardsSwitcher->AllCards().back(), incoming);
        _cardsSwitcher->Shift();
    }
    _cardsSwitcher->SelectStep(next);
    UpdateMainReward(*chain);
}

void ChainOfferPopUplViewModel::UpdateMainReward(const ChainOfferProcessor& chain) {
    IsMainRewardDue = chain.IsMainRewardDue();
}

bool ChainOfferPopUplViewModel::ClaimReward(ChainOfferProcessor& chain, int index) {
    // A repeated tap, or a reward already claimed when TryClose goes through the issued ones, ends
    // here.
    if (!chain.IsIssued(index) || chain.IsClaimed(index)) return false;
    const std::string& id = chain.Config().RewardIds.at(index);
    HoldCounters(std::span(&id, 1));
    chain.ClaimReward(index);
    KeepRewardObjectIn(*rewardObjectController);
    _context->RewardWindows.ShowRegularReward(id, chain.Config().RewardAmount[index], rewardObjectController);
    return true;
}

bool ChainOfferPopUplViewModel::ClaimMainReward(ChainOfferProcessor& chain) {
    if (!chain.IsMainRewardDue()) return false;
    HoldCounters(chain.Config().MainRewardIds);
    chain.ClaimMainReward();
    UpdateMainReward(chain);
    KeepRewardObjectIn(*rewardObjectController);
    _context->RewardWindows.ShowMainReward(chain.MainReward(), rewardObjectController);
    return true;
}

void ChainOfferPopUplViewModel::OnMarkerClaimed(int index) {
    auto* chain = Processor<ChainOfferProcessor>();
    if (_isLeaving || !chain || !ClaimReward(*chain, index) || !chain->CheckCompleteness()) return;
    CompleteOffer();
    TryClose();
}

void ChainOfferPopUplViewModel::ShowMainReward() {
    auto* chain = Processor<ChainOfferProcessor>();
    if (_isLeaving || !chain) return;
    bool isClaimed = ClaimMainReward(*chain);
    // The bubble is hidden by a claim and toggled by a tap without one.
    _mainRewardBubble->SetActive(!isClaimed && !_mainRewardBubble->IsSwitchedOn());
    if (!isClaimed || !chain->CheckCompleteness()) return;
    CompleteOffer();
    TryClose();
}

bool ChainOfferPopUplViewModel::TryClose() {
    // Sets the flag and tests its old value in one step, so a second call doesn't claim again or
    // start another closing task.
    if (IsClosing || std::exchange(_isLeaving, true)) return true;
    auto* chain = _context->Offers.TryGetProcessor<ChainOfferProcessor>(ID);
    // If the offer can open again, rewards that are due stay unclaimed for that time.
    if (chain && IsLastOpening()) {
        for (int index : chain->Data().IssuedRewardsIndices) ClaimReward(*chain, index);
        ClaimMainReward(*chain);
        if (chain->CheckCompleteness()) CompleteOffer();
    }
    CloseAfterRewards().Forget();
    return true;
}

Task<> ChainOfferPopUplViewModel::CloseAfterRewards() {
    // The window may be destroyed while the reward queue empties, so self is checked after each
    // wait.
    Ref self(*this);
    while (self && !_context->RewardWindows.IsQueueEmpty()) co_await NextFrame();
    if (self) Close();
}

void ChainOfferPopUplViewModel::OnBeforeClose() {
    // Also covers a close that didn't come through TryClose.
    _isLeaving = true;
    _cardsSwitcher->Settle();
    rewardObjectController->TrySpawnReward();
}

}  // namespace game
