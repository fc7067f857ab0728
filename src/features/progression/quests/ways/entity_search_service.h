#pragma once

#include "engine/container/injected.h"
#include "map/search/i_entity_search_service.h"

namespace game {

class IQuestGuide;
class RoomFinder;
class WayFinder;

class EntitySearchService final : public IEntitySearchService {
public:
    EntitySearchService(engine::Lazy<WayFinder> ways, engine::Lazy<RoomFinder> room, engine::Lazy<IQuestGuide> guide)
        : _ways(ways), _room(room), _guide(guide) {}

    bool SearchEntity(const std::string& entityId) override;
    void LeadTo(const std::string& entityId) override;
    void PointAt(const EntityPtr& entity) override;
    void SearchRoom() override;

private:
    engine::Lazy<WayFinder> _ways;
    engine::Lazy<RoomFinder> _room;
    engine::Lazy<IQuestGuide> _guide;
};

}  // namespace game
