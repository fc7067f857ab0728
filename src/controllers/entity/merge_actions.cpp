/*
 * Ends a drag by merging the held group on the cell of the drop. PerformMerge takes a snapshot of
 * the drag, and the later steps work on that instead of reading the group from the game state
 * again. An ordinary group goes straight to TryMerge. A universal item opens a question first,
 * whose answers lead to PutBack or, through ConfirmUniversal, to the same TryMerge.
 */
#include "controllers/entity/merge_actions.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "board/merging/clear_current_merge_command.h"
#include "board/merging/merge_command.h"
#include "board/merging/merge_service.h"
#include "controllers/entity/i_universal_merge_confirmation.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

namespace game {

using namespace engine;

Task<> MergeActions::PerformMerge(int x, int y) {
    Merge merge{_state.EntitiesToMerge, _state.MovingEntity, {x, y}};
    if (merge.Dragged && merge.Dragged->Type == EntityType::UniversalMerge) {
        AskAboutUniversal(merge);
    } else {
        co_await TryMerge(std::move(merge));
    }
}

// The command returns no result here. After it has run, a set ClearMerge in the game state means
// that the merge failed.
Task<bool> MergeActions::TryMerge(Merge merge) {
    MergeCommand command{merge.Group, merge.Cell};
    co_await _commands.Execute(std::move(command));
    if (!_state.ClearMerge) co_return true;

    co_await PutBack(std::move(merge));
    _hud->InfoBubblesManager().ShowNotEnoughMergeSpaceBubble();
    co_return false;
}

Task<> MergeActions::PutBack(Merge merge) {
    _state.ResetMovingEntity = true;
    return _commands.ExecuteWithoutSave(ClearCurrentMergeCommand{std::move(merge.Group), merge.Dragged});
}

void MergeActions::AskAboutUniversal(const Merge& merge) {
    // The first entity stands for the whole group, so the group must not be empty. Leftovers are
    // shown as this item, results as its MergedID.
    const GameEntityConfig* item = merge.Group.at(0)->Config;
    MergeCount count = _rule.CalculateEntityCount(static_cast<int>(merge.Group.size()), item->MergedID);
    _state.MergeValid = true;
    // The answer comes after this method has returned, so both actions hold their own copy of the
    // merge.
    _confirmation.ShowUniversalMergeEntityConfirmPopup({
        .UniversalItem = merge.Dragged->Config,
        .ResultAmount = count.Results,
        .Result = _configs.Get<GameEntityConfig>(item->MergedID),
        .RemainderAmount = count.Leftovers,
        .Remainder = item,
        .Cancel = [this, merge] { PutBack(merge).Forget(); },
        .Confirm = [this, merge] { ConfirmUniversal(merge).Forget(); },
    });
}

Task<> MergeActions::ConfirmUniversal(Merge merge) {
    // The board may have changed while the window was open.
    bool isWhole =
        std::ranges::all_of(merge.Group, [this](const EntityPtr& entity) { return IsOnBoard(_state, entity); });
    if (!isWhole) {
        co_await PutBack(std::move(merge));
        co_return;
    }
    // Passes a copy, because the dragged entity and the group are still needed for the event and
    // the analytics.
    bool hasMerged = co_await TryMerge(merge);
    if (!hasMerged) co_return;
    _events.Trigger<MergeItemUsedEvent>(merge.Dragged);
    _analytics.SendCrystalUse(merge.Group.front()->Config->MergedID);
}

}  // namespace game
