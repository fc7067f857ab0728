#include "features/progression/battle_pass/battle_pass_installer.h"

#include "engine/container/container.h"
#include "features/progression/i_battle_pass_service.h"

namespace game {

void InstallBattlePass(engine::Container& container) { container.Bind<NoBattlePasses>().As<IBattlePassService>(); }

}  // namespace game
