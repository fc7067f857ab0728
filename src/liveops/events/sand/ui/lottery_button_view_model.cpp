/*
 * Feeds the event's HUD button: time left, energy progress and the badge. OnInit finds the
 * processor and subscribes to its progress, while OnUpdate polls the rest. Without a processor,
 * updates and clicks do nothing.
 */
#include "liveops/events/sand/ui/lottery_button_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/events/sand/lottery_service.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::LotteryButtonViewModel)

namespace game {

using namespace engine;

void LotteryButtonViewModel::OnInit() {
    _lottery = _lotteries->TryGetProcessor(Id());
    if (!_lottery) return LogError("Lottery Processor is not found with id " + Id());
    _lottery->ProgressUpdated.Add(*this, [this](bool hasEarned) {
        _progressAnimator->AnimateProgress(*this, _lottery->Data().CurrentProgress, _lottery->RequiredEnergy(),
                                           hasEarned, true);
    });
    // The first values are set directly, and only later changes are animated.
    SetCurrentProgress(_lottery->Data().CurrentProgress);
    SetTargetProgress(_lottery->RequiredEnergy());
    OnUpdate();
}

void LotteryButtonViewModel::OnUpdate() {
    if (!_lottery) return;
    Timer = TwoUnitsLeft(_lottery->TimeLeft());
    const int tickets = _lottery->TicketsCount();
    // Tickets take precedence over unclaimed rewards. With no badge to show, its kind and number
    // keep their last values.
    ShowNotification = tickets > 0 || _lottery->HasUnclaimedRewards();
    if (!*ShowNotification) return;
    IsTicketsNotification = tickets > 0;
    if (tickets > 0) TicketsValue = tickets;
}

void LotteryButtonViewModel::OnButtonButtonClicked() {
    if (_lottery) _lottery->OpenWindow();
}

}  // namespace game
