/*
 * Shows the event's levels as a list of claimable rewards with a filling bar. A bound click runs
 * Claim, which raises Claimed with the reward view model itself, the argument that
 * OnRewardClaimClicked takes. The list's view model holds the rewards and a reference to the
 * animator, which keeps the drawn fill and the tweens of bar and list. Both Construct methods have
 * to run before the first Fill, since the pointers they set start as null.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/motion/tween.h"
#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "liveops/twisted_park/healing/park_healing_runtime_data.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
class ScrollView;
}  // namespace engine

namespace game {

class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class ParkHealingLiveOpsProcessor;
class RewardAnimationHelper;
class RewardObjectUIController;
struct RewardEntry;

// The reward of one level.
class ParkHealingRewardViewModel final : public ViewModelBehaviour {
public:
    // The two ids are plain strings outside BOUND: they serve code, while the properties below
    // feed the layout.
    std::string RewardId;
    std::string CurrencyId;

    engine::Property<std::string> Icon{this};
    engine::Property<int> Amount{this};
    // The member hides the enum of the same name, so inside this class the type has to be written
    // game::RewardState.
    engine::Property<game::RewardState> RewardState{this};
    engine::Event<ParkHealingRewardViewModel&> Claimed;

    // Computed on each read and stored nowhere, so it can only change together with RewardState.
    bool Interactable() const { return RewardState == game::RewardState::Ready; }
    void SetRewardState(game::RewardState state);
    // Doesn't test Interactable itself. Passing the whole view model lets one handler serve many
    // rewards and still know which was clicked.
    void Claim() { Claimed(*this); }
    engine::Object& ResourceFlyRoot() const { return Owner(); }

    BOUND(Icon, Amount, RewardState, Interactable, Claim)
    RECORD_FROM(ViewModelBehaviour, ParkHealingRewardViewModel)
};

class ParkHealingProgressBarAnimator final : public ViewModelBehaviour {
public:
    // Keeps only the address, so the helper has to outlive this component.
    void Construct(RewardAnimationHelper& flights) { _flights = &flights; }

    float FillAmount() const { return _fillAmount; }
    // Both ends are given by the caller, so a fill can start elsewhere than at the current
    // FillAmount.
    void FillBar(float startFill, float endFill);
    // Board items go into the window's chest.
    void PlayRewardClaimAnimation(engine::Object& source, const RewardEntry& reward,
                                  const ParkHealingLiveOpsProcessor& event);
    // The player can't scroll the list himself meanwhile.
    void PlayRewardsScrollAnimation(engine::Object& target);

    BOUND(FillAmount)
    RECORD_FROM(ViewModelBehaviour, ParkHealingProgressBarAnimator, _delay, _sliderDuration, _scrollDuration,
                rewardObjectUIController, _scrollBlocker, _scrollRect)

private:
    void SetFillAmount(float amount);

    // The fields from here to _scrollRect are in RECORD_FROM's list. Those after it are runtime
    // state and start from their defaults.
    float _delay = 0;
    float _sliderDuration = 0;
    float _scrollDuration = 0;
    engine::Ref<RewardObjectUIController> rewardObjectUIController;
    engine::Ref<engine::Object> _scrollBlocker;
    engine::Ref<engine::ScrollView> _scrollRect;

    RewardAnimationHelper* _flights = nullptr;
    float _fillAmount = 0;
    // Bar and list have a tween each, so one can move or be replaced without touching the other.
    engine::Tween _barTween;
    engine::Tween _scrollTween;
};

// The levels of the event with their rewards. The bar always fills from where the player last saw it.
class ParkHealingProgressBarViewModel final : public ViewModelBehaviour {
public:
    engine::Property<int> Progress{this};
    engine::Property<int> Goal{this};

    void Construct(engine::Container& container, IEventRouter& events, ICommandsProcessor& commands,
                   IConfigManager& configs);

    // The event's page calls Clear right before this. The processor comes by reference and is kept
    // as a raw pointer, so it isn't owned here.
    void Fill(ParkHealingLiveOpsProcessor& event);
    void BeforeClose();
    void Clear();

    BOUND(Progress, Goal)
    RECORD_FROM(ViewModelBehaviour, ParkHealingProgressBarViewModel, rewardTemplate, _container, _scrollRect, _animator)

private:
    // Ends the subscriptions with the object, so that no event calls into a view model that is
    // gone.
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void SpawnRewards();
    void CalculateProgress();
    // The reward that the list scrolls to.
    ParkHealingRewardViewModel* FindTarget(bool areRewardsShown) const;
    // The target is taken by value: the coroutine then keeps its own Ref across its waits, while a
    // reference could dangle.
    engine::Task<> UpdateScroll(engine::Ref<ParkHealingRewardViewModel> target, bool areRewardsShown);
    void OnRewardClaimClicked(ParkHealingRewardViewModel& item);
    void OnLevelStateUpdated();
    void OnLiveOpsDeactivated(const std::string& id);

    engine::TemplateRef rewardTemplate;
    engine::Ref<engine::Object> _container;
    engine::Ref<engine::ScrollView> _scrollRect;
    engine::Ref<ParkHealingProgressBarAnimator> _animator;

    // None of these pointers owns its object.
    engine::Container* _injector = nullptr;
    IEventRouter* _events = nullptr;
    ICommandsProcessor* _commands = nullptr;
    const IConfigManager* _configs = nullptr;
    ParkHealingLiveOpsProcessor* _event = nullptr;
    std::vector<engine::Ref<ParkHealingRewardViewModel>> _rewards;
    DisposableCollection _subscriptions;
};

}  // namespace game
