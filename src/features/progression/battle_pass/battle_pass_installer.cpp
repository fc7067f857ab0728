#include "features/progression/battle_pass/battle_pass_installer.h"

namespace game {

void InstallBattlePass(engine::Container&) {}

}  // namespace game
