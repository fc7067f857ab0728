#include "startup/init_services/basics/settings_initializer.h"

#include "engine/records/data_error.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/player_configs.h"
#include "save/sections/settings_data.h"
#include "services/audio/audio_service.h"

using namespace engine;

namespace game {

Task<> SettingsInitializer::Init() {
    if (!_settings.Data) {
        std::vector<const AvatarConfig*> avatars = _configs.Get<AvatarConfig>();
        if (avatars.empty()) throw DataError("config", "there is no AvatarConfig for a new player");
        _settings.Data =
            SettingsData{.Avatar = avatars.front()->Id, .Nickname = "Player", .IsMusicOn = true, .IsSoundOn = true};
    }
    _audio.Initialize();
    co_return;
}

}  // namespace game
