#pragma once

namespace game {

class Area;
class GameEntity;

// Leads the player's eye to where a quest goes on.
class IQuestGuide {
public:
    virtual ~IQuestGuide() = default;
    // The camera glides there, and a hand points at it for a moment.
    virtual void FocusAndShowMarker(const GameEntity& entity) = 0;
    virtual void FocusAndShowMarker(const Area& area) = 0;
    // Squared; endless for an entity without a view.
    virtual float DistanceFromFocus(const GameEntity& entity) const = 0;
};

}  // namespace game
