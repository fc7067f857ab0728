/*
 * Measures how long the main pointer is held and, after a set time, shows the merge chain of the
 * entity under it. The same measurement decides whether a tap is available in the frame, so
 * systems that act on taps need to run after it. The entity whose chain is up is remembered, which
 * lets the update show a chain once and take it down when the hold ends or a drag takes over.
 */
#include "board/clicks/hold_system.h"

#include <utility>

#include "board/clicks/merge_chain_settings.h"
#include "board/input/i_event_handler.h"
#include "engine/log/log.h"
#include "framework/utils/class_name.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/selection_service.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/common/common_entity_ui_service.h"
#include "ui/entity/popups/entities_popups_manager.h"

namespace game {

using namespace engine;

void HoldSystem::DoUpdate(float deltaTime) {
    if (!_settings.isEnabled) return;
    MeasureHold(deltaTime);
    // Overwrites the flag in each frame while the system is enabled. When it is disabled, the
    // return above leaves the flag as it was.
    _state.IsClickAvailable = !IsHold;

    if (!IsHold || IsCarrying() || _input.SecondaryPointer().DragActive()) return HideChain();
    if (HoldTimer < _settings.holdingTimeToShow) return;
    // The comparison keeps the same chain from being shown anew each frame. If the pointer slides
    // to a place without a suitable entity, the present chain stays.
    if (EntityPtr held = FindHeldEntity(); held && held != _holdingEntity) ShowChain(held);
}

void HoldSystem::MeasureHold(float deltaTime) {
    const IPointerHandler& pointer = _input.MainPointer();
    // In the frame of the release IsHold must still be set, so that the release doesn't count as a tap. So it is reset
    // one frame later, or when the next press begins.
    if (std::exchange(_isReleased, pointer.DragFinished()) || pointer.DragStarted()) {
        HoldTimer = 0;
        IsHold = false;
    }
    if (!pointer.DragActive() || pointer.DragStarted()) return;
    HoldTimer += deltaTime;
    // With a limit of 0.5 and frames of 0.25, two frames give 0.5, which is still a tap; the third
    // gives 0.75 and makes it a hold.
    IsHold = HoldTimer > _settings.maxTimeForClick;
}

// Whether an item is being dragged. The strip with the merge chain would then hide the cells that it may go to.
bool HoldSystem::IsCarrying() const {
    const EntityPtr& moving = _state.MovingEntity;
    // An entity that is picked up but still drawn at its own position doesn't count as carried, so
    // its chain can be shown.
    return moving && moving->View && moving->View->VisualPosition != moving->Position();
}

EntityPtr HoldSystem::FindHeldEntity() const {
    std::optional<Vector2Int> cell =
        _selection.GetCellPositionFromScreen(_input.MainPointer().RawPosition(), false).Cell;
    EntityPtr entity = cell ? _map.GetEntityOnCell(*cell) : nullptr;
    return entity && CanShowChainForEntity(*entity) ? entity : nullptr;
}

bool HoldSystem::CanShowChainForEntity(const GameEntity& entity) const {
    // The view is required because ShowChain attaches the chain to it.
    if (!entity.View || entity.Availability() != ObjectAvailability::Available) return false;
    if (entity.Type == EntityType::House || entity.Type == EntityType::Character) return false;
    const LevelCell& cell = _map.GetCell(entity.Position());
    const auto* source = entity.Find<ProductSourceComponent>();
    return cell.Area.IsUnlocked() && !cell.IsBlockedByOtherObjects() && !(source && source->IsFinished);
}

void HoldSystem::ShowChain(EntityPtr entity) {
    HideChain();
    _popups->HideEntityPopup();  // it would cover the chain
    // Set before the check below, so that HideChain also takes down a chain that was already up.
    _holdingEntity = entity;
    if (_overlays.Has(CommonEntityUIType::MergeChain, entity->View.Get())) return;
    LogInfo("Config type: " + ShortClassName(typeid(*entity->Config)));
    _overlays.Show(CommonEntityUIType::MergeChain, entity->View.Get()).Forget();
}

void HoldSystem::HideChain() {
    // The entity is forgotten first, so a second call does nothing, even if the view has gone by
    // now.
    EntityPtr entity = std::exchange(_holdingEntity, nullptr);
    GameEntityView* view = entity ? entity->View.Get() : nullptr;
    if (view && _overlays.Has(CommonEntityUIType::MergeChain, view)) {
        _overlays.Hide(CommonEntityUIType::MergeChain, view).Forget();
    }
}

}  // namespace game
