/*
 * Counts uses of sources and totems on the board, and leads the player to suitable ones. The
 * source quests share a base that keeps the listed ids, filters events by type and id, and hands a
 * match to OnCorrectSourceUse. Derived classes choose the event, the accepted types and, where a
 * use needs a further condition, what it adds. The totem quest stands apart, since it has no list.
 */
#include <algorithm>

#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/ways/way_finder.h"
#include "framework/events/catalogue/production_events.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/entity_extensions.h"

namespace game {

using namespace engine;

namespace {

// A quest for using the listed sources, or, without a list, all sources of certain types.
class SourceQuest : public Quest {
public:
    using Quest::Quest;

protected:
    bool IsAbout(const GameEntityConfig& item) const override {
        // With a list the id alone decides; the type is asked only when there is none. An item
        // without a type is then no target.
        if (!_sourceIds.empty()) return ContainsOrEmpty(_sourceIds, item.Id);
        const std::optional<EntityType> type = EntityTypeOf(item);
        return type && IsCorrectEntityType(*type);
    }
    virtual bool IsCorrectEntityType(EntityType type) const = 0;
    virtual void OnCorrectSourceUse(const GameEntity&) { AddProgress(1); }

    template <class Event>
    void ListenToSources() {
        // The list is read before listening starts. Until then it is empty, and IsAbout would go
        // by type alone.
        _sourceIds = GetIDs(*Config);
        Listen<Event>([this](const EntityPtr& source) {
            if (IsCorrectEntityType(source->Type) && ContainsOrEmpty(_sourceIds, source->Id()))
                OnCorrectSourceUse(*source);
        });
    }

private:
    QuestIds _sourceIds;
};

class UseSourceQuest : public SourceQuest {
public:
    using SourceQuest::SourceQuest;

private:
    void Subscribe() override { ListenToSources<SourceUsedEvent>(); }
};

class UseResourceSourceQuest final : public UseSourceQuest {
public:
    using UseSourceQuest::UseSourceQuest;

private:
    bool IsCorrectEntityType(EntityType type) const override { return IsResourceSourceType(type); }
};
QUEST_KIND(UseResourceSourceQuest)

class UseProductSourceQuest final : public UseSourceQuest {
public:
    using UseSourceQuest::UseSourceQuest;

private:
    bool IsCorrectEntityType(EntityType type) const override { return type == EntityType::ProductResourceSource; }
};
QUEST_KIND(UseProductSourceQuest)

class UseMineQuest final : public UseSourceQuest {
public:
    using UseSourceQuest::UseSourceQuest;

private:
    bool IsCorrectEntityType(EntityType type) const override { return IsMineType(type); }
    void OnCorrectSourceUse(const GameEntity& mine) override {
        // The flag becomes a number: a mine that is on timeout when the event comes adds 0,
        // another adds 1.
        AddProgress(!mine.Get<SourceGeneratorComponent>().IsOnTimeout);
    }
};
QUEST_KIND(UseMineQuest)

class DepleteResourceSourceQuest final : public SourceQuest {
public:
    using SourceQuest::SourceQuest;

private:
    // Leads to the source with the fewest uses left.
    QuestLead AtHand() const override {
        return Context.Ways->ToUse(
            [this](const GameEntity& source) { return source.IsActive && IsAbout(*source.Config); },
            [](const GameEntity& source) {
                const auto& uses = source.Get<IHasLevel>();
                // With MaxLevel 5 and CurrentLevel 2, two uses remain before the last one: 5 - 2 -
                // 1 = 2. The limit at 0 keeps a source past that point from getting a negative
                // rank.
                return std::max(0, uses.MaxLevel - uses.CurrentLevel - 1);
            });
    }
    void Subscribe() override { ListenToSources<BeforeProductionFinished>(); }
    bool IsCorrectEntityType(EntityType type) const override { return IsResourceSourceType(type); }
    void OnCorrectSourceUse(const GameEntity& source) override {
        const auto& uses = source.Get<IHasLevel>();
        // Only the last run counts. With MaxLevel 5 that is the event at CurrentLevel 4, since 4 +
        // 1 == 5; at level 3 it adds 0.
        AddProgress(uses.CurrentLevel + 1 == uses.MaxLevel);
    }
};
QUEST_KIND(DepleteResourceSourceQuest)

class LoadTotemQuest final : public Quest {
public:
    using Quest::Quest;

private:
    QuestLead AtHand() const override {
        // There is no check of IsActive here, unlike for resource sources, so an inactive totem is
        // accepted as a target too.
        return Context.Ways->ToUse([](const GameEntity& thing) { return IsTotemType(thing.Type); });
    }

    void Subscribe() override {
        Listen<SourceUsedEvent>([this](const EntityPtr& source) { AddProgress(IsTotemType(source->Type)); });
    }
};
QUEST_KIND(LoadTotemQuest)

}  // namespace

}  // namespace game
