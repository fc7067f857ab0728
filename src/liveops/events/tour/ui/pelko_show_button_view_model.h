/*
 * Declares the view model behind the HUD button that shows fuel progress and opens the way into
 * the tour. The binding layer reads its three properties and calls OnButtonClicked. Construct
 * receives the services by reference, while the class keeps plain pointers that start null and own
 * nothing.
 */
#pragma once

#include "engine/binding/property.h"
#include "engine/scene/component.h"
#include "framework/disposables/disposable_collection.h"
#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"

namespace game {

class IEventRouter;
class IMainLiveOpsItemBookService;
class IWallet;
class PelkoShowProcessor;
class PelkoShowService;

// The HUD's button of the tour: the points towards the next fuel, and a badge for fuel or for finds.
class PelkoShowButtonViewModel final : public BaseLiveOpsButtonWithProgressViewModel {
public:
    engine::Property<int> FuelProgress{this};
    engine::Property<bool> IsMaxed{this};
    engine::Property<bool> IsFuelNotification{this};

    void Construct(PelkoShowService& shows, IMainLiveOpsItemBookService& books, IEventRouter& events, IWallet& wallet);
    float ProgressFillAmount() const override;
    void OnUpdate() override;
    void OnButtonClicked();

    BOUND(FuelProgress, IsMaxed, IsFuelNotification, OnButtonClicked)
    RECORD_FROM(BaseLiveOpsButtonWithProgressViewModel, PelkoShowButtonViewModel)

private:
    void OnInit() override;
    // Dropping the subscriptions here keeps an event from calling into a destroyed button.
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void ShowMaxed();
    void AnimateProgress();
    void UpdateNotifications();

    const PelkoShowService* _shows = nullptr;
    const IMainLiveOpsItemBookService* _books = nullptr;
    IEventRouter* _events = nullptr;
    IWallet* _wallet = nullptr;
    // Construct is not handed a processor, so this stays null until a show is looked up.
    PelkoShowProcessor* _show = nullptr;
    int _lastFuel = 0;
    DisposableCollection _subscriptions;
};

}  // namespace game
