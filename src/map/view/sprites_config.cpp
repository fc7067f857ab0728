#include "map/view/sprites_config.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "map/areas/area.h"
#include "save/config/world/map_configs.h"

DEFINE_RECORD(game::BiomeData)
DEFINE_RECORD(game::UnrevealedAreaData)
DEFINE_RECORD(game::SpritesConfig)

namespace game {

using namespace engine;

const BiomeData& SpritesConfig::GetBiome(std::string_view id) const {
    auto found = std::ranges::find(_biomeDatas, id, &BiomeData::Id);
    if (found != _biomeDatas.end()) return *found;
    LogError("Not found biome with id " + std::string(id));
    return _biomeDatas.at(0);
}

const SpriteRef& SpritesConfig::GetBiomeCellSprite(std::string_view id, Vector2Int cell) const {
    const BiomeData& biome = GetBiome(id);
    return (cell.X + cell.Y) % 2 == 0 ? biome.CellEven : biome.CellOdd;
}

SpriteRef SpritesConfig::GetUnrevealedAreaFogSprite(const Area& area) const {
    switch (area.Config->AreaUnlockType) {
        case AreaUnlockType::IAP: return _unrevealedAreaData.FogSpriteIAP;
        case AreaUnlockType::Twisted:
        case AreaUnlockType::TwistedIAP: return _unrevealedAreaData.FogSpriteTwisted;
        default: return _unrevealedAreaData.FogSpriteCommon;
    }
}

}  // namespace game
