#include <algorithm>

#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/board_events.h"
#include "save/config/entities/item_configs.h"
#include "save/constants.h"

namespace game {

using namespace engine;

namespace {

// A quest for doing something with the listed items, or with any item when there is no list.
class ItemQuest : public Quest {
public:
    using Quest::Quest;

protected:
    void Subscribe() override { EntityIDs = GetIDs(*Config); }
    bool IsListed(const EntityWithId& item) const { return ContainsOrEmpty(EntityIDs, item.Id); }

    QuestIds EntityIDs;
};

class ActivateEntityQuest final : public ItemQuest {
public:
    using ItemQuest::ItemQuest;

private:
    // Only parts that a worker activates: a building site needs its parts first, and seedlings need no worker.
    bool IsAbout(const GameEntityConfig& item) const override {
        const auto* part = dynamic_cast<const StubConfig*>(&item);
        return part && part->ActivationResource == Constants::kWorkersID && IsListed(item);
    }
    // What is active has been built already, so it is no target.
    QuestLead AtHand() const override { return {}; }

    void Subscribe() override {
        ItemQuest::Subscribe();
        Listen<EntityActivatedEvent>([this](const EntityPtr& entity) { AddProgress(IsListed(*entity->Config)); });
    }
};
QUEST_KIND(ActivateEntityQuest)

class CollectCollectablesQuest final : public ItemQuest {
public:
    using ItemQuest::ItemQuest;

private:
    bool IsAbout(const GameEntityConfig& item) const override {
        return EntityTypeOf(item) == EntityType::Collectable && IsListed(item);
    }

    void Subscribe() override {
        ItemQuest::Subscribe();
        Listen<EntitiesCollectedEvent>([this](const Entities& collected) {
            auto counts = [this](const EntityPtr& entity) { return IsListed(*entity->Config); };
            AddProgress(static_cast<int>(std::ranges::count_if(collected, counts)));
        });
    }
};
QUEST_KIND(CollectCollectablesQuest)

class OpenCollectionQuest final : public ItemQuest {
public:
    using ItemQuest::ItemQuest;

private:
    bool IsAbout(const GameEntityConfig& item) const override {
        return EntityTypeOf(item) == EntityType::Collection && IsListed(item);
    }

    void Subscribe() override {
        ItemQuest::Subscribe();
        Listen<CollectionOpenedEvent>(
            [this](const EntityPtr& collection) { AddProgress(IsListed(*collection->Config)); });
    }
};
QUEST_KIND(OpenCollectionQuest)

}  // namespace

}  // namespace game
