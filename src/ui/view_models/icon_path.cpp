/*
 * Looks an id up among the BaseGameConfig records and then among the avatars, so the first kind
 * wins if both have it.
 */
#include "ui/view_models/icon_path.h"

#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/player_configs.h"

namespace game {

std::string IconPathOf(const IConfigManager& configs, std::string_view id) {
    // A record that is found ends the search, even if its path is empty.
    if (const auto* config = configs.Get<BaseGameConfig>(id)) return config->IconPath;
    const auto* avatar = configs.Get<AvatarConfig>(id);
    return avatar ? avatar->IconPath : std::string();
}

}  // namespace game
