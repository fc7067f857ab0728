#pragma once

#include "engine/math/rect.h"
#include "engine/scene/component.h"
#include "ui/entity/widgets/hud_cover.h"

namespace engine {
class CanvasGroup;
class Object;
}  // namespace engine

namespace game {

// A sign over an area slides onto the screen and out from under the HUD. Where the way would be too long, it fades
// instead.
class SignSlider : public engine::Component, public engine::ILateUpdated {
public:
    void Construct(GameUIViewModel& gameUI) { _hud.Init(gameUI); }

private:
    void OnEnabled() override;
    void OnLateUpdate() override;
    // From a place on the screen, in pixels: wholly onto the screen, and out from under the HUD.
    engine::Vector2 BestWay(engine::Rect sign) const;

    engine::Ref<engine::CanvasGroup> _group;
    engine::Ref<engine::Object> _body;
    float _reach = 1;  // the longest way, in world units

    HudCover _hud;
    engine::Vector2 _place;  // the body's own offset
    engine::Vector3 _seenFrom;
    float _seenSize = 0;
    float _alpha = 1;  // what it fades to

    RECORD_FROM(engine::Component, SignSlider, _group, _body, _reach)
};

}  // namespace game
