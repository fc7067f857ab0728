/*
 * Pairs the config ids of areas with level object templates, and keeps one further template
 * outside that list.
 */
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/template.h"

namespace game {

struct AirShipsSettings {
    struct LevelObjectData {
        std::string Id;  // of an area's config
        engine::TemplateRef Template;
        RECORD(LevelObjectData, Id, Template)
    };

    // An id that GetLevelObjectData is asked for must have an entry here.
    std::vector<LevelObjectData> LevelObjects;
    engine::TemplateRef PurchaseAirShipTemplate;
    RECORD(AirShipsSettings, LevelObjects, PurchaseAirShipTemplate)

    // Throws when there is none.
    const LevelObjectData& GetLevelObjectData(std::string_view configId) const;
};

}  // namespace game
