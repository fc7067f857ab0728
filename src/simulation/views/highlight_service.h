#pragma once

namespace game {

class GameEntityView;

// Lights up the entities that something in the player's hand could be used on.
class HighlightService {
public:
    // For entities that are waiting for a timer.
    void HighlightDisabledEntity(GameEntityView& view);
    void UnhighlightDisabledEntity(GameEntityView& view);

    // For a tool: what it takes glows, the rest turns grey, and neither shows bubbles.
    void HighlightActiveEntity(GameEntityView& view);
    void UnhighlightActiveEntity(GameEntityView& view);
    void ToInactiveState(GameEntityView& view);
    void ToActiveState(GameEntityView& view);
};

}  // namespace game
