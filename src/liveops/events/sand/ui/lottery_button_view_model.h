#pragma once

#include "engine/binding/property.h"
#include "engine/scene/component.h"
#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"

namespace game {

class LotteryProcessor;
class LotteryService;

// The HUD's button of the shell wheel: the energy towards the next ticket, and a badge for tickets or for the pass.
class LotteryButtonViewModel final : public BaseLiveOpsButtonWithProgressViewModel {
public:
    engine::Property<int> TicketsValue{this};
    engine::Property<bool> IsTicketsNotification{this};

    void Construct(LotteryService& lotteries) { _lotteries = &lotteries; }
    void OnUpdate() override;
    void OnButtonButtonClicked();

    BOUND(TicketsValue, IsTicketsNotification, OnButtonButtonClicked)
    RECORD_FROM(BaseLiveOpsButtonWithProgressViewModel, LotteryButtonViewModel)

private:
    void OnInit() override;

    const LotteryService* _lotteries = nullptr;
    LotteryProcessor* _lottery = nullptr;
};

}  // namespace game
