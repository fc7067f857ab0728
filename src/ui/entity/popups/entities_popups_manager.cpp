#include "ui/entity/popups/entities_popups_manager.h"

#include "engine/container/container.h"
#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/i_purchase_windows.h"
#include "ui/entity/popups/area_unlock_popup.h"
#include "ui/entity/popups/bind_popup.h"
#include "ui/entity/popups/entity_popup_ui.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

DEFINE_COMPONENT(game::EntitiesPopupsManager)

using namespace engine;

namespace game {

EntitiesPopupsManager::EntitiesPopupsManager() = default;
EntitiesPopupsManager::~EntitiesPopupsManager() = default;

// Nothing is resolved here, because much of what the popups need depends on the HUD.
void EntitiesPopupsManager::Construct(Container& container) { _container = &container; }

void EntitiesPopupsManager::ShowEntityPopup(GameEntityView* view) {
    HideEntityPopup();
    if (!view) return;
    _selectedEntityView = view;
    EntityPtr entity = view->Entity;
    EntityPopupUI* popup = PopupOf(entity->Type);
    if (!popup) return SayWhatItIs(*entity);
    const EntityViewUI* viewUI = view->Visual->ViewUI();
    if (viewUI && viewUI->IsActive() && viewUI->IsInteractable()) popup->Show(*view);
    if (entity->Id() == "SoftPiece" || entity->Id() == "HardPiece") {
        GameUI().InfoBubblesManager().ShowCurrencyPieceBubble(entity->Id());
    }
}

void EntitiesPopupsManager::SayWhatItIs(const GameEntity& entity) const {
    // An obstacle that disappears when the source beside it is used up.
    const bool isInTheWay = entity.Type == EntityType::StaticObject &&
                            _container->Resolve<IMap>().GetCell(entity.Position()).RemoveGeneratorPos != Vector2Int();
    GameUI().InfoBubblesManager().Tell(
        {isInTheWay ? "toast__finishTotemBubble"_text : entity.Config->Name, entity.Id()});
}

void EntitiesPopupsManager::ShowLevelAreaUnlockPopup(LevelAreaView& areaView) {
    HideEntityPopup();
    if (!_areaPopup) _areaPopup = _container->Build<AreaUnlockPopup>();
    _areaPopup->Show(areaView);
}

void EntitiesPopupsManager::HideEntityPopup() {
    if (std::exchange(_selectedEntityView, nullptr).WasSet())
        _container->Resolve<CameraRoot>().InputProcessor->ResetDoubleTap();
    for (const auto& [type, popup] : _entitiesPopupsUI) popup->Hide();
    HideLevelAreaUnlockPopup();
    HidePanelPopups();
}

void EntitiesPopupsManager::HideLevelAreaUnlockPopup() {
    if (_areaPopup) _areaPopup->Hide();
}

void EntitiesPopupsManager::OnUpdate() {
    for (const auto& [type, popup] : _entitiesPopupsUI) popup->UpdateUI();
    if (_areaPopup) _areaPopup->Update();
}

EntityPopupUI* EntitiesPopupsManager::PopupOf(EntityType type) {
    if (auto known = _entitiesPopupsUI.find(type); known != _entitiesPopupsUI.end()) return known->second.get();
    const auto* row = FindForType<PopupRow>(*_container, type);
    if (!row) return nullptr;
    std::unique_ptr<EntityPopupUI> popup = row->Create(*_container);
    popup->Init(_container->Resolve<EntityUIServices>(), _container->Resolve<IPurchaseWindows>());
    return (_entitiesPopupsUI[type] = std::move(popup)).get();
}

GameUIViewModel& EntitiesPopupsManager::GameUI() const { return _container->Resolve<GameUIViewModel>(); }

}  // namespace game
