#pragma once

namespace game {

class GameEntityView;

// Highlights the entities that can be used with what the player is holding.
class HighlightService {
public:
    // For entities that wait for a timer.
    void HighlightDisabledEntity(GameEntityView& view);
    void UnhighlightDisabledEntity(GameEntityView& view);

    // For a tool: what it can be used on glows, everything else turns grey, and no bubbles are shown.
    void HighlightActiveEntity(GameEntityView& view);
    void UnhighlightActiveEntity(GameEntityView& view);
    void ToInactiveState(GameEntityView& view);
    void ToActiveState(GameEntityView& view);
};

}  // namespace game
