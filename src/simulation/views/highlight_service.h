#pragma once

namespace game {

class GameEntityView;

// Lights up the entities that something in the player's hand could be used on.
class HighlightService {
public:
    // For entities that are waiting for a timer.
    void HighlightDisabledEntity(GameEntityView& view);
    void UnhighlightDisabledEntity(GameEntityView& view);
};

}  // namespace game
