// Dims the map except for what the lesson is about, and shows the ghost that a hand drags.
#include <algorithm>

#include "board/input/limiters.h"
#include "controllers/i_area_click_limiter.h"
#include "features/floating/floating_limiter.h"
#include "map/i_entity_map.h"
#include "map/view/map_visual_controller.h"
#include "simulation/game_state.h"
#include "simulation/views/level_object_view.h"
#include "simulation/views/visual_of.h"
#include "tutorial/actions/board/board_hold.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/helper/tutorial_mask.h"
#include "ui/entity/hosts/entity_view_ui.h"

namespace game::tutorial {

using namespace engine;

// The blocking steps change state that several services share: the look of the cells, the mask,
// the limiters of taps and floatings, and the bubbles. Highlight then brings chosen entities to
// the front through the helper. Since nothing of this belongs to a step, it stays until
// HideMapBlockersAction resets it and sends the highlighted views back. Other steps switch bubbles
// or show and destroy the helper's fake view. Every step finishes within OnStart.
struct MapBlockersAction : BoardHoldAction {
    // The same cells stay undimmed, tappable and with their bubbles untouched. Pass at least one
    // cell, because the click limiter takes an empty list as no limit.
    void BlockAllBut(CellList cells) const {
        Get<MapVisualController>().BlockCellsExcept(cells);
        Get<TutorialMask>().SetState(true);
        Get<IClickLimiter>().SetAllowedPositions(cells);
        Get<IFloatingLimiter>().SetLockState(true);
        Get<IAreaClickLimiter>().SetAllowedAreas({0});
        ShowBubbles(false, cells);
    }
    // Null if no entity is shown on the cell.
    EntityViewVisual* Highlight(Vector2Int cell) const {
        // A listed cell may be empty, or its entity may have no visual. Both give null, which
        // callers have to check before they use the result.
        EntityPtr entity = Get<IEntityMap>().GetEntityOnCell(cell);
        EntityViewVisual* visual = entity ? VisualOf(*entity) : nullptr;
        if (visual) Helper().BringToFront(*visual);
        return visual;
    }
};

struct ShowMapBlockersAction : MapBlockersAction {
    std::vector<Vector2Int> positions;

    void OnStart() override {
        BlockAllBut(positions);
        for (Vector2Int cell : positions) Highlight(cell);
        Finish();
    }
    ACTION(ShowMapBlockersAction, "Map/Show map blockers", positions)
};

// Differs from the step with fixed cells in that it also blocks reward objects and switches on the
// UI of the highlighted entities.
struct ShowMapBlockersFromKeyAction : MapBlockersAction {
    std::vector<std::string> entityKey;
    bool persistent = false;

    void OnStart() override {
        // The cells are worked out once, so the blockers don't follow an entity that moves later.
        // One that covers several cells is listed with each of them and can be highlighted more
        // than once.
        const std::vector<Vector2Int> cells = CellsOf(entityKey, persistent);
        BlockAllBut(cells);
        Get<IRewardObjectLimiter>().AllowInteraction = false;
        for (Vector2Int cell : cells) {
            EntityViewVisual* visual = Highlight(cell);
            // BlockAllBut merely spares these cells from hiding. A UI that was off before has to
            // be switched on here.
            if (visual && visual->ViewUI()) visual->ViewUI()->SetActive(true);
        }
        Finish();
    }
    ACTION(ShowMapBlockersFromKeyAction, "Map/Show map blockers from key", entityKey, persistent)
};

// Sets the mask and locks floatings, but leaves the limits on cells and areas and the bubbles as
// they are. Keys without a level object are skipped.
struct ShowMapBlockersForLevelObjectAction : ExtendedTutorialAction {
    std::vector<std::string> keys;

    void OnStart() override {
        for (const std::string& key : keys) {
            if (LevelObjectView* view = FindLevelObject(key)) Helper().BringToFront(*view);
        }
        Get<TutorialMask>().SetState(true);
        Get<IFloatingLimiter>().SetLockState(true);
        Finish();
    }
    ACTION(ShowMapBlockersForLevelObjectAction, "Map/Show map blockers for level objects", keys)
};

// Sets no limits at all. The views stay in front until HideMapBlockersAction sends them back.
struct HighlightViewsAction : MapBlockersAction {
    std::vector<Vector2Int> positions;

    void OnStart() override {
        for (Vector2Int cell : positions) Highlight(cell);
        Finish();
    }
    ACTION(HighlightViewsAction, "Entities/Highlight views", positions)
};

// Drags, level objects and the camera may still be locked: UnlockInputAction frees them.
struct HideMapBlockersAction : BoardHoldAction {
    // True for an entity's visual whose view is no longer among the spawned ones. Null references
    // and other components, such as level objects, fail the cast and give false, so they stay in
    // the list.
    bool IsLeaving(const Ref<Component>& view) const {
        auto* visual = dynamic_cast<EntityViewVisual*>(view.Get());
        return visual && std::ranges::count(State().SpawnedViews, &visual->View(), &Ref<GameEntityView>::Get) == 0;
    }
    void OnStart() override {
        Get<MapVisualController>().UnlockCells();
        Get<TutorialMask>().SetState(false);
        // An empty list lifts the limit on cells. Areas need their own call below, as an empty
        // list would block them all.
        Get<IClickLimiter>().SetAllowedPositions({});
        Get<IFloatingLimiter>().SetLockState(false);
        Get<IAreaClickLimiter>().UnlockAllAreas();
        Get<IRewardObjectLimiter>().AllowInteraction = true;
        ShowBubbles(true);
        // Has to come before the views are sent back, so that those of entities that have left the
        // board are not touched.
        std::erase_if(Helper().HighlightedViews, [this](const Ref<Component>& view) { return IsLeaving(view); });
        Helper().SendHighlightedViewsBack();
        Finish();
    }
    ACTION(HideMapBlockersAction, "Map/Disable map blockers")
};

// The ignored cells keep the state they have; their bubbles are not hidden by this.
struct ShowEntityUIAction : BoardHoldAction {
    std::vector<Vector2Int> ignoredPositions;

    void OnStart() override {
        ShowBubbles(true, ignoredPositions);
        Finish();
    }
    ACTION(ShowEntityUIAction, "Entities/Show entities ui", ignoredPositions)
};

struct HideEntityUIAction : BoardHoldAction {
    std::vector<Vector2Int> ignoredPositions;

    void OnStart() override {
        ShowBubbles(false, ignoredPositions);
        Finish();
    }
    ACTION(HideEntityUIAction, "Entities/Hide entities ui", ignoredPositions)
};

// The ghost outlasts the step. HideEntityViewAction takes it away.
struct ShowEntityViewAction : TutorialAction {
    std::string _entityID;
    Vector2Int _initialPosition, _targetPosition;

    void OnStart() override {
        Helper().SpawnView(_entityID, _initialPosition, _targetPosition);
        Finish();
    }
    ACTION(ShowEntityViewAction, "Entities/Show fake entity", _entityID, _initialPosition, _targetPosition)
};

struct ShowEntityFromKeyViewAction : ElementKeyTutorialAction {
    std::string key;

    void OnStart() override {
        // Without the element no ghost appears, and the lesson goes on.
        if (auto* element = GetElement<EntityFakeViewTutorialElement>(key))
            Helper().SpawnView(element->EntityID, element->InitialPosition, element->TargetPosition);
        Finish();
    }
    ACTION(ShowEntityFromKeyViewAction, "Entities/Show fake entity from key", key)
};

struct HideEntityViewAction : TutorialAction {
    void OnStart() override {
        // Destroys the whole object that carries the view. If no ghost is shown, the step does
        // nothing.
        if (Helper().FakeView) Helper().FakeView->Owner().Destroy();
        Finish();
    }
    ACTION(HideEntityViewAction, "Entities/Hide fake entity")
};

}  // namespace game::tutorial
