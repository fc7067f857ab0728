#include <algorithm>

#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/production_events.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {

// About the listed sources of some types; without a list, about all of these types.
class SourceQuest : public Quest {
public:
    using Quest::Quest;

protected:
    bool IsAbout(const GameEntityConfig& item) const override {
        if (!_sourceIds.empty()) return ContainsOrEmpty(_sourceIds, item.Id);
        const std::optional<EntityType> type = EntityTypeOf(item);
        return type && IsCorrectEntityType(*type);
    }
    virtual bool IsCorrectEntityType(EntityType type) const = 0;
    virtual void OnCorrectSourceUse(const GameEntity&) { AddProgress(1); }

    template <class Event>
    void ListenToSources() {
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
        AddProgress(!mine.Get<SourceGeneratorComponent>().IsOnTimeout);
    }
};
QUEST_KIND(UseMineQuest)

class DepleteResourceSourceQuest final : public SourceQuest {
public:
    using SourceQuest::SourceQuest;

private:
    // What is used up needs but a tap.
    QuestLead AtHand() const override {
        EntityPtr usedUp = RandomUsable(
            Context.State, [this](const GameEntity& source) { return IsAbout(*source.Config) && IsUsedUp(source); });
        return usedUp ? usedUp : SourceQuest::AtHand();
    }
    void Subscribe() override { ListenToSources<BeforeProductionFinished>(); }
    bool IsCorrectEntityType(EntityType type) const override { return IsResourceSourceType(type); }
    void OnCorrectSourceUse(const GameEntity& source) override {
        const auto& uses = source.Get<IHasLevel>();
        AddProgress(uses.CurrentLevel + 1 == uses.MaxLevel);
    }
};
QUEST_KIND(DepleteResourceSourceQuest)

class LoadTotemQuest final : public Quest {
public:
    using Quest::Quest;

private:
    // The nearest that can be used, else the nearest.
    QuestLead AtHand() const override {
        Entities totems = Context.State.Entities;
        std::erase_if(totems, [](const EntityPtr& entity) { return !IsTotemType(entity->Type); });
        if (totems.empty()) return {};
        return std::ranges::min(totems, {}, [this](const EntityPtr& totem) {
            return std::pair(totem->Availability() != ObjectAvailability::Available,
                             Context.Guide->DistanceFromFocus(*totem));
        });
    }

    void Subscribe() override {
        Listen<SourceUsedEvent>([this](const EntityPtr& source) { AddProgress(IsTotemType(source->Type)); });
    }
};
QUEST_KIND(LoadTotemQuest)

}  // namespace

}  // namespace game
