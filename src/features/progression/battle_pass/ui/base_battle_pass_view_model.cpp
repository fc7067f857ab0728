/*
 * Passes the window's opening and closing on to the battle pass view model inside it, so the frame
 * holds no pass logic of its own.
 */
#include "features/progression/battle_pass/ui/base_battle_pass_view_model.h"

#include "engine/scene/define_component.h"
#include "features/progression/battle_pass/ui/battle_pass_view_model.h"

DEFINE_COMPONENT(game::BaseBattlePassViewModel)
DEFINE_COMPONENT(game::MainBattlePassViewModel)

namespace game {

using namespace engine;

void BaseBattlePassViewModel::Init(const std::string& id) {
    ID = id;
    Content().Init(id);
    OnInit();
}

// Returns a reference, so _battlePassViewModel must be set before Init or a closing call.
BattlePassViewModel& BaseBattlePassViewModel::Content() const { return *_battlePassViewModel; }

void BaseBattlePassViewModel::OnBeforeClose() { Content().OnBeforeClose(); }

void BaseBattlePassViewModel::OnWindowClose() { Content().OnWindowClose(); }

}  // namespace game
