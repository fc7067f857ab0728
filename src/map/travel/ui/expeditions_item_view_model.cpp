/*
 * Decides what the card for the event islands shows: locked, soon, active, or that the player is
 * on an island now. Init works out the lowest starting level, picks an island and its expedition,
 * and sets the state from them. While the card is active, OnUpdate counts down and calls Init
 * again when the event closes. That can't loop, because Init sets the active state just for an
 * open island.
 */
#include "map/travel/ui/expeditions_item_view_model.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "engine/strings/strings.h"
#include "liveops/islands/i_expeditions_book.h"
#include "map/levels/map_level_service.h"
#include "map/travel/map_indication_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/constants.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/time/i_time_service.h"
#include "ui/switchers/state_switchers.h"
#include "ui/windows/ui_window_base.h"

namespace game {
using ItemStateSwitcher = BasePanelStateSwitcher<ItemState>;
}

DEFINE_COMPONENT(game::ExpeditionsItemViewModel)
DEFINE_COMPONENT(game::ItemStateSwitcher)

namespace game {

using namespace engine;

namespace {

// Triggers and parameters are paired by index, and the shorter list sets the limit. PlayerLevel
// triggers with "7" and "5" give 5; without such a trigger the result stays kNoLevel.
int LowestStartingLevel(const IConfigManager& configs) {
    int lowest = ExpeditionsItemViewModel::kNoLevel;
    for (const LiveOpsIslandConfig* island : configs.Get<LiveOpsIslandConfig>()) {
        for (size_t i = 0; i < std::min(island->ActivationTriggers.size(), island->ActivationTriggersParams.size());
             ++i) {
            if (island->ActivationTriggers[i] != "PlayerLevel") continue;
            // A parameter that isn't a number falls back to the current minimum and so changes
            // nothing.
            lowest = std::min(lowest, ParseNumber<int>(island->ActivationTriggersParams[i]).value_or(lowest));
        }
    }
    return lowest;
}

}  // namespace

void ExpeditionsItemViewModel::Construct(ITimeService& time, IConfigManager& configs, IExpeditionsBook& book,
                                         MapLevelService& mapLevels, LiveOpsDataProvider& liveOps,
                                         MapLevelDataProvider& mapLevel, MapIndicationService& indications) {
    _time = &time;
    _configs = &configs;
    _book = &book;
    _mapLevels = &mapLevels;
    _liveOps = &liveOps;
    _mapLevel = &mapLevel;
    _indications = &indications;
}

void ExpeditionsItemViewModel::Init(UiWindowBase& travelWindow) {
    _changeMapLevelPopup = travelWindow;
    // Zero means not yet computed, so later calls of Init keep the first result.
    if (*MinLevel == 0) MinLevel = LowestStartingLevel(*_configs);
    // kNoLevel is the largest int, so a player's level below it also counts as too early when no
    // trigger exists. The two flags then tell the cases apart.
    bool isTooEarly = _mapLevel->DataByLevelId().At(Constants::kMainMap)->Level < *MinLevel;
    AwaitsLevel = isTooEarly && *MinLevel != kNoLevel;
    AwaitsEvent = *MinLevel == kNoLevel;
    if (isTooEarly) {
        State = ItemState::Locked;
        return Owner().MoveToLast();
    }

    _data = IslandToShow();
    const ExpeditionConfig* expedition = _data ? ExpeditionOf(*_data) : nullptr;
    // A non-null expedition implies a non-null _data, which makes the dereference valid.
    bool isRunning = expedition && _data->IsOpenAt(_time->Current());
    HasIndication = isRunning && _indications->HasIndication(expedition->LevelId);
    if (expedition) Icon = expedition->CardIconPath;
    if (_mapLevels->GetLevelType() == MapLevelType::LiveOpsIsland) {
        State = ItemState::Island;
    } else {
        State = isRunning ? ItemState::Active : expedition ? ItemState::Soon : ItemState::Locked;
    }
    // The level is high enough at this point, so locked can now just mean that there is no
    // expedition to show.
    AwaitsEvent = *State == ItemState::Locked;
    // Sets the timer at once instead of on the next update.
    OnUpdate();
}

// The first open island wins. Otherwise it's the one that expires first: of two closed ones that
// expire at 8:00 and 10:00, the first is returned.
std::shared_ptr<IslandData> ExpeditionsItemViewModel::IslandToShow() const {
    if (!_liveOps->Data) return nullptr;
    std::shared_ptr<IslandData> earliest;
    for (const auto& island : _liveOps->EventsOf<IslandData>()) {
        if (island->IsOpenAt(_time->Current())) return island;
        if (!earliest || island->ExpirationTime < earliest->ExpirationTime) earliest = island;
    }
    return earliest;
}

// Goes from the island's ID to its config and from there to the expedition. If either is absent,
// Init treats it as having no event.
const ExpeditionConfig* ExpeditionsItemViewModel::ExpeditionOf(const BaseLiveOpsData& island) const {
    const auto* event = _configs->Get<LiveOpsIslandConfig>(island.ID);
    return event ? _configs->Get<ExpeditionConfig>(event->ExpeditionID) : nullptr;
}

void ExpeditionsItemViewModel::TravelClickedHandler() { _book->Open(*_changeMapLevelPopup); }

void ExpeditionsItemViewModel::OnUpdate() {
    if (*State != ItemState::Active) return;
    // it has ended while the window was open
    if (!_data->IsOpenAt(_time->Current())) return Init(*_changeMapLevelPopup);
    // Never shows a negative time.
    Timer = std::max(_data->ExpirationTime - _time->Current(), TimeSpan());
}

}  // namespace game
