/*
 * Fills the paytable window: its Init sets up the closer with the event's id, then has each listed
 * row look up its symbol's config. A row whose id is missing or unknown logs an error and keeps
 * its Reward, and the other rows still fill.
 */
#include "liveops/events/sweets/ui/dovoredo_varu_combinations_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "liveops/framework/ui/windows/live_ops_window_closer.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"

DEFINE_COMPONENT(game::CombinationViewModel)
DEFINE_COMPONENT(game::DovoredoVaruCombinationsViewModel)

namespace game {

using namespace engine;

void CombinationViewModel::Init() {
    if (_rewardId.empty()) return LogError("CombinationID not set on object " + Owner().Name);
    const auto* symbol = _configs->Get<DovoredoVaruRewardConfig>(_rewardId);
    if (!symbol) return LogError("Not found reward config for id " + _rewardId);
    const std::vector<int>& counts = _isCombo ? symbol->ComboRewardCounts : symbol->SingleRewardCounts;
    // Only the first count is shown: {5, 10, 15} gives 5, and an empty list gives 0.
    Reward = counts.empty() ? 0 : counts.front();
}

void DovoredoVaruCombinationsViewModel::Init(const std::string& liveOpsId) {
    _closer->Init(liveOpsId);
    for (const auto& combination : _combinations) combination->Init();
}

}  // namespace game
