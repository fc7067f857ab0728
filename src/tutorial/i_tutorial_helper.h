#pragma once

#include <algorithm>
#include <vector>

#include "engine/scene/object.h"
#include "tutorial/helper/tutorial_marker.h"

namespace game {

class GameEntity;

// The pointing hand, for those outside of tutorials who show the player something on the board.
class ITutorialHelper {
public:
    virtual ~ITutorialHelper() = default;

    // It follows the target, and goes with it. A positive angle turns it clockwise.
    virtual engine::Ref<TutorialMarker> ShowWorldMarker(engine::Object& target, engine::Vector2 offset,
                                                        float angle) = 0;
    // The same for a moment.
    virtual engine::Ref<TutorialMarker> ShowTempWorldMarker(engine::Object& target, engine::Vector2 offset,
                                                            float angle) = 0;
    // The same on a piece of the interface.
    virtual engine::Ref<TutorialMarker> ShowTempUIMarker(engine::Object& target, engine::Vector2 offset,
                                                         float angle) = 0;
    // The hand drags a ghost of the item to a cell, for a moment.
    virtual void ShowTempDrag(const GameEntity& item, engine::Vector2Int to) = 0;
    // Harmless for one that is gone.
    virtual void DestroyWorldMarker(const engine::Ref<TutorialMarker>& marker) = 0;

    // A hand stands on the board, and shouldn't get company.
    bool IsPointing() const {
        return std::ranges::any_of(SpawnedWorldMarkers,
                                   [](const auto& marker) { return marker && marker->KeepsAlone; });
    }

    // The hand answers what the player has asked for: until it goes, nothing speaks, points or opens by itself.
    void Answer(engine::Object& hand) {
        std::erase(_answers, nullptr);
        _answers.emplace_back(hand);
    }
    // Not by what has gone with its window.
    bool IsAnswering() const {
        return std::ranges::any_of(_answers, [](const auto& hand) { return hand && hand->IsActive(); });
    }

    // Not the temporary ones. Some may be gone with their targets.
    std::vector<engine::Ref<TutorialMarker>> SpawnedWorldMarkers;

private:
    std::vector<engine::Ref<engine::Object>> _answers;
};

}  // namespace game
