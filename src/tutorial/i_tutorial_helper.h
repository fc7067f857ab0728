#pragma once

#include <algorithm>
#include <vector>

#include "engine/scene/object.h"
#include "tutorial/helper/tutorial_marker.h"

namespace game {

class GameEntity;

// The pointing hand, for code outside of tutorials that shows the player something on the board.
class ITutorialHelper {
public:
    virtual ~ITutorialHelper() = default;

    // The hand moves with the target, and disappears with it. A positive angle turns it clockwise.
    virtual engine::Ref<TutorialMarker> ShowWorldMarker(engine::Object& target, engine::Vector2 offset,
                                                        float angle) = 0;
    // The same, but the hand disappears after a moment.
    virtual engine::Ref<TutorialMarker> ShowTempWorldMarker(engine::Object& target, engine::Vector2 offset,
                                                            float angle) = 0;
    // The same for an element of the interface.
    virtual engine::Ref<TutorialMarker> ShowTempUIMarker(engine::Object& target, engine::Vector2 offset,
                                                         float angle) = 0;
    // The hand drags a ghost of the item to a cell, for a moment.
    virtual void ShowTempDrag(const GameEntity& item, engine::Vector2Int to) = 0;
    // Does nothing if the marker is gone.
    virtual void DestroyWorldMarker(const engine::Ref<TutorialMarker>& marker) = 0;

    // Whether a hand points at something on the board, so that no other hand should appear beside it.
    bool IsPointing() const {
        return std::ranges::any_of(SpawnedWorldMarkers,
                                   [](const auto& marker) { return marker && marker->KeepsAlone; });
    }

    // Marks a hand as the answer to what the player has asked for, such as "Show me". While it is there, no lesson
    // speaks or points, and no window opens by itself.
    void Answer(engine::Object& hand) {
        std::erase(_answers, nullptr);
        _answers.emplace_back(hand);
    }
    // A hand whose window is closed doesn't count.
    bool IsAnswering() const {
        return std::ranges::any_of(_answers, [](const auto& hand) { return hand && hand->IsActive(); });
    }

    // Without those that disappear after a moment. Some may be null, because their targets are gone.
    std::vector<engine::Ref<TutorialMarker>> SpawnedWorldMarkers;

private:
    std::vector<engine::Ref<engine::Object>> _answers;
};

}  // namespace game
