#include "ui/sequence/game_action_creator.h"

#include "engine/container/container.h"
#include "ui/dialogues/dialogue_popup_view_model.h"
#include "ui/dialogues/dialogues_service.h"
#include "ui/hud/i_hud_panels.h"
#include "ui/sequence/actions/board_actions.h"
#include "ui/sequence/actions/open_window_action.h"
#include "ui/sequence/actions/timed_actions.h"

namespace game {

using namespace engine;

GameActionPtr GameActionCreator::OpenWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction,
                                            int priority) {
    GameActionPtr action = _container.Build<OpenWindowAction>(windowType, std::move(completeAction));
    action->Priority = priority;
    return action;
}

GameActionPtr GameActionCreator::ShowDialogue(const std::string& dialogueId, int priority) {
    const Replicas& replicas = _container.Resolve<DialoguesService>().GetDialogueData(dialogueId);
    auto begin = [this, dialogueId, replicas](DialoguePopupViewModel& popup) {
        _container.Resolve<IHudPanels>().HideAll();
        popup.Init(dialogueId, replicas);
    };
    return IGameActionCreator::OpenWindow<DialoguePopupViewModel>(begin, priority);
}

GameActionPtr GameActionCreator::MoveCameraTo(EntityPtr entity) {
    return _container.Build<MoveCameraToEntityAction>(std::move(entity));
}

GameActionPtr GameActionCreator::MoveCameraTo(std::shared_ptr<Area> area) {
    return _container.Build<MoveCameraToAreaAction>(std::move(area));
}

GameActionPtr GameActionCreator::ShowWorldMarker(EntityPtr entity, float duration, Vector2 offset, float angle) {
    return _container.Build<ShowWorldMarkerAction>(std::move(entity), duration, offset, angle);
}

GameActionPtr GameActionCreator::WaitForEntityDestroyAction(Ref<GameEntityView> view) {
    return std::make_shared<game::WaitForEntityDestroyAction>(std::move(view));
}

GameActionPtr GameActionCreator::SpawnIslandBridgeAction(std::string totemId) {
    return _container.Build<game::SpawnIslandBridgeAction>(std::move(totemId));
}

GameActionPtr GameActionCreator::PlayEffect(std::function<void()> effect, float duration) {
    return std::make_shared<PlayEffectAction>(std::move(effect), duration);
}

GameActionPtr GameActionCreator::ExecuteWithDelayAction(std::function<void()> callback, float delay) {
    return std::make_shared<game::ExecuteWithDelayAction>(std::move(callback), delay);
}

}  // namespace game
