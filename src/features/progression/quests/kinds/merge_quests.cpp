#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "board/merging/merge_service.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/board_events.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"

namespace game {

using namespace engine;

namespace {

// Counts merges; with ids, those that make one of them.
class MergeQuest : public Quest {
public:
    using Quest::Quest;

protected:
    QuestLead AtHand() const override {
        EntityPtr group = AnyGroupOf(kSmallestMerge);
        return group ? QuestLead(group) : QuestHelp::Merge;
    }
    virtual bool Counts(const Entities& created) const {
        auto isWanted = [this](const EntityPtr& entity) { return ContainsOrEmpty(_entityIds, entity->Id()); };
        return _entityIds.empty() || std::ranges::any_of(created, isWanted);
    }

    // One of so many equal ones that touch, or else lie apart.
    EntityPtr AnyGroupOf(size_t size) const {
        auto findWith = [&](auto countOf) {
            return RandomUsable(Context.State, [&](const GameEntity& entity) {
                return entity.IsActive && Context.Chains->IsMergable(entity) &&
                       ContainsOrEmpty(_entityIds, entity.Config->MergedID) && countOf(entity) >= size;
            });
        };
        EntityPtr touching = findWith(
            [this](const GameEntity& entity) { return Context.Map->GetAdjacentEntities(entity.Position()).size(); });
        return touching ? touching
                        : findWith([this](const GameEntity& entity) { return CountAwake(Context.State, entity.Id()); });
    }

private:
    void Subscribe() override {
        _entityIds = GetIDs(*Config);
        ListenToMerges([this](const Entities& created) { return Counts(created); });
    }

    QuestIds _entityIds;
};
QUEST_KIND(MergeQuest)

// Its ids only guide the search.
class BigMergeQuest final : public MergeQuest {
public:
    using MergeQuest::MergeQuest;

private:
    QuestLead AtHand() const override {
        EntityPtr group = AnyGroupOf(5);
        return group ? QuestLead(group) : QuestHelp::BigMerge;
    }
    bool Counts(const Entities& created) const override { return created.size() >= 2; }
};
QUEST_KIND(BigMergeQuest)

class UseMergeItemQuest final : public Quest {
public:
    using Quest::Quest;

private:
    bool IsAbout(const GameEntityConfig& item) const override {
        return EntityTypeOf(item) == EntityType::UniversalMerge;
    }
    void Subscribe() override {
        Listen<MergeItemUsedEvent>([this] { AddProgress(1); });
    }
};
QUEST_KIND(UseMergeItemQuest)

}  // namespace

}  // namespace game
