#pragma once

#include <optional>

#include "engine/scene/object.h"
#include "engine/ui/layout/insets.h"
#include "ui/entity/widgets/hud_cover.h"

namespace game {

struct PanelPlace {
    engine::Vector2 Tip;     // the end of its tail
    engine::Vector2 Middle;  // of its body
    bool IsBelow = false;
    bool HasTail = true;  // false when the body lies too far from the tip
};

// The place for a panel over the head. If there isn't enough room it is below the foot, and then moved into the room.
// In reference pixels.
PanelPlace PlacePanel(engine::Vector2 head, engine::Vector2 foot, engine::Vector2 size, const engine::Rect& room);

// Gives a panel on the board the same size as the HUD at every zoom, and keeps it on the screen and clear of the HUD.
// Its object stands over the entity's head, and the parent of that on the entity's cell.
class PanelFitter : public engine::Component, public engine::ILateUpdated {
public:
    void Construct(GameUIViewModel& gameUI) { _hud.Init(gameUI); }

private:
    void OnLateUpdate() override;
    // If the HUD's columns of buttons would cover the body, the room beside them, as long as that is wide enough.
    engine::Rect BesideColumns(engine::Rect room, const engine::Rect& body, float perPixel) const;
    bool IsUnderHud(const engine::Rect& body, float perPixel) const;
    void OnDisabled() override { _firstHead.reset(); }

    engine::Ref<engine::Object> _tip;  // the parent of the other three
    engine::Ref<engine::Object> _body;
    engine::Ref<engine::Object> _tailDown;
    engine::Ref<engine::Object> _tailUp;
    engine::Insets _screenMargin;  // reference pixels
    float _footDrop = 0;           // how far the foot lies below the cell's middle, in world units

    HudCover _hud;
    std::optional<engine::Vector2> _firstHead;

    RECORD_FROM(engine::Component, PanelFitter, _tip, _body, _tailDown, _tailUp, _screenMargin, _footDrop)
};

}  // namespace game
