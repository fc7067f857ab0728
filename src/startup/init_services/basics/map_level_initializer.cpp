#include "startup/init_services/basics/map_level_initializer.h"

#include "save/constants.h"
#include "save/game_state/game_state_loader.h"
#include "save/sections/map_level_data_provider.h"

using namespace engine;

namespace game {

Task<> MapLevelInitializer::Init() {
    _gameStateLoader.InitLevel();
    _mapLevel.InitLevel();
    if (!_mapLevel.Data) _mapLevel.SetLevel(Constants::kMainMap);
    co_return;
}

}  // namespace game
