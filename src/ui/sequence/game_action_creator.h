#pragma once

#include "ui/sequence/i_game_action_creator.h"

namespace engine {
class Container;
}

namespace game {

// Takes the services for each action from the container when the action is made.
class GameActionCreator final : public IGameActionCreator {
public:
    explicit GameActionCreator(engine::Container& container) : _container(container) {}

    using IGameActionCreator::OpenWindow;
    GameActionPtr OpenWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction,
                             int priority) override;
    GameActionPtr ShowDialogue(const std::string& dialogueId, int priority) override;
    GameActionPtr MoveCameraTo(EntityPtr entity) override;
    GameActionPtr MoveCameraTo(std::shared_ptr<Area> area) override;
    GameActionPtr ShowWorldMarker(EntityPtr entity, float duration, engine::Vector2 offset, float angle) override;
    GameActionPtr WaitForEntityDestroyAction(engine::Ref<GameEntityView> view) override;
    GameActionPtr SpawnIslandBridgeAction(std::string totemId) override;
    GameActionPtr PlayEffect(std::function<void()> effect, float duration) override;
    GameActionPtr ExecuteWithDelayAction(std::function<void()> callback, float delay) override;

private:
    engine::Container& _container;
};

}  // namespace game
