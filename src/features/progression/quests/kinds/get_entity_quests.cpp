/*
 * Counts wanted items once they are active, whether they come from a merge, are created or are
 * activated later. ObtainQuest does the listening, and its subclasses decide through IsWanted
 * which ids count. An item that is created inactive is passed over at first and counted when its
 * activation is reported.
 */
#include <algorithm>

#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/board_events.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/world/quest_configs.h"

namespace game {

using namespace engine;

namespace {

// Counts the wanted items when they are created or activated.
class ObtainQuest : public Quest {
public:
    using Quest::Quest;

protected:
    virtual bool IsWanted(const std::string& id) const = 0;

    void Subscribe() override {
        // Gives a number and not a yes or no, since one event can bring several items: of 3
        // created, 2 that are active and wanted add 2.
        auto countActive = [this](const Entities& created) {
            auto counts = [this](const EntityPtr& entity) { return entity->IsActive && IsWanted(entity->Id()); };
            return static_cast<int>(std::ranges::count_if(created, counts));
        };
        ListenToMerges(countActive);
        Listen<EntityActivatedEvent>([this](const EntityPtr& entity) { AddProgress(IsWanted(entity->Id())); });
        Listen<EntitiesCreatedEvent>(
            [this, countActive](const Entities& created) { AddProgress(countActive(created)); });
    }

    bool IsAbout(const GameEntityConfig& item) const override { return IsWanted(item.Id); }
    // An item that is active already doesn't count any more, so it is no target.
    QuestLead AtHand() const override { return {}; }
};

class GetEntityQuest final : public ObtainQuest, public IHasChainQuest {
public:
    using ObtainQuest::ObtainQuest;

    const std::string& EntityID() const override { return Config->ExtraData; }

private:
    bool IsWanted(const std::string& id) const override { return id == EntityID(); }
};
QUEST_KIND(GetEntityQuest)

class GetAnyEntityQuest final : public ObtainQuest {
public:
    using ObtainQuest::ObtainQuest;

private:
    void Subscribe() override {
        // The ids must be there before the base class listens. With an empty list IsWanted accepts
        // nothing.
        _entityIds = GetIDs(*Config);
        ObtainQuest::Subscribe();
    }

    bool IsWanted(const std::string& id) const override { return std::ranges::count(_entityIds, id) > 0; }

    QuestIds _entityIds;
};
QUEST_KIND(GetAnyEntityQuest)

}  // namespace

}  // namespace game
