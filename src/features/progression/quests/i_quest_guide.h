#pragma once

#include <functional>

namespace engine {
class Object;
}

namespace game {

class GameEntity;
struct QuestLead;

// Leads the player's eye to where a quest goes on.
class IQuestGuide {
public:
    using Ask = std::function<QuestLead()>;

    virtual ~IQuestGuide() = default;
    // On the map the camera glides there, and a hand points at it for a moment. Led nowhere, he is told so. A drag may
    // be only a part of the way: once he has done it, the hand goes on with what is next.
    virtual void Follow(const QuestLead& lead, Ask next = {}) = 0;
    // What the view moves to for it, so that a whole drag is in sight. Null for a lead to nowhere.
    virtual engine::Object* PlaceOf(const QuestLead& lead) = 0;
    // Squared; endless for an entity without a view.
    virtual float DistanceFromFocus(const GameEntity& entity) const = 0;
    // False for what stands behind something else, or nearly all of it, and below a gift.
    virtual bool CanBeTouched(const GameEntity& entity) const = 0;
    // What he does first for a thing that he can't touch: opens the gift that floats over it, or drags aside what
    // stands before it. Nowhere if that can't be moved.
    virtual QuestLead ToUncover(const GameEntity& entity) const = 0;
};

}  // namespace game
