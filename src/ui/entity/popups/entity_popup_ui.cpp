#include "ui/entity/popups/entity_popup_ui.h"

#include "board/entities/entity_lists.h"
#include "controllers/i_entity_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/i_purchase_windows.h"

using namespace engine;

namespace game {

void EntityPopupUI::Init(EntityUIServices& services, IPurchaseWindows& windows) {
    _services = &services;
    _windows = &windows;
}

void EntityPopupUI::Show(GameEntityView& view) {
    Hide();
    _entity = view.Entity;
    _entityView = view;
    _entityViewUI = view.Visual->ViewUI();
    _entityViewUI->StepAside();
    _entityViewUI->StateChanged.Add(*this, [this] { Hide(); });
    OnShow(EntityPtr(_entity));
}

void EntityPopupUI::Hide() {
    _entity = nullptr;
    _entityView = nullptr;
    _subscriptions.Dispose();
    for (const Ref<Object>& panel : std::exchange(_panels, {})) {
        if (panel) panel->Destroy();
    }
    if (Ref<EntityViewUI> viewUI = std::exchange(_entityViewUI, nullptr)) {
        viewUI->StateChanged.RemoveAllOf(*this);
        viewUI->ComeBack();
    }
}

Object& EntityPopupUI::UIParent() const { return _entityView->Visual->UIParent(); }

Task<> EntityPopupUI::RunAndHide(Action action) {
    // The entity has left the board, though its picture is still disappearing.
    if (!IsOnBoard(_services->State, _entity)) co_return Hide();
    Ref<EntityPopupUI> self = this;
    EntityPtr entity = _entity;
    co_await action();
    if (self && _entity == entity) Hide();
}

void EntityPopupUI::HideAfter(CellOperation operation) {
    HideAfter([this, operation] { return (_services->EntityController.*operation)(_entity->X(), _entity->Y()); });
}

bool EntityPopupUI::TryCompleteForFree() {
    if (!IsFreeToComplete(*_services, *_entity)) return false;
    // A super worker finishes the last seconds himself.
    if (HasSuperWorkerOnIt(_services->State, *_entity)) {
        Hide();
    } else {
        HideAfter([this] { return CompleteForFree(*_services, _entity); });
    }
    return true;
}

void EntityPopupUI::CompleteTimer() {
    if (TryCompleteForFree()) return;
    _windows->ShowInstantComplete(_entity, InstantCompleteAnalytics(*_entity));
    Hide();
}

void EntityPopupUI::CompleteTimer(const RewardEntries& price) {
    if (TryCompleteForFree()) return;
    _windows->ShowInstantComplete(_entity, price, InstantCompleteAnalytics(*_entity));
    Hide();
}

}  // namespace game
