#include "features/progression/quests/ways/entity_search_service.h"

#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/ways/room_finder.h"
#include "features/progression/quests/ways/way_finder.h"
#include "simulation/entities/game_entity.h"

namespace game {

bool EntitySearchService::SearchEntity(const std::string& entityId) {
    const QuestLead lead = _ways->ToMore(entityId).ForLackOf(entityId);
    if (!lead || lead.Wait >= QuestLead::kEndless) return false;
    _guide->Follow(lead);
    return true;
}

void EntitySearchService::LeadTo(const std::string& entityId) {
    QuestLead there = _ways->ToUse([&](const GameEntity& thing) { return thing.IsActive && thing.Id() == entityId; });
    there.Wait = 0;  // he only wants to see it, so there is nothing to wait for
    if (there) return _guide->Follow(there);
    if (!SearchEntity(entityId)) _guide->Follow({});
}

void EntitySearchService::PointAt(const EntityPtr& entity) { _guide->Follow(entity); }

void EntitySearchService::SearchRoom() {
    if (const QuestLead room = _room->Find()) _guide->Follow(room);
}

}  // namespace game
