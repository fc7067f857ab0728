#pragma once

#include "engine/scene/object.h"

namespace game {

class ITutorialHelper {
public:
    virtual ~ITutorialHelper() = default;

    // Points at something on the board. Gives the marker's object, if one is shown.
    virtual engine::Ref<engine::Object> ShowWorldMarker(engine::Object& target, engine::Vector2 offset,
                                                        float angle) = 0;
    // The same for a moment.
    virtual void ShowTempWorldMarker(engine::Object& target, engine::Vector2 offset, float angle) = 0;
};

class NoTutorialHelper : public ITutorialHelper {
public:
    engine::Ref<engine::Object> ShowWorldMarker(engine::Object&, engine::Vector2, float) override { return nullptr; }
    void ShowTempWorldMarker(engine::Object&, engine::Vector2, float) override {}
};

}  // namespace game
