#pragma once

#include <memory>
#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "save/config/liveops/live_ops_type.h"

// How live ops look on their bubbles, and the icons of their flying points.
namespace game {

struct LiveOpsIconSettings {
    struct LiveOpsIconData {
        game::LiveOpsType LiveOpsType{};
        game::LiveOpsType VisualType{};
        engine::SpriteRef EntityBubbleIcon;
        RECORD(LiveOpsIconData, LiveOpsType, VisualType, EntityBubbleIcon)
    };

    std::vector<LiveOpsIconData> Icons;
    RECORD(LiveOpsIconSettings, Icons)

    // Each kind of event has a file of its own in settings/LiveOpsIconSettings/.
    static std::unique_ptr<LiveOpsIconSettings> LoadAll();

    // The icon of the first entry with both types; no picture when there is none.
    engine::SpriteRef TryGetValue(LiveOpsType type, LiveOpsType visualType) const;
};

}  // namespace game
