#pragma once

#include <string>

#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "tutorial/helper/bubbles_aside.h"

namespace engine {
class Canvas;
}

namespace game {

// A hand that points at the object above it.
class TutorialMarker final : public engine::Component, public engine::IUpdated {
public:
    std::string Source;      // the tutorial that has made it
    bool KeepsAlone = true;  // else others may point or lead the view away meanwhile

    // The fingertip lies where a tap meets the picture of the target, or a gift's bubble; the offset is for what has
    // neither. A positive angle turns it clockwise.
    void SetParameters(engine::Vector2 offset, float angle);
    // In the world.
    engine::Vector3 Tip() const;
    void SetSelfDestruct(float duration);
    // Of a marker in the interface; it holds from whenever its window is shown.
    void OverrideSorting(int order);

    RECORD_FROM(engine::Component, TutorialMarker, visual, tip, overrideCanvas)

private:
    void OnUpdate() override;

    engine::Ref<engine::Object> visual;
    engine::Ref<engine::Object> tip;
    engine::Ref<engine::Canvas> overrideCanvas;  // may be absent

    BubblesAside _bubbles;
};

}  // namespace game
