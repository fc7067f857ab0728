#pragma once

#include <string>

#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "tutorial/helper/bubbles_aside.h"

namespace engine {
class Canvas;
}

namespace game {

// A hand that points at its parent object.
class TutorialMarker final : public engine::Component, public engine::IUpdated {
public:
    std::string Source;      // the tutorial that has made it
    bool KeepsAlone = true;  // while it is shown, nothing else may point or move the view

    // The fingertip is put where a tap hits the target's picture, or the bubble of a gift. The offset is used only for
    // targets that have neither. A positive angle turns the hand clockwise.
    void SetParameters(engine::Vector2 offset, float angle);
    // In world coordinates.
    engine::Vector3 Tip() const;
    void SetSelfDestruct(float duration);
    // Only for markers in the interface. This also works before their window is shown.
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
