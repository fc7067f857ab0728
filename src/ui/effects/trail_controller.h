#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace game {

enum class TrailType { Common, Bold };
ENUM_NAMES(TrailType, Common, Bold)

// Selects which trails an object draws behind it.
class TrailController final : public engine::Component {
public:
    struct TrailVariant {
        TrailType Type = TrailType::Common;
        engine::Ref<engine::Object> Trail;
        RECORD(TrailVariant, Type, Trail)
    };

    std::vector<TrailVariant> Trails;
    RECORD_FROM(engine::Component, TrailController, Trails)

    // Shows all trails of the type, and hides the others.
    void InitTrail(TrailType type);
};

}  // namespace game
