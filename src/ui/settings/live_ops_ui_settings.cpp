#include "ui/settings/live_ops_ui_settings.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::BattlePassDecorData)
DEFINE_RECORD(game::BattlePassSettings)
DEFINE_RECORD(game::MiniLiveOpsDecorData)
DEFINE_RECORD(game::MiniLiveOpsSettings)
DEFINE_RECORD(game::LiveOpsIconSettings::LiveOpsIconData)
DEFINE_RECORD(game::LiveOpsIconSettings)

namespace game {

engine::SpriteRef LiveOpsIconSettings::TryGetValue(LiveOpsType type, LiveOpsType visualType) const {
    for (const LiveOpsIconData& entry : Icons) {
        if (entry.LiveOpsType == type && entry.VisualType == visualType) return entry.EntityBubbleIcon;
    }
    return {};
}

}  // namespace game
