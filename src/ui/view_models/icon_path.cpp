#include "ui/view_models/icon_path.h"

#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"

namespace game {

std::string IconPathOf(const IConfigManager& configs, std::string_view id) {
    const auto* config = configs.Get<BaseGameConfig>(id);
    return config ? config->IconPath : std::string();
}

}  // namespace game
