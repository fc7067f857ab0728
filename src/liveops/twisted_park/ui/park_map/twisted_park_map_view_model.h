#pragma once

#include "framework/disposables/disposable_collection.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class HealingItemsCurrencyViewModel;
class IEventRouter;
class TwistedParkDailyRewardsViewModel;
class TwistedParkMapAnimator;
class TwistedParkMapArrowViewModel;

// The page with the map of the park.
class TwistedParkMapViewModel final : public ViewModelBehaviour {
public:
    void Construct(IEventRouter& events) { _events = &events; }
    void Init();
    void UpdateState();
    void CancelStateUpdate();

    BOUND(UpdateState)
    RECORD_FROM(ViewModelBehaviour, TwistedParkMapViewModel, _dailyRewardsViewModel, _animator, _healingItemsViewModel,
                _twistedParkMapArrowViewModel)

private:
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void UpdateRewardsState();

    engine::Ref<TwistedParkDailyRewardsViewModel> _dailyRewardsViewModel;
    engine::Ref<TwistedParkMapAnimator> _animator;
    engine::Ref<HealingItemsCurrencyViewModel> _healingItemsViewModel;
    engine::Ref<TwistedParkMapArrowViewModel> _twistedParkMapArrowViewModel;

    IEventRouter* _events = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
