/*
 * Finds the record for a picture by comparing the sprite's name with the icon path and the stack
 * icon path of the records. The first match that has a name is returned.
 */
#include "ui/widgets/thing_shown.h"

#include "engine/ui/widgets/image.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/settings/visual_system_settings.h"

namespace game {

const BaseGameConfig* ThingShown(const engine::Image& picture, const IConfigManager& configs,
                                 const VisualSystemSettings& visuals) {
    const std::string_view shown = picture.Sprite.Name();
    // Without this, a picture with no sprite name would match a named record whose IconPath is
    // empty.
    if (shown.empty()) return nullptr;
    for (const BaseGameConfig* thing : configs.Get<BaseGameConfig>()) {
        if (!thing->Name.empty() && (thing->IconPath == shown || visuals.TryGetStackIconPath(thing->Id) == shown))
            return thing;
    }
    return nullptr;
}

}  // namespace game
