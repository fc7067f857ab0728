#pragma once

#include <functional>

namespace engine {
class Object;
}

namespace game {

class GameEntity;
struct QuestLead;

// Leads the player to the place where he can go on with a quest.
class IQuestGuide {
public:
    using Ask = std::function<QuestLead()>;

    virtual ~IQuestGuide() = default;
    // Moves the camera to the target, and shows a hand there for a moment. An empty lead tells the player that there is
    // nothing to do. After a drag that brought the item only part of the way, "next" gives the next target.
    virtual void Follow(const QuestLead& lead, Ask next = {}) = 0;
    // The object that the camera moves to; for a drag the middle between its ends, so that both are in sight. Null for
    // an empty lead.
    virtual engine::Object* PlaceOf(const QuestLead& lead) = 0;
    // The squared distance; infinite for an entity without a view.
    virtual float DistanceFromFocus(const GameEntity& entity) const = 0;
    // False for an entity below a gift, or almost hidden behind something else.
    virtual bool CanBeTouched(const GameEntity& entity) const = 0;
    // What the player must do before he can touch the entity: open the gift that floats over it, or drag aside what
    // stands before it. Empty when that can't be moved.
    virtual QuestLead ToUncover(const GameEntity& entity) const = 0;
};

}  // namespace game
