#include "board/undo/commands/cancel_merge_command.h"

#include <algorithm>

#include "board/merging/merge_system_settings.h"
#include "board/undo/i_merge_undo_share.h"
#include "board/undo/undo_cells.h"
#include "economy/currencies/entity_rewards.h"
#include "economy/energy/i_energy_service.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_provider.h"
#include "map/i_entity_map.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"

DEFINE_RECORD(game::CancelMergeCommand)

namespace game {

using namespace engine;

Task<> CancelMergeCommandHandler::Process(CancelMergeCommand& command, const CommandContext&) {
    const MergeData& merge = command.MergeData;
    std::vector<Vector2Int> cells = FindUndoCells(merge, _map, _state, _configs);
    if (cells.empty()) co_return;

    EjectFromSourceMethod burst{_map.GetWorldPositionByCellIndex(merge.MergedEntities.front()->Position())->XY()};
    for (const EntityPtr& result : merge.MergedEntities)
        _entities.Destroy(result).WithView(DisappearDestroyMethod{.Duration = _settings.collapseTime}).Destroy();
    for (Vector2Int cell : cells)
        _entities.Create(merge.BaseID, cell.X, cell.Y).WithView(burst).Build()->IsActive = true;

    TakeBack(Constants::kPlayerExperienceId, merge.Experience);
    for (size_t i = 0; i < merge.RewardIDs.size(); ++i) TakeBack(merge.RewardIDs[i], merge.RewardsCounts[i]);
    for (IMergeUndoShare& share : _shares) share.TakeBack(merge);

    _events.Trigger<MergeCancelItemEvent>(merge);
    _events.Trigger<ExperienceChangedEvent>(_mapLevel.Data->Experience);
}

// As far as the player still has it. A level that was reached stays.
void CancelMergeCommandHandler::TakeBack(const std::string& id, int amount) {
    if (id == Constants::kPlayerExperienceId) {
        _mapLevel.Data->Experience = std::max(_mapLevel.Data->Experience - amount, 0);
    } else if (IsPaidByItems(id) || id == _energy.EnergyId()) {
        int taken = std::min(amount, _wallet.GetCurrencyAmount(id));
        if (taken > 0) _wallet.RemoveCurrency(id, taken);
        _analytics.SendCurrency(id, taken, CurrencyEventData{false, "", kMergeCanceledAction, ""});
    } else {
        LogError("Trying to remove unknown currency: " + id + " (Canceled last merge)");
    }
}

}  // namespace game
