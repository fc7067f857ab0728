#include "liveops/framework/ui/windows/event_end_windows.h"

#include "engine/scene/define_component.h"
#include "save/config/entities/game_entity_config.h"

DEFINE_COMPONENT(game::FinalGeneratorRewardViewModel)
DEFINE_COMPONENT(game::LiveOpsEndViewModel)

namespace game {

void FinalGeneratorRewardViewModel::SetVisual(const GameEntityConfig& config, LiveOpsType visualType) {
    GeneratorId = config.Id;
    GeneratorIcon = config.IconPath;
    _decor->Init(visualType);
}

void LiveOpsEndViewModel::SetVisual(LiveOpsType visualType) {
    HasRewards = !Rewards().empty();
    _decor->Init(visualType);
}

}  // namespace game
