#include "controllers/entity/area_actions.h"

#include "board/areas/unlock_level_area_command.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_provider.h"
#include "framework/rewards/reward_entry.h"
#include "map/areas/area.h"
#include "map/i_entity_map.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

namespace game {

using namespace engine;

namespace {

// The price beside the wands.
RewardEntries ResourcesToUnlock(const ResourcesLevelAreaConfig& config) {
    if (!config.UnlockResourcesIds) return {};
    return CombineResources(*config.UnlockResourcesIds, config.UnlockResourcesValues);
}

}  // namespace

Task<> AreaActions::UnlockArea(int areaIndex) {
    std::shared_ptr<Area> area = _map.GetArea(areaIndex);
    if (!area || area->IsUnlocked()) co_return;

    if (area->UnlockScheme->CanUnlock()) {
        UnlockLevelAreaCommand unlock{.AreaIndex = area->Index, .IsFree = false};
        co_await _commands.Execute(std::move(unlock));
        ReportUnlock(*area);
        _events.Trigger<LevelFreeCellsChangedEvent>(_map.GetEmptyCellCount());
    } else if (area->UnlockScheme->UnlockType() == AreaUnlockType::Resources) {
        ShowWhatIsMissing(dynamic_cast<const ResourcesLevelAreaConfig&>(*area->Config));
    }
}

void AreaActions::ReportUnlock(const Area& area) {
    int wands = 0;
    int hard = 0;
    std::vector<std::string> ids;
    std::vector<int> amounts;
    if (const auto* priced = dynamic_cast<const ResourcesLevelAreaConfig*>(area.Config)) {
        wands = priced->WandsToUnlock;
        for (const RewardEntry& price : ResourcesToUnlock(*priced)) {
            if (price.ResourceID == Constants::kHardCurrencyId) {
                hard += price.Amount;
            } else {
                ids.push_back(price.ResourceID);
                amounts.push_back(price.Amount);
            }
        }
    }
    _analytics.SendAreaUnlock(area.Config->Id, area.Config->LevelId, wands, hard, ids, amounts,
                              static_cast<int>(area.Cells().size()));
}

void AreaActions::ShowWhatIsMissing(const ResourcesLevelAreaConfig& config) {
    GameUIInfoBubblesManager& toasts = _hud->InfoBubblesManager();
    if (config.WandsToUnlock > 0 && !_wallet.HasEnough(Constants::kWandsId, config.WandsToUnlock)) {
        return toasts.ShowNotEnoughResourcesBubble(Constants::kWandsId, true);
    }
    for (const RewardEntry& price : ResourcesToUnlock(config)) {
        const std::string& id = price.ResourceID;
        if (_wallet.HasEnough(id, price.Amount)) continue;
        bool isInShop = id == Constants::kUniversalKeys || id == Constants::kHardCurrencyId;
        return isInShop ? toasts.ShowNotEnoughResourcesBubble(id, true)
                        : toasts.ShowNotEnoughResourcesToUnlockAreaBubble(id);
    }
}

}  // namespace game
