#pragma once

#include <string>
#include <vector>

#include "engine/records/describe.h"

// How large the icons of items are drawn.
namespace game {

struct ChainIconScaleSettings {
    std::string ID;                  // the id of a chain
    std::vector<float> ScaleValues;  // the first one is for the highest item
    RECORD(ChainIconScaleSettings, ID, ScaleValues)
};

struct ChainIconSettings {
    std::vector<ChainIconScaleSettings> ChainScaleSettings;
    std::vector<float> DefaultScaleValues;
    RECORD(ChainIconSettings, ChainScaleSettings, DefaultScaleValues)
};

struct EntityScaleEntry {
    std::string ID;
    float Scale = 1;
    RECORD(EntityScaleEntry, ID, Scale)
};

struct CustomIconScaleSettings {
    float DefaultScale = 1;
    std::vector<EntityScaleEntry> EntityScales;
    RECORD(CustomIconScaleSettings, DefaultScale, EntityScales)
};

struct RowIconSettings {
    float MinScale = 1;
    float MaxScale = 1;
    RECORD(RowIconSettings, MinScale, MaxScale)
};

}  // namespace game
