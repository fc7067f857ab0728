/*
 * Completes quests about activating a house, finding or exploring an entity, and opening areas.
 * FindEntityQuest and ExploreEntityQuest first check in Subscribe whether the thing has happened
 * already, and if so add their progress without listening at all. The other two count only what
 * happens after they subscribe. Where a handler passes a test to AddProgress, true adds 1 and
 * false adds nothing.
 */
#include "board/chains/entity_chain_service.h"
#include "engine/strings/text_key.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/ways/way_finder.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/map_events.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/building_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/quest_configs.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {

// A quest that is done once something has happened to the one entity that ExtraData names.
class OneEntityQuest : public Quest {
public:
    using Quest::Quest;

protected:
    void SetTarget() override { Target = 1; }
    bool IsAbout(const GameEntityConfig& item) const override { return item.Id == Config->ExtraData; }
};

// A house that was activated before Subscribe isn't looked for here, so progress comes from a
// later activation.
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

        // The handler takes nothing from the event and searches the whole state again after each
        // unlock.
        Listen<AreaCellsUnlocked>([this] {
            auto isUncovered = [this](const GameEntity& entity) {
                // Asks less than the check above: nothing may block the entity's cell, but
                // IsAvailable isn't required.
                return IsAbout(*entity.Config) && !Context.Map->GetCell(entity.Position()).IsBlockedByOtherObjects();
            };
            if (FirstWhere(Context.State, isUncovered)) AddProgress(1);
        });
    }
};
QUEST_KIND(FindEntityQuest)

// The text that tells the player his next step for this house. Empty when the lead doesn't belong to the house.
std::string StepTowards(const HouseConfig& house, const QuestLead& lead) {
    if (lead.Gift()) return "quest_house_gift"_text;
    // An endless wait is no step he can take, so it is treated like a lead without an entity, and
    // TextFor falls back to the description.
    if (!lead.Entity() || lead.Wait >= QuestLead::kEndless) return {};
    const GameEntity& thing = *lead.Entity();
    if (thing.Id() == house.Id) return lead.Wait > 0 ? "quest_house_built"_text : "quest_house_start"_text;
    // Tested before the part and the stub, so an inactive part with a wait of 30 gives the text
    // for waiting and not the one for a part. The house itself was dealt with above, active or
    // not.
    if (!thing.IsActive) return lead.Wait > 0 ? "quest_house_wait"_text : "quest_house_fox"_text;
    if (thing.Id() == house.PartID) return "quest_house_part"_text;
    return thing.Type == EntityType::Stub ? "quest_house_merge"_text : "quest_house_find"_text;
}

class ExploreEntityQuest final : public OneEntityQuest {
public:
    using OneEntityQuest::OneEntityQuest;

    // The texts for steps apply only if ExtraData is the id of a house. For another entity, or
    // when StepTowards finds no step, the quest keeps its own description.
    std::string TextFor(const QuestLead& lead) const override {
        const auto* house = Context.Configs.Get<HouseConfig>(Config->ExtraData);
        const std::string step = house ? StepTowards(*house, lead) : "";
        return step.empty() ? Config->Description : step;
    }

private:
    // An active house is explored already, so none on the board can help.
    QuestLead AtHand() const override { return {}; }

    void Subscribe() override {
        // Exploration is remembered by the chains, so a find from before the quest counts at once.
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
        // The lead and the event use the same test, so he is sent to an area that would count.
        return Context.Ways->ToOpen([this](const Area& area) { return IsWanted(area); });
    }

    void Subscribe() override {
        // Must be filled before IsWanted is called, which reads an empty list as a quest without
        // ids.
        _areaIds = GetIDs(*Config);
        Listen<AreaUnlockedEvent>([this](const std::shared_ptr<Area>& area) { AddProgress(IsWanted(*area)); });
    }

    bool IsWanted(const Area& area) const {
        // Without ids, only areas that are unlocked with resources count; those with another
        // unlock type are ignored.
        if (_areaIds.empty()) return area.Config->AreaUnlockType == AreaUnlockType::Resources;
        return ContainsOrEmpty(_areaIds, area.Config->Id);
    }

    QuestIds _areaIds;
};
QUEST_KIND(OpenAreaQuest)

}  // namespace

}  // namespace game
