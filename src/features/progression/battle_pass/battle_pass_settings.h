/*
 * Holds how battle passes are presented: a map from a string key to the localization keys of a
 * title and description and two sprites, with the fields listed through RECORD.
 */
#pragma once

#include <string>

#include "engine/collections/ordered_map.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/records/describe.h"

namespace game {

struct BattlePassDecorData {
    std::string TitleLocalizationKey;
    std::string DescriptionLocalizationKey;
    engine::SpriteRef Icon;
    engine::SpriteRef Decor;
    RECORD(BattlePassDecorData, TitleLocalizationKey, DescriptionLocalizationKey, Icon, Decor)
};

struct BattlePassSettings {
    engine::OrderedMap<std::string, BattlePassDecorData> DecorData;
    RECORD(BattlePassSettings, DecorData)
};

}  // namespace game
