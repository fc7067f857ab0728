#include "features/progression/battle_pass/battle_pass_installer.h"

#include "engine/host/bind.h"
#include "features/progression/battle_pass/battle_pass_cheats.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "features/progression/battle_pass/battle_pass_settings.h"
#include "features/progression/battle_pass/commands/battle_pass_commands.h"
#include "features/progression/battle_pass/ui/battle_pass_windows.h"
#include "framework/commands/bind_handler.h"

namespace game {

using namespace engine;

void InstallBattlePass(Container& container) {
    BindSettings<BattlePassSettings>(container);
    container.Bind<BattlePassProgressListenerBuilder>();
    container.Bind<BonusEffectProcessorBuilder>();
    container.Bind<BattlePassContext>();
    container.Bind<BattlePassService>().As<ILiveOpsService, IBattlePassService>();
    container.Bind<BattlePassWindows>().As<IBattlePassWindows>().Eager();
    BindHandler<SetBattlePassProgressCommandHandler>(container);
    BindHandler<SetBattlePassLevelCommandHandler>(container);
    BindHandler<ClaimBattlePassFinalRewardCommandHandler>(container);
    BindCheats<BattlePassCheats>(container);
}

}  // namespace game
