#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/board_events.h"

namespace game {

using namespace engine;

namespace {

// Something is done to the listed items; without a list, to any.
class ItemQuest : public Quest {
public:
    using Quest::Quest;

protected:
    void Subscribe() override { EntityIDs = GetIDs(*Config); }
    bool IsListed(const GameEntity& entity) const { return ContainsOrEmpty(EntityIDs, entity.Id()); }

    QuestIds EntityIDs;
};

class ActivateEntityQuest final : public ItemQuest {
public:
    using ItemQuest::ItemQuest;

    void FindTarget() override {
        FocusAndShowMarker(RandomUsable(
            Context.State, [this](const GameEntity& entity) { return !entity.IsActive && IsListed(entity); }));
    }

private:
    void Subscribe() override {
        ItemQuest::Subscribe();
        Listen<EntityActivatedEvent>([this](const EntityPtr& entity) { AddProgress(IsListed(*entity)); });
    }
};
QUEST_KIND(ActivateEntityQuest)

class CollectCollectablesQuest final : public ItemQuest {
public:
    using ItemQuest::ItemQuest;

    void FindTarget() override {
        for (const std::string& id : EntityIDs) {
            if (EntityPtr found = Context.Chains->GetEntityInChain(id, ChainGetterMethod::All))
                return FocusAndShowMarker(found);
        }
        FocusAndShowMarker(nullptr);
    }

private:
    void Subscribe() override {
        ItemQuest::Subscribe();
        Listen<EntitiesCollectedEvent>([this](const Entities& collected) {
            auto counts = [this](const EntityPtr& entity) { return IsListed(*entity); };
            AddProgress(static_cast<int>(std::ranges::count_if(collected, counts)));
        });
    }
};
QUEST_KIND(CollectCollectablesQuest)

class OpenCollectionQuest final : public ItemQuest {
public:
    using ItemQuest::ItemQuest;

    void FindTarget() override {
        FocusAndShowMarker(FirstWhere(Context.State, [this](const GameEntity& entity) {
            return entity.Type == EntityType::Collection && entity.IsAvailable() && IsListed(entity);
        }));
    }

private:
    void Subscribe() override {
        ItemQuest::Subscribe();
        Listen<CollectionOpenedEvent>([this](const EntityPtr& collection) { AddProgress(IsListed(*collection)); });
    }
};
QUEST_KIND(OpenCollectionQuest)

}  // namespace

}  // namespace game
