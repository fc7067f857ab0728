/*
 * Looks up the camera settings of the player's level, picks one zoom stage by progress and gives
 * both to the camera. The areas must already be in the game state, since a stage can depend on
 * them. Missing data throws, and the header lets startup continue after that.
 */
#include "startup/init_services/level/camera_initializer.h"

#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "map/areas/area.h"
#include "map/camera/camera_root.h"
#include "map/camera/camera_settings.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/player_data.h"
#include "simulation/game_state.h"

using namespace engine;

namespace game {

Task<> CameraInitializer::Init() {
    const std::string& levelId = _player.Data->MapLevelId;
    auto level = std::ranges::find(_settings.MapLevelSettings, levelId, &CameraMapLevelSettingsData::Id);
    if (level == _settings.MapLevelSettings.end())
        throw DataError("CameraMapLevelSettings", "there is no entry for " + levelId);

    const CameraSettings& settings = level->Settings;
    // Searches from the back, so the last stage reached wins. With stages 1, 5 and 10 and level 7,
    // 10 fails and 5 is taken.
    auto zoom =
        std::find_if(settings.ZoomParameters.rbegin(), settings.ZoomParameters.rend(),
                     [&](const ZoomParameters& stage) { return HasReached(settings.ZoomProgressType, stage.Value); });
    if (zoom == settings.ZoomParameters.rend())
        throw DataError("CameraMapLevelSettings", "no zoom of " + levelId + " applies");
    _camera.Init(settings, *zoom);
    co_return;
}

bool CameraInitializer::HasReached(ZoomProgressType type, int value) const {
    switch (type) {
        // The main map's level counts, even on another island.
        case ZoomProgressType::Level: return value <= _mapLevel.DataByLevelId().At(Constants::kMainMap)->Level;
        case ZoomProgressType::AreaIndex:
            // A revealed area that is still locked doesn't count.
            return std::ranges::any_of(
                _gameState.Areas, [value](const auto& area) { return area->Index == value && area->IsUnlocked(); });
    }
    throw std::out_of_range(Format("{0} is no ZoomProgressType", type));
}

}  // namespace game
