#include <algorithm>

#include "board/merging/merge_service.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/ways/way_finder.h"
#include "framework/events/catalogue/board_events.h"
#include "save/config/entities/game_entity_config.h"

namespace game {

using namespace engine;

namespace {

// Counts merges. With ids, only those that create one of these items.
class MergeQuest : public Quest {
public:
    using Quest::Quest;

protected:
    QuestLead AtHand() const override { return ToMergeOf(kSmallestMerge, QuestHelp::Merge); }
    bool IsAbout(const GameEntityConfig& item) const override { return ContainsOrEmpty(_entityIds, item.Id); }
    // Leads to items that can be merged, or else to something that gives such items, or else to the help.
    QuestLead ToMergeOf(size_t size, QuestHelp help) const {
        auto isAbout = [this](const GameEntityConfig& item) { return IsAbout(item); };
        if (QuestLead group = Context.Ways->ToMerge(size, isAbout)) return group;
        QuestLead pieces = _entityIds.empty() ? Context.Ways->ToSupplies() : Context.Ways->To(isAbout);
        return pieces ? pieces : help;
    }
    virtual bool Counts(const Entities& created) const {
        auto isWanted = [this](const EntityPtr& entity) { return ContainsOrEmpty(_entityIds, entity->Id()); };
        return _entityIds.empty() || std::ranges::any_of(created, isWanted);
    }

private:
    void Subscribe() override {
        _entityIds = GetIDs(*Config);
        ListenToMerges([this](const Entities& created) { return Counts(created); });
    }

    QuestIds _entityIds;
};
QUEST_KIND(MergeQuest)

// All big merges count, whatever the ids say: these only choose where to lead the player.
class BigMergeQuest final : public MergeQuest {
public:
    using MergeQuest::MergeQuest;

private:
    QuestLead AtHand() const override { return ToMergeOf(5, QuestHelp::BigMerge); }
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
