#pragma once

#include "engine/math/vector.h"
#include "engine/scene/component.h"

namespace engine {

enum class ScreenMatch : uint8_t {
    WidthOrHeight,  // by the blend MatchWidthOrHeight
    Expand,         // the whole reference screen fits in, with room to spare along one axis
};
ENUM_NAMES(ScreenMatch, WidthOrHeight, Expand)

// How a canvas that covers the screen turns its units into pixels. A canvas without one expands 1080 by 1920.
class CanvasScaler : public Component {
public:
    static constexpr Vector2 kReference{1080, 1920};

    Vector2 ReferenceResolution = kReference;
    ScreenMatch Match = ScreenMatch::WidthOrHeight;
    // If 0, the reference's width fills the screen's; if 1, its height does.
    float MatchWidthOrHeight = 0;
    RECORD_FROM(Component, CanvasScaler, ReferenceResolution, Match, MatchWidthOrHeight)
};

}  // namespace engine
