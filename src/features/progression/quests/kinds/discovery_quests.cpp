#include "board/chains/entity_chain_service.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/way_finder.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/map_events.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/quest_configs.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {

// About the one entity that ExtraData names, once.
class OneEntityQuest : public Quest {
public:
    using Quest::Quest;

protected:
    void SetTarget() override { Target = 1; }
    bool IsAbout(const GameEntityConfig& item) const override { return item.Id == Config->ExtraData; }
};

class ActivateHouseQuest final : public OneEntityQuest, public IHasChainQuest {
public:
    using OneEntityQuest::OneEntityQuest;

    const std::string& EntityID() const override { return Config->ExtraData; }

private:
    void Subscribe() override {
        Listen<HouseActivatedEvent>([this](const EntityPtr& house) { AddProgress(IsAbout(*house->Config)); });
    }
};
QUEST_KIND(ActivateHouseQuest)

class FindEntityQuest final : public OneEntityQuest {
public:
    using OneEntityQuest::OneEntityQuest;

private:
    void Subscribe() override {
        auto isAtHand = [this](const GameEntity& entity) { return IsAbout(*entity.Config) && entity.IsAvailable(); };
        if (FirstWhere(Context.State, isAtHand)) return AddProgress(1);

        Listen<AreaCellsUnlocked>([this] {
            auto isUncovered = [this](const GameEntity& entity) {
                return IsAbout(*entity.Config) && !Context.Map->GetCell(entity.Position()).IsBlockedByOtherObjects();
            };
            if (FirstWhere(Context.State, isUncovered)) AddProgress(1);
        });
    }
};
QUEST_KIND(FindEntityQuest)

class ExploreEntityQuest final : public OneEntityQuest {
public:
    using OneEntityQuest::OneEntityQuest;

private:
    // One that is awake is known.
    QuestLead AtHand() const override { return AnyAsleep(); }

    void Subscribe() override {
        if (Context.Chains->IsEntityExplored(Config->ExtraData)) return AddProgress(1);
        Listen<NewExploredEntityEvent>([this](const std::string& id) { AddProgress(id == Config->ExtraData); });
    }
};
QUEST_KIND(ExploreEntityQuest)

class OpenAreaQuest final : public Quest {
public:
    using Quest::Quest;

private:
    QuestLead AtHand() const override {
        return Context.Ways->NextArea([this](const Area& area) { return IsWanted(area); });
    }

    void Subscribe() override {
        _areaIds = GetIDs(*Config);
        Listen<AreaUnlockedEvent>([this](const std::shared_ptr<Area>& area) { AddProgress(IsWanted(*area)); });
    }

    bool IsWanted(const Area& area) const {
        if (_areaIds.empty()) return area.Config->AreaUnlockType == AreaUnlockType::Resources;
        return ContainsOrEmpty(_areaIds, area.Config->Id);
    }

    QuestIds _areaIds;
};
QUEST_KIND(OpenAreaQuest)

}  // namespace

}  // namespace game
