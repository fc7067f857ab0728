#include "ui/entity/popups/states/base_entity_popup_state.h"

#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/hosts/entity_view_ui.h"

namespace game {

using namespace engine;

void BaseEntityPopupState::Enter(GameEntityView& view, std::function<void()> interactCallback) {
    Exit();
    const auto* placement = dynamic_cast<const IAssignWorkerPlacement*>(view.Visual->ViewUI());
    _panel = ShowPanel(view.Entity, view.Visual->UIParent(), placement);
    _interactCallback = std::move(interactCallback);
}

void BaseEntityPopupState::Exit() {
    OnExit();
    _interactCallback = nullptr;
    if (Ref<Object> panel = std::exchange(_panel, nullptr)) panel->Destroy();
}

BubbleData BaseEntityPopupState::Raised(BubbleData placement) {
    placement.Offset.Y += 1;
    return placement;
}

Task<> BaseEntityPopupState::RunAndInteract(std::function<Task<bool>()> action) {
    Ref<BaseEntityPopupState> self = this;
    Ref<Object> panel = _panel;
    bool hasSucceeded = co_await action();
    if (!hasSucceeded || !self || _panel.Raw() != panel.Raw()) co_return;
    if (auto callback = _interactCallback) callback();
}

}  // namespace game
