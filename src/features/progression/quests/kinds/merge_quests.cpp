#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "controllers/ui_routes.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/routes/i_app_router.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"

namespace game {

using namespace engine;

namespace {

// Counts merges; with ids, those that make one of them.
class MergeQuest : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override {
        if (!FocusGroupOf(3)) Context.Router->Run(ui_routes::kOpenDefaultMergeWindow()).Forget();
    }

protected:
    virtual bool Counts(const Entities& created) const {
        auto isWanted = [this](const EntityPtr& entity) { return ContainsOrEmpty(_entityIds, entity->Id()); };
        return _entityIds.empty() || std::ranges::any_of(created, isWanted);
    }

    bool FocusGroupOf(size_t size) const {
        EntityPtr member = RandomUsable(Context.State, [&](const GameEntity& entity) {
            return Context.Chains->IsMergable(entity) && ContainsOrEmpty(_entityIds, entity.Config->MergedID) &&
                   Context.Map->GetAdjacentEntities(entity.Position()).size() >= size;
        });
        if (member) FocusAndShowMarker(member);
        return member != nullptr;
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

    void FindTarget() override {
        if (!FocusGroupOf(5)) Context.Router->Run(ui_routes::kOpenBigMergeWindow()).Forget();
    }

private:
    bool Counts(const Entities& created) const override { return created.size() >= 2; }
};
QUEST_KIND(BigMergeQuest)

class UseMergeItemQuest final : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override {
        FocusAndShowMarker(RandomUsable(
            Context.State, [](const GameEntity& entity) { return entity.Type == EntityType::UniversalMerge; }));
    }

private:
    void Subscribe() override {
        Listen<MergeItemUsedEvent>([this] { AddProgress(1); });
    }
};
QUEST_KIND(UseMergeItemQuest)

}  // namespace

}  // namespace game
