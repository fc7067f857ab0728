#include "liveops/events/mini/mini_events_installer.h"

#include "engine/host/bind.h"
#include "framework/commands/bind_handler.h"
#include "liveops/events/mini/commands/mini_live_ops_commands.h"
#include "liveops/events/mini/listeners/mini_live_ops_progress_listener_builder.h"
#include "liveops/events/mini/mini_live_ops_cheats.h"
#include "liveops/events/mini/mini_live_ops_service.h"
#include "liveops/events/mini/mini_live_ops_settings.h"
#include "liveops/events/mini/ui/mini_live_ops_presenter.h"

namespace game {

using namespace engine;

void InstallMiniEvents(Container& container) {
    BindSettings<MiniLiveOpsSettings>(container);
    container.Bind<MiniLiveOpsProgressListenerBuilder>();
    container.Bind<MiniLiveOpsService>().As<ILiveOpsService>();
    container.Bind<MiniLiveOpsPresenter>().As<IMiniLiveOpsPresenter>();
    BindHandler<MiniLiveOpsCommandHandler<UpdateMiniLiveOpsProgressCommand>>(container);
    BindHandler<MiniLiveOpsCommandHandler<MiniLiveOpsLevelUpCommand>>(container);
    BindHandler<MiniLiveOpsCommandHandler<CollectMiniLiveOpsRewardsCommand>>(container);
    BindHandler<MiniLiveOpsCommandHandler<CollectMiniLiveOpsFinalRewardsCommand>>(container);
    BindHandler<MiniLiveOpsCommandHandler<BuyMiniLiveOpsOfferCommand>>(container);
    BindHandler<MiniLiveOpsCommandHandler<SetMiniLiveOpsInstructionShowedCommand>>(container);
    BindHandler<MiniLiveOpsCommandHandler<ClearMiniLiveOpsDataCommand>>(container);
    BindCheats<MiniLiveOpsCheats>(container);
}

}  // namespace game
