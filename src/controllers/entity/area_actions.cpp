/*
 * Unlocks an area if its scheme allows it, then reports the price to analytics and announces the
 * new number of empty cells. If the area is held back by resources, the player gets a bubble about
 * the missing one instead.
 */
#include "controllers/entity/area_actions.h"

#include <algorithm>

#include "board/areas/unlock_level_area_command.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_provider.h"
#include "map/areas/area.h"
#include "map/areas/unlock_schemes.h"
#include "map/i_entity_map.h"
#include "save/constants.h"
#include "services/analytics/analytics_service.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

namespace game {

using namespace engine;

Task<> AreaActions::UnlockArea(int areaIndex) {
    std::shared_ptr<Area> area = _map.GetArea(areaIndex);
    // An unknown index or an area that is already open ends here, so nothing is paid or reported
    // twice for an open area.
    if (!area || area->IsUnlocked()) co_return;

    if (area->UnlockScheme->CanUnlock()) {
        UnlockLevelAreaCommand unlock{.AreaIndex = area->Index, .IsFree = false};
        co_await _commands.Execute(std::move(unlock));
        // Both the report and the event wait for the command, so an unlock that throws is neither
        // reported nor announced.
        ReportUnlock(*area);
        _events.Trigger<LevelFreeCellsChangedEvent>(_map.GetEmptyCellCount());
    } else if (area->UnlockScheme->UnlockType() == AreaUnlockType::Resources) {
        // Locks of type Resources get a message; with other types the call ends silently.
        SayWhatIsMissing(area->UnlockScheme->WhyLocked()->About);
    }
}

void AreaActions::ReportUnlock(const Area& area) {
    int wands = 0;
    int hard = 0;
    std::vector<std::string> ids;
    std::vector<int> amounts;
    // An area without a ResourcesLevelAreaConfig is still reported, with zero sums and empty
    // lists.
    if (const auto* priced = dynamic_cast<const ResourcesLevelAreaConfig*>(area.Config)) {
        for (const RewardEntry& price : PriceOf(*priced)) {
            if (price.ResourceID == Constants::kWandsId) {
                wands += price.Amount;
            } else if (price.ResourceID == Constants::kHardCurrencyId) {
                hard += price.Amount;
            } else {
                // The two lists run in parallel, so they must grow together. A price of 3 wands,
                // 20 hard currency and 5 of something else gives wands 3, hard 20 and one entry in
                // each list.
                ids.push_back(price.ResourceID);
                amounts.push_back(price.Amount);
            }
        }
    }
    _analytics.SendAreaUnlock(area.Config->Id, area.Config->LevelId, wands, hard, ids, amounts,
                              static_cast<int>(area.Cells().size()));
}

void AreaActions::SayWhatIsMissing(const std::string& id) {
    // Resources in this list get the general bubble, the others the one about unlocking an area.
    constexpr std::string_view kSold[] = {Constants::kWandsId, Constants::kUniversalKeys, Constants::kHardCurrencyId};
    GameUIInfoBubblesManager& toasts = _hud->InfoBubblesManager();
    std::ranges::count(kSold, id) > 0 ? toasts.ShowNotEnoughResourcesBubble(id, true)
                                      : toasts.ShowNotEnoughResourcesToUnlockAreaBubble(id);
}

}  // namespace game
