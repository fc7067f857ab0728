#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/map_events.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/quest_configs.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {

// The first locked one that is revealed, else the first under fog.
template <class Filter>
const Area* NextArea(const GameState& state, Filter isWanted) {
    auto rank = [](const Area& area) { return std::pair(!area.IsRevealed(), area.Index); };
    const Area* next = nullptr;
    for (const auto& area : state.Areas) {
        if (!area->IsUnlocked() && isWanted(*area) && (!next || rank(*area) < rank(*next))) next = area.get();
    }
    return next;
}

// About the one entity that ExtraData names, once.
class OneEntityQuest : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override {
        FocusAndShowMarker(FirstWhere(Context.State, [this](const GameEntity& entity) { return IsWanted(entity); }));
    }

protected:
    void SetTarget() override { Target = 1; }
    bool IsWanted(const GameEntity& entity) const { return entity.Id() == Config->ExtraData; }
};

class ActivateHouseQuest final : public OneEntityQuest, public IHasChainQuest {
public:
    using OneEntityQuest::OneEntityQuest;

    const std::string& EntityID() const override { return Config->ExtraData; }

private:
    void Subscribe() override {
        Listen<HouseActivatedEvent>([this](const EntityPtr& house) { AddProgress(IsWanted(*house)); });
    }
};
QUEST_KIND(ActivateHouseQuest)

class FindEntityQuest final : public OneEntityQuest {
public:
    using OneEntityQuest::OneEntityQuest;

    // What lies in an area that nobody has seen isn't there yet: the way leads through the next one.
    void FindTarget() override {
        auto isWanted = [this](const GameEntity& entity) { return IsWanted(entity); };
        if (EntityPtr found = FirstWhere(Context.State, isWanted)) return FocusAndShowMarker(found);
        const Area* next = NextArea(Context.State, [](const Area&) { return true; });
        if (next) Context.Guide->FocusAndShowMarker(*next);
    }

private:
    void Subscribe() override {
        auto isAtHand = [this](const GameEntity& entity) {
            return IsWanted(entity) && entity.View && entity.IsAvailable();
        };
        if (FirstWhere(Context.State, isAtHand)) return AddProgress(1);

        Listen<AreaCellsUnlocked>([this] {
            auto isUncovered = [this](const GameEntity& entity) {
                return IsWanted(entity) && !Context.Map->GetCell(entity.Position()).IsBlockedByOtherObjects();
            };
            if (FirstWhere(Context.State, isUncovered)) AddProgress(1);
        });
    }
};
QUEST_KIND(FindEntityQuest)

class ExploreEntityQuest final : public OneEntityQuest {
public:
    using OneEntityQuest::OneEntityQuest;

    void FindTarget() override {
        EntityPtr found = Context.Chains->GetEntityInChain(Config->ExtraData, ChainGetterMethod::IgnoreSelfActive);
        FocusAndShowMarker(found ? found : FindHeap());
    }

private:
    // Heaps, and the mines that make them, give the parts of their house and of its neighbour.
    EntityPtr FindHeap() const {
        const EntityChain* chain = Context.Chains->GetChainOfEntity(Config->ExtraData);
        if (!chain) return nullptr;
        std::string house = chain->Config->Id;
        for (const CharacterCrossConfig* home : Context.Configs.Get<CharacterCrossConfig>()) {
            if (home->CharacterChainID == house) house = home->HouseChainID;
        }
        auto gives = [&house](const GameEntity& entity) {
            auto* heap = dynamic_cast<const ResourceSourceConfig*>(entity.Config);
            auto* mine = dynamic_cast<const SourceGeneratorConfig*>(entity.Config);
            return (heap && heap->HouseChainID == house) || (mine && mine->HouseChainID == house);
        };
        return RandomUsableFirst(Context.State, gives);
    }

    void Subscribe() override {
        if (Context.Chains->IsEntityExplored(Config->ExtraData)) return AddProgress(1);
        Listen<NewExploredEntityEvent>([this](const std::string& id) { AddProgress(id == Config->ExtraData); });
    }
};
QUEST_KIND(ExploreEntityQuest)

class OpenAreaQuest final : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override {
        const Area* next = NextArea(Context.State, [this](const Area& area) { return IsWanted(area); });
        if (next) Context.Guide->FocusAndShowMarker(*next);
    }

private:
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
