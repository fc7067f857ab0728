#pragma once

#include "engine/math/rect.h"
#include "engine/scene/component.h"
#include "ui/entity/widgets/hud_cover.h"

namespace engine {
class CanvasGroup;
class Object;
}  // namespace engine

namespace game {

// Moves the sign over an area onto the screen, and out from under the HUD. If that is too far, the sign fades instead.
class SignSlider : public engine::Component, public engine::ILateUpdated {
public:
    void Construct(GameUIViewModel& gameUI) { _hud.Init(gameUI); }

private:
    void OnEnabled() override;
    void OnLateUpdate() override;
    // How far a sign must move from this place (in pixels) to be whole on the screen and clear of the HUD.
    engine::Vector2 BestWay(engine::Rect sign) const;

    engine::Ref<engine::CanvasGroup> _group;
    engine::Ref<engine::Object> _body;
    float _reach = 1;  // how far the sign may move, in world units

    HudCover _hud;
    engine::Vector2 _place;  // the body's offset in the template
    engine::Vector3 _seenFrom;
    float _seenSize = 0;
    float _alpha = 1;  // the alpha that it is fading to

    RECORD_FROM(engine::Component, SignSlider, _group, _body, _reach)
};

}  // namespace game
