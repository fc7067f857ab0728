/*
 * Joins the icon entries of the settings files into one list, which TryGetValue searches from
 * front to back.
 */
#include "ui/settings/live_ops_ui_settings.h"

#include "engine/records/define.h"
#include "engine/resources/settings.h"

DEFINE_RECORD(game::LiveOpsIconSettings::LiveOpsIconData)
DEFINE_RECORD(game::LiveOpsIconSettings)

namespace game {

std::unique_ptr<LiveOpsIconSettings> LiveOpsIconSettings::LoadAll() {
    auto all = std::make_unique<LiveOpsIconSettings>();
    // Entries keep the order in which the files are loaded, so if two have the same pair of types,
    // TryGetValue finds the earlier one.
    for (const LiveOpsIconSettings& file : engine::LoadAllSettings<LiveOpsIconSettings>())
        all->Icons.insert(all->Icons.end(), file.Icons.begin(), file.Icons.end());
    return all;
}

engine::SpriteRef LiveOpsIconSettings::TryGetValue(LiveOpsType type, LiveOpsType visualType) const {
    for (const LiveOpsIconData& entry : Icons) {
        if (entry.LiveOpsType == type && entry.VisualType == visualType) return entry.EntityBubbleIcon;
    }
    return {};
}

}  // namespace game
