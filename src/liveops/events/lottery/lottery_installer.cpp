/*
 * Connects the lottery to the container. The service and the presenter are bound under their
 * interfaces, so code that asks for those needn't know the concrete classes. The command handlers
 * and the cheats are bound beside them.
 */
#include "liveops/events/lottery/lottery_installer.h"

#include "engine/container/container.h"
#include "framework/commands/bind_handler.h"
#include "liveops/events/lottery/commands/lottery_commands.h"
#include "liveops/events/lottery/i_lottery_presenter.h"
#include "liveops/events/lottery/lottery_cheats.h"
#include "liveops/events/lottery/lottery_service.h"
#include "liveops/events/lottery/ui/lottery_presenter.h"
#include "liveops/framework/i_live_ops_service.h"

namespace game {

using namespace engine;

void InstallLottery(Container& container) {
    container.Bind<LotteryService>().As<ILiveOpsService>();
    container.Bind<LotteryPresenter>().As<ILotteryPresenter>();
    // Handlers are bound one by one, so a further lottery command needs its own line here.
    BindHandler<CalculateLotteryRewardIndexCommandHandler>(container);
    BindHandler<IncreaseLotteryWheelLevelCommandHandler>(container);
    BindHandler<HandleLotterySpinCommandHandler>(container);
    BindHandler<StartLotteryTutorialCommandHandler>(container);
    BindCheats<LotteryCheats>(container);
}

}  // namespace game
