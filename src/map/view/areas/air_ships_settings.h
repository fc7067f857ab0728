#pragma once

#include <algorithm>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/scene/template.h"

namespace game {

// The templates for paid areas, and for the airship that offers them.
struct AirShipsSettings {
    struct LevelObjectData {
        std::string Id;  // the id of the area's config
        engine::TemplateRef Template;
        RECORD(LevelObjectData, Id, Template)
    };

    std::vector<LevelObjectData> LevelObjects;
    engine::TemplateRef PurchaseAirShipTemplate;
    RECORD(AirShipsSettings, LevelObjects, PurchaseAirShipTemplate)

    const LevelObjectData& GetLevelObjectData(const std::string& configId) const {
        auto found = std::ranges::find(LevelObjects, configId, &LevelObjectData::Id);
        if (found == LevelObjects.end())
            throw std::out_of_range("AirShipsSettings has no entry for the area " + configId);
        return *found;
    }
};

}  // namespace game
