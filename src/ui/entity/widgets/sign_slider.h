#pragma once

#include "engine/math/rect.h"
#include "engine/scene/component.h"

namespace engine {
class CanvasGroup;
class Object;
}  // namespace engine

namespace game {

class GameUIViewModel;

// A sign over an area slides out from under the HUD. Where the way would be too long, it fades instead.
class SignSlider : public engine::Component, public engine::ILateUpdated {
public:
    void Construct(GameUIViewModel& gameUI);

private:
    void OnEnabled() override;
    void OnLateUpdate() override;
    // From a place on the screen to the nearest one that no panel covers, as far as that can be had in a few steps.
    engine::Vector2 WayFromPanels(engine::Rect sign) const;

    engine::Ref<engine::CanvasGroup> _group;
    engine::Ref<engine::Object> _body;
    float _reach = 1;  // the longest way, in world units

    engine::Ref<engine::Object> _panels;
    engine::Vector2 _place;  // the body's own offset

    RECORD_FROM(engine::Component, SignSlider, _group, _body, _reach)
};

}  // namespace game
