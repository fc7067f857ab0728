#include "startup/init_services/basics/player_initializer.h"

#include "economy/experience/player_experience_service.h"
#include "migrations/migrations_info_provider.h"
#include "save/constants.h"
#include "save/sections/player_data.h"
#include "save/store/i_save_data_repository.h"

using namespace engine;

namespace game {

Task<> PlayerInitializer::Init() {
    if (!_player.Data) {
        _player.Data = PlayerData{.MapLevelId = Constants::kMainMap};
        _repository.UpdateProfileVersion(_migrations.NewestVersion());
    }
    _experience.UpdateLevelData();
    co_return;
}

}  // namespace game
