/*
 * Carries a magnet from the toolbox to the board and uses it on the entity where it is dropped. A
 * drag that starts on a tool sets _taken; once the pointer is over a cell, StartDrag creates the
 * magnet and sets _dragged, and the end of the drag leads to FinishDrag. DoUpdate starts these
 * tasks without waiting for them. It empties the optional as it hands over the tool, so that the
 * next frame doesn't start the same task again.
 */
#include "board/sorting/auxiliary_tools_move_system.h"

#include "board/input/i_event_handler.h"
#include "board/moving/move_system.h"
#include "board/sorting/i_entity_sorting_service_adapter.h"
#include "board/sorting/sort_settings.h"
#include "board/sorting/ui/merges_by_magnet_view_model.h"
#include "board/sorting/ui/toolbox_view_models.h"
#include "economy/currencies/auxiliary_tools_service.h"
#include "map/i_entity_map.h"
#include "map/selection_service.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

void AuxiliaryToolsMoveSystem::DoUpdate(float) {
    const IPointerHandler& pointer = _input.MainPointer();
    if (pointer.IsClick()) ProcessClick();
    if (pointer.DragStarted()) ProcessDragStart();

    // A tool released before it reached a cell needs no other cleanup, since its magnet hasn't
    // been created yet.
    if (!pointer.DragActive()) _taken.reset();
    // The toolbox may lie over the sea, where there are no cells.
    if (std::optional<Vector2Int> cell = _taken ? CellUnderPointer() : std::nullopt)
        StartDrag(*std::exchange(_taken, std::nullopt), *cell).Forget();

    if (!_dragged) return;
    // A second finger or a travel may end the move system's drag.
    bool isCutOff = !_state.MovingEntity || pointer.IsCancelled();
    if (!isCutOff && !pointer.DragFinished()) return;
    // A drag that was cut off gets no target, so the tool isn't used even if the pointer is over a
    // suitable entity.
    std::optional<Vector2Int> cell = isCutOff ? std::nullopt : CellUnderPointer();
    FinishDrag(*std::exchange(_dragged, std::nullopt), cell ? _map.GetEntityOnCell(*cell) : nullptr).Forget();
}

std::optional<SortType> AuxiliaryToolsMoveSystem::PressedTool() const {
    const Object* pressed = _input.MainPointer().Object();
    return pressed ? _toolbox->ToolOf(*pressed) : std::nullopt;
}

std::optional<Vector2Int> AuxiliaryToolsMoveSystem::CellUnderPointer() const {
    return _map.GetCellIndexByScreenPosition(_input.MainPointer().RawPosition(), false);
}

void AuxiliaryToolsMoveSystem::ProcessClick() {
    std::optional<SortType> tool = PressedTool();
    if (!tool || !_state.IsClickAvailable) return;
    _state.IsClickAvailable = false;
    _sorting.ShowSortUseHelp(*tool);
}

void AuxiliaryToolsMoveSystem::ProcessDragStart() {
    std::optional<SortType> tool = PressedTool();
    if (!tool) return;
    // Cleared before the checks below, so a drag from a tool that can't be used now doesn't count
    // as an ordinary move either.
    _state.IsMoveAvailable = false;
    bool isAtHand = _tools.IsFreeTool() || _wallet.HasEnough(GetCurrencyIdBySortType(*tool), 1);
    if (isAtHand && !_state.DummyView && !_state.IsInRemovingMode) _taken = tool;
}

Task<> AuxiliaryToolsMoveSystem::StartDrag(SortType type, Vector2Int cell) {
    Ref<GameEntityView> magnet = co_await _sorting.CreateMagnetView(type, cell);
    _movement.InitializeMovement(magnet->Entity, SelectionType::Cell, cell);
    // Set after the movement is initialized, because DoUpdate takes a dragged tool without a
    // MovingEntity for a drag that was cut off.
    _dragged = type;
    _state.DummyView = magnet;

    for (const Ref<GameEntityView>& view : _state.SpawnedViews) {
        if (!view || !view->Entity->IsAvailable()) continue;
        _sorting.BaseService().IsEntitySortable(*view->Entity) ? _highlight.Light(*view) : _highlight.Dim(*view);
    }
}

Task<> AuxiliaryToolsMoveSystem::FinishDrag(SortType type, EntityPtr target) {
    _highlight.Clear();
    // This system may be destroyed while the task waits for the window or the sort. The reference
    // then tests false, and PutAway isn't called on a dead object.
    Ref<AuxiliaryToolsMoveSystem> self = this;
    try {
        bool wasUsed = co_await TryUseSort(type, target);
        if (self) PutAway(wasUsed);
    } catch (...) {
        // A failure must put the magnet away as well. Otherwise DummyView would stay set, and
        // ProcessDragStart would refuse each later tool.
        if (self) PutAway(false);
        throw;
    }
}

Task<bool> AuxiliaryToolsMoveSystem::TryUseSort(SortType type, EntityPtr target) {
    if (!target || !_sorting.BaseService().IsEntitySortable(*target)) co_return false;
    if (_sorting.BaseService().CanSort(*target, type) != SortUseResult::Ok) {
        _sorting.ProcessFailedSortRequest(*target, type, SortUseResult::NotEnoughEntities);
        co_return false;
    }

    Ref<AuxiliaryToolsMoveSystem> self = this;
    Ref<MergesByMagnetViewModel> window = co_await _windows.ShowInstanceAsync<MergesByMagnetViewModel>();
    bool isConfirmed = co_await window->RequestConfirmation(type, target->Id());
    // The player may take a long time to answer, so self is tested before a member is used again.
    if (!self || !isConfirmed) co_return false;
    co_return co_await _sorting.TryUseSort(target, type);
}

void AuxiliaryToolsMoveSystem::PutAway(bool wasUsed) {
    // After a sort the magnet stays for as long as the items take to move. An unused one gets no
    // delay.
    _sorting.DestroyMagnetView(wasUsed ? _settings.SortAnimationDuration : 0);
    _state.DummyView = nullptr;
}

}  // namespace game
