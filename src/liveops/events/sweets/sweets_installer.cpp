#include "liveops/events/sweets/sweets_installer.h"

#include "engine/container/container.h"
#include "framework/commands/bind_handler.h"
#include "liveops/events/sweets/commands/dovoredo_varu_commands.h"
#include "liveops/events/sweets/dovoredo_varu_service.h"
#include "liveops/events/sweets/i_dovoredo_varu_presenter.h"
#include "liveops/events/sweets/ui/dovoredo_varu_cheats.h"
#include "liveops/events/sweets/ui/dovoredo_varu_presenter.h"
#include "liveops/framework/i_live_ops_service.h"

namespace game {

using namespace engine;

void InstallSweets(Container& container) {
    container.Bind<DovoredoVaruService>().As<ILiveOpsService>();
    container.Bind<DovoredoVaruPresenter>().As<IDovoredoVaruPresenter>();
    BindHandler<RegisterDovoredoVaruAdditionalRewardCommandHandler>(container);
    BindHandler<SetBrindleMultiplierCommandHandler>(container);
    BindHandler<StartDovoredoVaruTutorialCommandHandler>(container);
    BindCheats<DovoredoVaruCheats>(container);
}

}  // namespace game
