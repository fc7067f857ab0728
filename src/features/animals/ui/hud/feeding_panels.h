/*
 * Declares the HUD's food counter and its feeding reward display. Each gets its services through
 * Construct and begins to listen in OnStarted, so Construct has to come first. The reward display
 * keeps no count of its own but copies it from the feeding data, and a tap on it goes through
 * CreateReward.
 */
#pragma once

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AnimalFeedService;
class AnimalsFeedDataProvider;
class CurrencyViewModel;
class IEventRouter;
class IUIController;
class ShownWallet;
class ZooWindows;

// The counter of the animals' food.
class ZooCurrenciesPanelViewModel final : public ViewModelBehaviour {
public:
    void Construct(ShownWallet& wallet) { _wallet = &wallet; }

    // While the counter is manual, changes in the wallet do not animate it.
    void SetManualState(bool isManual);

    RECORD_FROM(ViewModelBehaviour, ZooCurrenciesPanelViewModel, _food, _animationDuration)

private:
    void OnStarted() override;

    engine::Ref<CurrencyViewModel> _food;
    // Passed to the counter with each animated change; set through the record.
    float _animationDuration = 0;

    ShownWallet* _wallet = nullptr;
};

// The feedings towards the next reward. A tap claims it, or explains it.
class AnimalFeedRewardViewModel final : public ViewModelBehaviour {
public:
    engine::Property<int> Progress{this};
    engine::Property<int> Target{this};
    // True from the moment Progress equals Target, not just when it is above.
    engine::Property<bool> HasReward{this};
    engine::Property<float> ProgressToTarget{this};  // may pass 1

    void Construct(AnimalFeedService& feeding, const AnimalsFeedDataProvider& feed, IUIController& uiController,
                   ZooWindows& windows, IEventRouter& events) {
        _feeding = &feeding;
        _feed = &feed;
        _uiController = &uiController;
        _windows = &windows;
        _events = &events;
    }

    engine::Task<> CreateReward();
    // Reads everything anew from the services, so extra calls do no harm.
    void Refresh();

    BOUND(Progress, Target, HasReward, ProgressToTarget, CreateReward)
    RECORD_FROM(ViewModelBehaviour, AnimalFeedRewardViewModel)

private:
    void OnStarted() override;
    // The handlers capture this, so they must be gone before the object is.
    void OnDestroyed() override { _subscriptions.Dispose(); }

    AnimalFeedService* _feeding = nullptr;
    const AnimalsFeedDataProvider* _feed = nullptr;
    IUIController* _uiController = nullptr;
    ZooWindows* _windows = nullptr;
    IEventRouter* _events = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
