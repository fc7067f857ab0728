#include "liveops/framework/ui/windows/live_ops_decor.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "simulation/settings/visual_system_settings.h"

DEFINE_COMPONENT(game::LiveOpsWindowDecorViewModel)
DEFINE_COMPONENT(game::BaseLiveOpsDecor)

namespace game {

using namespace engine;

void LiveOpsWindowDecorViewModel::Init(LiveOpsType visualType) {
    const auto& looks = _settings->LiveOpsWindowColors;
    if (looks.empty()) return LogError("VisualSystemSettings has no LiveOpsWindowColors at all.");
    auto look = std::ranges::find(looks, visualType, &VisualSystemSettings::LiveOpsWindowColorsSettings::VisualType);
    if (look == looks.end()) {
        look = looks.begin();
        LogError(Format("There is no settings for {0}in {1}->{2}!\nUse {3} as default", visualType,
                        "VisualSystemSettings", "LiveOpsWindowColors", look->VisualType));
    }
    DecorColor1 = look->DecorColor1;
    DecorColor2 = look->DecorColor2;
    LiveOpsImage = look->LiveOpsImage;
}

}  // namespace game
