#include "liveops/events/tour/ui/pelko_show_button_view_model.h"

#include <string>
#include <utility>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/events/i_main_live_ops_item_book_service.h"
#include "liveops/events/tour/pelko_show_service.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::PelkoShowButtonViewModel)

namespace game {

using namespace engine;

void PelkoShowButtonViewModel::Construct(PelkoShowService& shows, IMainLiveOpsItemBookService& books,
                                         IEventRouter& events, IWallet& wallet) {
    _shows = &shows;
    _books = &books;
    _events = &events;
    _wallet = &wallet;
}

void PelkoShowButtonViewModel::OnInit() {
    _show = _shows->TryGetProcessor(Id());
    if (!_show) return LogError("Could not find processor " + Id());
    _show->ProgressUpdated.Add(*this, [this] { AnimateProgress(); });
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        if (id == Constants::kPelkoShowCurrency && CurrentProgress() == _show->Data().CurrentProgress)
            AnimateProgress();
    });
    _events->Get<NewExploredEntityEvent>().Subscribe([this] { UpdateNotifications(); }).AddTo(_subscriptions);
    _events->Get<ExploredEntityRewardCollectedEvent>()
        .Subscribe([this] { UpdateNotifications(); })
        .AddTo(_subscriptions);

    _lastFuel = _show->CurrencyAmount();
    ShowMaxed();
    SetCurrentProgress(_show->Data().CurrentProgress);
    SetTargetProgress(_show->TargetProgress());
    UpdateNotifications();
    OnUpdate();
}

float PelkoShowButtonViewModel::ProgressFillAmount() const {
    return *IsMaxed ? 1 : BaseLiveOpsButtonWithProgressViewModel::ProgressFillAmount();
}

void PelkoShowButtonViewModel::ShowMaxed() {
    IsMaxed = _show->IsMaxCharges();
    OnPropertyChanged("ProgressFillAmount");
}

void PelkoShowButtonViewModel::AnimateProgress() {
    ShowMaxed();
    const int fuel = _show->CurrencyAmount();
    const bool hasGained = fuel > std::exchange(_lastFuel, fuel);
    _progressAnimator->AnimateProgress(*this, _show->Data().CurrentProgress, _show->TargetProgress(), hasGained, true);
    UpdateNotifications();
}

void PelkoShowButtonViewModel::UpdateNotifications() {
    const bool canRide = _show->CurrencyAmount() > 0 && !_show->IsAtLastStep();
    ShowNotification = canRide || _books->HasRewardForExploration(Id());
    if (*ShowNotification) IsFuelNotification = canRide;
    if (canRide) FuelProgress = _show->CurrencyAmount();
}

void PelkoShowButtonViewModel::OnUpdate() {
    if (_show) Timer = TwoUnitsLeft(_show->TimeLeft());
}

void PelkoShowButtonViewModel::OnButtonClicked() {
    if (_show) _show->OpenWindow();
}

}  // namespace game
