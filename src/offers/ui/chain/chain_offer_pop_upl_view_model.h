#pragma once

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "offers/ui/windows/base_offer_window.h"

namespace engine {
class Object;
}

namespace game {

class ChainOfferCardsSwitcherViewModel;
class ChainOfferProcessor;
class ChainOfferProgressBarViewModel;
class OfferContentViewModel;
class RewardAnimationHelper;
class RewardList;
class RewardObjectUIController;

// A chain's steps, the bar that they fill, and the main reward at its end.
class ChainOfferPopUplViewModel final : public BaseOfferWindow {
public:
    engine::Property<bool> IsMainRewardDue{this};

    void Construct(RewardAnimationHelper& claims) { _claims = &claims; }
    // Closes without a question. If the offer won't open again, the player gets the rewards that are due.
    bool TryClose() override;
    // Claims the main reward if it is due, otherwise shows or hides what it holds.
    void ShowMainReward();

    BOUND(IsMainRewardDue, ShowMainReward)
    RECORD_FROM(BaseOfferWindow, ChainOfferPopUplViewModel, _progressBar, _cardsSwitcher, rewardObjectController,
                _mainRewardBubble, _mainRewards)

private:
    void FillContent() override;
    void OnBeforeClose() override;
    void FillCards(int stepsTaken);
    void FillCard(OfferContentViewModel& card, int step) const;
    void OnTakeStep(OfferContentViewModel& card);
    void OnMarkerClaimed(int index);
    bool ClaimReward(ChainOfferProcessor& chain, int index);
    bool ClaimMainReward(ChainOfferProcessor& chain);
    void UpdateMainReward(const ChainOfferProcessor& chain);
    engine::Task<> CloseAfterRewards();

    engine::Ref<ChainOfferProgressBarViewModel> _progressBar;
    engine::Ref<ChainOfferCardsSwitcherViewModel> _cardsSwitcher;
    engine::Ref<RewardObjectUIController> rewardObjectController;
    engine::Ref<engine::Object> _mainRewardBubble;
    engine::Ref<RewardList> _mainRewards;
    RewardAnimationHelper* _claims = nullptr;
    bool _isLeaving = false;
};

}  // namespace game
