#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

class Area;

struct BiomeData {
    std::string Id;
    engine::SpriteRef CellOdd;
    engine::SpriteRef CellEven;
    engine::SpriteRef SemifogSprite;
    engine::Color SemifogColor;
    engine::Color FogColor;  // multiplied with the colour of the cell's area
    RECORD(BiomeData, Id, CellOdd, CellEven, SemifogSprite, SemifogColor, FogColor)
};

struct UnrevealedAreaData {
    engine::SpriteRef FogSpriteIAP;
    engine::SpriteRef FogSpriteCommon;
    engine::SpriteRef FogSpriteTwisted;
    RECORD(UnrevealedAreaData, FogSpriteIAP, FogSpriteCommon, FogSpriteTwisted)
};

// The pictures of ground and fog.
class SpritesConfig {
public:
    // For an unknown id it logs an error, and returns the first biome.
    const BiomeData& GetBiome(std::string_view id) const;
    // Neighbouring cells have different pictures, like on a chessboard.
    const engine::SpriteRef& GetBiomeCellSprite(std::string_view id, engine::Vector2Int cell) const;
    engine::SpriteRef GetUnrevealedAreaFogSprite(const Area& area) const;

private:
    std::vector<BiomeData> _biomeDatas;
    UnrevealedAreaData _unrevealedAreaData;

    RECORD(SpritesConfig, _biomeDatas, _unrevealedAreaData)
};

}  // namespace game
