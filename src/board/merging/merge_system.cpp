/*
 * Follows a drag from its start to the drop and turns it into a merge. Each update may arm the
 * system at the start of a drag, then refreshes the group in the game state for the cell below the
 * dragged view, and on a drop hands that cell to the entity controller. The group and MergeValid
 * are shared through the game state and are set and cleared together. When the drag ends without a
 * valid group, the group is dropped, sometimes after a hint to the player.
 */
#include "board/merging/merge_system.h"

#include <algorithm>
#include <exception>

#include "board/chains/entity_chain_service.h"
#include "board/clicks/merge_chain_settings.h"
#include "board/entities/entity_lists.h"
#include "board/input/i_event_handler.h"
#include "board/merging/merge_service.h"
#include "board/moving/move_limiter.h"
#include "controllers/i_entity_controller.h"
#include "engine/strings/strings.h"
#include "engine/strings/text_key.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/common/common_entity_ui_service.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

namespace game {

using namespace engine;

void MergeSystem::DoInit() {
    if (const auto* list = _configs.Get<MetaConfig>("AutoCollectables")) _autoCollectables = Split(list->Value, ';');
}

void MergeSystem::DoUpdate(float) {
    EntityPtr moving = _state.MovingEntity;
    // Asked only when a drag starts, so an entity refused then isn't considered again during the
    // same drag.
    if (moving && _input.MainPointer().DragStarted()) InitializeMerge(*moving);
    if (!_mergeActive) return;

    if (moving) {
        ProcessMerge(moving);
    } else {
        // With the group gone, FinishMerge below finds no valid merge and no pair to explain, and
        // just ends the drag.
        DropGroup();  // the entity was used on something, or the drag was interrupted
    }
    bool isOver = !moving || _input.IsDrop();
    // Without a moving entity isOver is true, so `moving` isn't dereferenced. A null view hides
    // the counter.
    ShowCounterOver(_settings.isEnabled && _state.MergeValid && !isOver ? moving->View.Get() : nullptr);
    if (isOver) FinishMerge().Forget();
}

void MergeSystem::InitializeMerge(const GameEntity& moving) {
    if (!moving.IsActive || _obsolete.IsEntityObsolete(moving)) return;
    if (moving.Config->MergedID.empty() && moving.Type != EntityType::UniversalMerge && !IsAutoCollectable(moving))
        return;
    _mergeActive = true;
    // Starting from the entity's own cell, with an empty group, ProcessMerge does nothing until
    // the view reaches another cell.
    _currentCell = moving.Position();
}

void MergeSystem::ProcessMerge(const EntityPtr& moving) {
    if (!moving->View || _obsolete.IsEntityObsolete(*moving)) return;
    if (moving->View->VisualPosition == _currentCell && IsGroupWhole()) return;
    _currentCell = moving->View->VisualPosition;
    // Cleared before the early returns below, so that the group of the previous cell can't be
    // merged on this one.
    DropGroup();

    EntityPtr hovered = _map.GetEntityOnCell(_currentCell);
    if (!hovered) return;
    if (IsAutoCollectable(*moving) && IsAutoCollectable(*hovered)) {
        // Leaves the group empty. As the cell is already stored, the bubble isn't asked for again
        // while the view stays there.
        return _hud->InfoBubblesManager().ShowIngredientMergeBubble(hovered->Id());
    }
    _state.EntitiesToMerge = GroupOn(_currentCell, moving);
    // A group of two is stored as well, though it isn't valid, because TellHowManyItTakes needs it
    // after the drop.
    _state.MergeValid = _state.EntitiesToMerge.size() >= kSmallestMerge;
}

// Answers from a fresh group and leaves the one in the game state alone.
bool MergeSystem::WouldMerge(const EntityPtr& moving, Vector2Int cell) const {
    return _mergeActive && GroupOn(cell, moving).size() >= kSmallestMerge;
}

Entities MergeSystem::GroupOn(Vector2Int cell, const EntityPtr& moving) const {
    const EntityPtr hovered = _map.GetEntityOnCell(cell);
    if (!hovered || !IsPositionValidForMerge(*hovered, *moving)) return {};
    Entities group = _map.GetAdjacentEntities(cell, {&moving, 1});
    // The dragged item goes last, as MergeCommand expects: the choice of leftovers starts from the
    // end. Obsolete items are removed afterwards, which can bring the group below the smallest
    // merge.
    group.push_back(moving);
    std::erase_if(group, [this](const EntityPtr& entity) { return _obsolete.IsEntityObsolete(*entity); });
    return group;
}

// A member of the group may be collected or used up while the finger doesn't move.
bool MergeSystem::IsGroupWhole() const {
    return std::ranges::all_of(_state.EntitiesToMerge,
                               [this](const EntityPtr& entity) { return IsOnBoard(_state, entity); });
}

bool MergeSystem::IsAutoCollectable(const GameEntity& entity) const {
    return std::ranges::count(_autoCollectables, entity.Id()) > 0;
}

bool MergeSystem::IsPositionValidForMerge(const GameEntity& hovered, const GameEntity& moving) const {
    if (&hovered == &moving || !_chains.IsMergable(hovered)) return false;
    if (!_limiter.TargetPositionAllowed(hovered.Position())) return false;
    // Equal ids merge if the dragged item is active. Beyond that, only a universal item fits, and
    // only on an item outside its own chain.
    if (hovered.Id() == moving.Id() && moving.IsActive) return true;
    return moving.Type == EntityType::UniversalMerge && !_chains.IsEntityIdInItemChain(moving.Id(), hovered.Id());
}

void MergeSystem::ShowCounterOver(GameEntityView* view) {
    constexpr auto kCounter = CommonEntityUIType::MergeCounter;
    // The new view is stored first, then compared with the old one. The Has checks keep the calls
    // in each frame from showing the same counter again.
    GameEntityView* before = std::exchange(_countedView, view).Get();
    if (before && before != view && _overlays.Has(kCounter, before)) _overlays.Hide(kCounter, before).Forget();
    if (view && !_overlays.Has(kCounter, view)) _overlays.Show(kCounter, view).Forget();
}

Task<> MergeSystem::FinishMerge() {
    // Reset before the wait below, so that updates during the merge stop early and don't start a
    // second one.
    _mergeActive = false;
    if (!_state.MergeValid) {
        TellHowManyItTakes();
        co_return DropGroup();
    }

    // The system may be destroyed while the merge is awaited. So after the wait, members are
    // touched only if this reference still holds.
    Ref<MergeSystem> self = this;
    _state.ResetMovingEntity = false;  // the view will be destroyed by the merge
    try {
        co_await _controller.PerformMerge(_currentCell.X, _currentCell.Y);
    } catch (...) {
        if (!self) throw;
        // A failed merge leaves the dragged entity in place, so the flag is restored before the
        // error goes on to the caller.
        _state.ResetMovingEntity = true;
        DropGroup();
        throw;
    }
    if (!self) co_return;
    _state.MovingEntity = nullptr;
    // The group stays in the game state until the controller has finished.
    DropGroup();
}

// Two equal pieces only change places, which nobody can see. If they lie beside a third one, the player has three, and
// the message would puzzle him.
void MergeSystem::TellHowManyItTakes() {
    // No valid merge means fewer than three, so exactly two items pass the first test, and front()
    // below has an element.
    if (_state.EntitiesToMerge.size() < 2 || _map.GetAdjacentEntities(_currentCell).size() >= kSmallestMerge) return;
    const std::string& result = _state.EntitiesToMerge.front()->Config->MergedID;
    _hud->InfoBubblesManager().Tell({"toast__mergeThreeBubble"_text, result});
}

void MergeSystem::DropGroup() {
    _state.EntitiesToMerge.clear();
    _state.MergeValid = false;
}

}  // namespace game
