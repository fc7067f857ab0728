/*
 * A factory for single steps that are shown one after another. UIService and its SequenceBuilder
 * call it and then schedule the action or append it to a GameSequence, so a caller who uses it
 * directly has to do that himself.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/math/vector.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/sequence/complete_action.h"
#include "ui/sequence/game_action.h"

namespace game {

class Area;
class GameEntityView;

// Makes actions without scheduling them. Those without a priority are meant for a GameSequence.
class IGameActionCreator {
public:
    virtual ~IGameActionCreator() = default;

    // Takes the window type from T and wraps the callback for the same T, so the two can't
    // disagree. The virtual overload below does the rest.
    template <class T>
    GameActionPtr OpenWindow(std::function<void(T&)> callback, int priority) {
        return OpenWindow(WindowType::Of<T>(), std::make_unique<CompleteAction<T>>(std::move(callback)), priority);
    }
    virtual GameActionPtr OpenWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction,
                                     int priority) = 0;
    // Throws for an unknown dialogue.
    virtual GameActionPtr ShowDialogue(const std::string& dialogueId, int priority) = 0;

    virtual GameActionPtr MoveCameraTo(EntityPtr entity) = 0;
    virtual GameActionPtr MoveCameraTo(std::shared_ptr<Area> area) = 0;
    // Duration comes before offset here, but SequenceBuilder::ShowWorldMarker takes them the other
    // way round.
    virtual GameActionPtr ShowWorldMarker(EntityPtr entity, float duration, engine::Vector2 offset, float angle) = 0;
    virtual GameActionPtr WaitForEntityDestroyAction(engine::Ref<GameEntityView> view) = 0;
    virtual GameActionPtr SpawnIslandBridgeAction(std::string totemId) = 0;
    virtual GameActionPtr PlayEffect(std::function<void()> effect, float duration) = 0;
    virtual GameActionPtr ExecuteWithDelayAction(std::function<void()> callback, float delay) = 0;
};

}  // namespace game
