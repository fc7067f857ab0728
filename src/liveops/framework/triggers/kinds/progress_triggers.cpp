/*
 * Checks the player's progress against saved data and, for areas, against the loaded map. Each
 * Init picks the event that can change the answer, and Holds reads the data afresh, so progress
 * made before the trigger existed counts too. The two level triggers share one check and differ
 * only in the map id they supply.
 */
#include "liveops/framework/triggers/kinds/progress_triggers.h"

#include <algorithm>

#include "features/progression/items_book/item_book_service.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/quest_events.h"
#include "framework/events/catalogue/ui_events.h"
#include "map/areas/area.h"
#include "map/i_map.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/sections/items_book_data.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/tutorial_data.h"

namespace game {

void BaseLevelTrigger::Init() { ProcessOn<PlayerLevelChangedEvent>(); }

// A map without saved progress has no record to find, and then the trigger doesn't hold.
bool BaseLevelTrigger::Holds() const {
    const auto* progress = _levels.DataByLevelId().Find(TargetMapId());
    return progress && (*progress)->Level >= _targetLevel;
}

std::string_view PlayerLevelTrigger::TargetMapId() const { return Constants::kMainMap; }

std::string_view ZooLevelTrigger::TargetMapId() const { return Constants::kZooMap; }

void ItemReceivingTrigger::Init() { ProcessOn<NewExploredEntityEvent>(); }

bool ItemReceivingTrigger::Holds() const {
    return _book.GetExploredEntityData([this](const ExploredEntityData& data) { return data.Id == _entityId; });
}

void TutorialFinishedTrigger::Init() { ProcessOn<TutorialFinishedEvent>(); }

// Missing tutorial data counts as not finished.
bool TutorialFinishedTrigger::Holds() const {
    return _tutorials.Data && std::ranges::count(_tutorials.Data->FinishedTutorials, _tutorialId) > 0;
}

void BattlePassLevelPassedTrigger::Init() { ProcessOn<BattlePassStepCompletedEvent>(); }

// CurrentLevel counts from 0 and _level from 1, hence the + 1: a target of 3 holds from
// CurrentLevel 2 on. Records of other kinds fail the cast and are skipped.
bool BattlePassLevelPassedTrigger::Holds() const {
    return std::ranges::any_of(_liveOpses.Data->LiveOpsesData, [this](const auto& record) {
        const auto* pass = dynamic_cast<const BattlePassData*>(record.get());
        return pass && pass->CurrentLevel + 1 >= _level;
    });
}

void AreaUnlockedTrigger::Init() { ProcessOn<AreaUnlockedEvent>(); }

// The level is compared before the map is asked, because config->Index belongs to the area's own
// level; on another map the same index could pick a different area.
bool AreaUnlockedTrigger::Holds() const {
    const auto* config = _configs.Get<LevelAreaConfig>(_areaId);
    if (!config || config->LevelId != _level.Data->LevelId) return false;
    std::shared_ptr<Area> area = _map.GetArea(config->Index);
    return area && area->IsUnlocked();
}

}  // namespace game
