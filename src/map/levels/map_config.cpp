/*
 * Loads the general map settings first and then appends one converted level per layout file. An
 * invalid layout makes ToConfig throw, which ends the whole load.
 */
#include "map/levels/map_config.h"

#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "engine/resources/settings.h"
#include "map/levels/level_layout.h"

DEFINE_RECORD(game::MapConfig)

namespace game {

using namespace engine;

std::unique_ptr<MapConfig> LoadMapConfig() {
    auto config = LoadSettings<MapConfig>();
    for (const std::string& path : SettingsPaths(RecordOf<LevelLayout>::Get())) {
        config->Levels.push_back(LoadAuthored<LevelLayout>(path)->ToConfig());
    }
    return config;
}

}  // namespace game
