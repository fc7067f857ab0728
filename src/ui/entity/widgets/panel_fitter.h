#pragma once

#include <optional>

#include "engine/scene/object.h"
#include "engine/ui/layout/insets.h"
#include "ui/entity/widgets/hud_cover.h"

namespace game {

struct PanelPlace {
    engine::Vector2 Tip;     // where its tail points
    engine::Vector2 Middle;  // of its body
    bool IsBelow = false;
    bool HasTail = true;  // false when the body had to leave the tip's side
};

// Over the head, or under the foot where the room has no place for that; then pushed into the room. Reference pixels.
PanelPlace PlacePanel(engine::Vector2 head, engine::Vector2 foot, engine::Vector2 size, const engine::Rect& room);

// Keeps a panel on the board as large as the HUD at every zoom, on the screen, and clear of the HUD. Its object stands
// over the entity's head, and that one's parent on the entity's cell.
class PanelFitter : public engine::Component, public engine::ILateUpdated {
public:
    void Construct(GameUIViewModel& gameUI) { _hud.Init(gameUI); }

private:
    void OnLateUpdate() override;
    // The room beside the HUD's columns of buttons that the body would lie under, if that is wide enough for it.
    engine::Rect BesideColumns(engine::Rect room, const engine::Rect& body, float perPixel) const;
    bool IsUnderHud(const engine::Rect& body, float perPixel) const;
    void OnDisabled() override { _firstHead.reset(); }

    engine::Ref<engine::Object> _tip;  // holds the other three
    engine::Ref<engine::Object> _body;
    engine::Ref<engine::Object> _tailDown;
    engine::Ref<engine::Object> _tailUp;
    engine::Insets _screenMargin;  // reference pixels
    float _footDrop = 0;           // world units below the cell's middle

    HudCover _hud;
    std::optional<engine::Vector2> _firstHead;

    RECORD_FROM(engine::Component, PanelFitter, _tip, _body, _tailDown, _tailUp, _screenMargin, _footDrop)
};

}  // namespace game
