/*
 * Registers the lottery's service, window presenter, command handlers and cheats in the container.
 * The service and the presenter are also bound to their interfaces, so other code can ask for
 * those.
 */
#include "liveops/events/sand/sand_installer.h"

#include "engine/container/container.h"
#include "framework/commands/bind_handler.h"
#include "liveops/events/sand/commands/lottery_commands.h"
#include "liveops/events/sand/i_lottery_presenter.h"
#include "liveops/events/sand/lottery_cheats.h"
#include "liveops/events/sand/lottery_service.h"
#include "liveops/events/sand/ui/lottery_presenter.h"
#include "liveops/framework/i_live_ops_service.h"

namespace game {

using namespace engine;

void InstallSand(Container& container) {
    container.Bind<LotteryService>().As<ILiveOpsService>();
    container.Bind<LotteryPresenter>().As<ILotteryPresenter>();
    // LotteryProcessor::TryUse runs its commands through the command processor, so the draw and
    // the wheel's rise depend on these bindings.
    BindHandler<CalculateLotteryRewardIndexCommandHandler>(container);
    BindHandler<IncreaseLotteryWheelLevelCommandHandler>(container);
    BindHandler<HandleLotterySpinCommandHandler>(container);
    BindHandler<StartLotteryTutorialCommandHandler>(container);
    BindCheats<LotteryCheats>(container);
}

}  // namespace game
