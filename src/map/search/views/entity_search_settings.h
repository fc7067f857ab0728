/*
 * Holds the marker template, its lifetime and its offsets for pinging entities.
 */
#pragma once

#include <map>

#include "engine/math/vector.h"
#include "engine/scene/template.h"
#include "save/config/entities/game_entity_config.h"

namespace game {

struct EntitySearchSettings {
    engine::TemplateRef MarkerTemplate;
    float MarkerDuration = 3;
    engine::Vector2 DefaultMarkerOffset;
    std::map<EntityType, engine::Vector2> MarkerOffsetsMap;
    RECORD(EntitySearchSettings, MarkerTemplate, MarkerDuration, DefaultMarkerOffset, MarkerOffsetsMap)

    engine::Vector2 GetEntityOffset(EntityType type) const {
        // A type without an entry uses the default offset. An entry of {0, 0} counts as found and
        // is used as it stands.
        auto found = MarkerOffsetsMap.find(type);
        return found == MarkerOffsetsMap.end() ? DefaultMarkerOffset : found->second;
    }
};

}  // namespace game
