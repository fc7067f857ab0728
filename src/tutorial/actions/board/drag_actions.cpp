// Lessons in a drag: from a thing to where it is of use.
#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "board/merging/merge_service.h"
#include "features/buildings/workers/worker_service.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/helper/tutorial_helper.h"

namespace game::tutorial {

using namespace engine;

// The nearest work for a super worker, the nearest group that a wishing star completes.
struct FindDropTargetAction : ExtendedTutorialAction {
    std::string entityKey, targetKey;

    bool IsTarget(const GameEntity& dragged, const GameEntity& entity) const {
        if (!entity.IsAvailable()) return false;
        if (dragged.Type == EntityType::Builder) return Get<WorkerService>().CanSpeedUpEntity(entity);
        return Get<EntityChainService>().IsMergable(entity) &&
               Get<IEntityMap>().GetAdjacentEntities(entity.Position()).size() + 1 >= kSmallestMerge;
    }
    void OnStart() override {
        if (EntityPtr dragged = FindEntity(entityKey, true, true)) {
            Entities targets = State().Entities;
            std::erase_if(targets, [&](const EntityPtr& entity) { return !IsTarget(*dragged, *entity); });
            SaveIndices(targetKey, SortedByDistance(std::move(targets), dragged->Position()));
        }
        Finish();
    }
    ACTION(FindDropTargetAction, "Entities/Find where to drop an entity", entityKey, targetKey)
};

struct ShowDragAction : ExtendedTutorialAction {
    std::string entityKey, targetKey;

    void OnStart() override {
        EntityPtr dragged = FindEntity(entityKey, true, true), target = FindEntity(targetKey, true, true);
        if (dragged && target) Helper().SpawnView(dragged->Id(), dragged->Position(), target->Position());
        Finish();
    }
    ACTION(ShowDragAction, "Entities/Show a drag", entityKey, targetKey)
};

}  // namespace game::tutorial
