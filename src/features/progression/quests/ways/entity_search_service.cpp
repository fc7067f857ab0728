#include "features/progression/quests/ways/entity_search_service.h"

#include "board/merging/merge_service.h"
#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/ways/way_finder.h"
#include "simulation/entities/game_entity.h"

namespace game {

bool EntitySearchService::SearchEntity(const std::string& entityId) {
    const QuestLead lead = _ways->ToMore(entityId).ForLackOf(entityId);
    if (!lead || lead.Wait >= QuestLead::kEndless) return false;
    _guide->Follow(lead);
    return true;
}

void EntitySearchService::SearchRoom() {
    // Fruit goes at a tap. Where it lies, nothing else can be dragged together.
    QuestLead room = _ways->ToUse([](const GameEntity& thing) {
        return thing.IsActive && (thing.Type == EntityType::AutoCollectable || thing.Type == EntityType::Goods);
    });
    if (!room) room = _ways->ToMerge(kSmallestMerge, [](const GameEntityConfig&) { return true; });
    if (room) _guide->Follow(room);
}

}  // namespace game
