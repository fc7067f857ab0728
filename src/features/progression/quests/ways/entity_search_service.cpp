#include "features/progression/quests/ways/entity_search_service.h"

#include "board/merging/merge_service.h"
#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/ways/way_finder.h"

namespace game {

bool EntitySearchService::SearchEntity(const std::string& entityId) {
    const QuestLead lead = _ways->ToMore(entityId).ForLackOf(entityId);
    if (!lead || lead.Wait >= QuestLead::kEndless) return false;
    _guide->Follow(lead);
    return true;
}

void EntitySearchService::SearchRoom() {
    const QuestLead merge = _ways->ToMerge(kSmallestMerge, [](const GameEntityConfig&) { return true; });
    if (merge) _guide->Follow(merge);
}

}  // namespace game
