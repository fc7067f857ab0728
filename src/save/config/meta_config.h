#pragma once

#include <string>
#include <vector>

#include "save/config/entity_with_id.h"

namespace game {

// One game-wide setting; the id is its key. A value that doesn't read as the type asked for gives the fallback.
struct MetaConfig final : EntityWithId {
    std::string Value;

    int GetInt(int fallback = 0) const;
    float GetFloat(float fallback = 0) const;
    bool GetBool(bool fallback = false) const;
    // Numbers separated by ";". A piece that is no number, an empty one too, throws engine::DataError.
    std::vector<int> GetIntArray(std::vector<int> fallback = {}) const;
    std::vector<float> GetFloatArray(std::vector<float> fallback = {}) const;

    RECORD_FROM(EntityWithId, MetaConfig, Value)
};

}  // namespace game
