// For lessons that show the player where to drag something.
#include <algorithm>
#include <optional>

#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "board/merging/merge_service.h"
#include "features/buildings/workers/worker_service.h"
#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/ways/piece_to_drag.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "tutorial/actions/board/view_flight.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/lesson_history.h"

namespace game::tutorial {

using namespace engine;

// Finds where a super worker can help, or the group that a wishing star completes. It takes the nearest one, and only
// if both ends of the drag fit on the screen.
struct FindDropTargetAction : ExtendedTutorialAction {
    std::string entityKey, targetKey;

    bool IsOfUse(const GameEntity& dragged, const GameEntity& entity) const {
        if (dragged.Type == EntityType::Builder) return Get<WorkerService>().CanSpeedUpEntity(entity);
        return Get<EntityChainService>().IsMergable(entity) &&
               Get<IEntityMap>().GetAdjacentEntities(entity.Position()).size() + 1 >= kSmallestMerge;
    }
    bool IsTarget(const EntityPtr& dragged, const GameEntity& entity) const {
        const Vector2Int place = entity.Position();
        return entity.IsAvailable() && IsOfUse(*dragged, entity) &&
               DragTo(dragged, place, Get<IEntityMap>()).DropCell == place;
    }
    void OnStart() override {
        if (EntityPtr dragged = FindEntity(entityKey, true, true)) {
            Entities targets = State().Entities;
            std::erase_if(targets, [&](const EntityPtr& entity) { return !IsTarget(dragged, *entity); });
            SaveIndices(targetKey, SortedByDistance(std::move(targets), dragged->Position()));
        }
        Finish();
    }
    ACTION(FindDropTargetAction, "Entities/Find where to drop an entity", entityKey, targetKey)
};

// The hand appears as soon as the player sees both ends of the drag.
struct ShowDragAction : ExtendedTutorialAction {
    std::string entityKey, targetKey;
    std::optional<ViewFlight> _flight;

    QuestLead FindDrag() const {
        const EntityPtr dragged = FindEntity(entityKey, true, true), target = FindEntity(targetKey, true, true);
        return dragged && target ? DragTo(dragged, target->Position(), Get<IEntityMap>()) : QuestLead();
    }
    void OnStart() override {
        Object* place = Get<IQuestGuide>().PlaceOf(FindDrag());
        if (!place) return Finish();
        _flight.emplace(Services(), *place).Fly();
    }
    void Process(float) override {
        if (!IsRunning() || (!Get<LessonHistory>().PlaysOn(*ParentInfo) && !_flight->HasArrived())) return;
        if (const QuestLead drag = FindDrag())
            Helper().SpawnView(drag.Entity()->Id(), drag.Entity()->Position(), *drag.DropCell);
        Finish();
    }
    WAITING_ACTION(ShowDragAction, "Entities/Show a drag", entityKey, targetKey)
};

}  // namespace game::tutorial
