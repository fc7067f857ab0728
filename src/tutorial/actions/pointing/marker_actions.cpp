/*
 * Shows pointing hands at areas, entities, level objects, reward objects and elements of the
 * interface. The kinds for the board look up their target in OnStart and pass it to Mark, which
 * only collects it; the inherited Process creates the hands later and finishes the action. The
 * kinds for the interface create their hand at once, pass it to Claim and finish by themselves.
 * Claim records the source and the key, by which other actions find the hand again to change or
 * remove it.
 */
#include "features/progression/quests/ui/story/quest_panel_view_model.h"
#include "features/progression/quests/ui/story/quest_preview_view_model.h"
#include "framework/utils/colored.h"
#include "map/areas/area.h"
#include "map/i_entity_map.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/level_object_view.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/actions/pointing/marker_action.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game::tutorial {

using namespace engine;

// The settings of a single hand, shared by the kinds that show just one. An empty markerKey means
// that the hand isn't stored under a key.
struct SingleMarkerAction : BoardMarkerAction {
    Vector2 offset;
    float angle = 0;
    std::string markerKey;
    SHARED_FIELDS(offset, angle, markerKey)
};

struct ShowAreaMarkerAction : SingleMarkerAction {
    int index = 0;

    void OnStart() override {
        std::shared_ptr<Area> area = Get<IEntityMap>().GetArea(index);
        // An area without a view is treated like a missing one, since there is no object to attach
        // the hand to.
        if (!area || !area->AreaView) return FinishWithError(Format("Area with index {0} not found", index));
        // Doesn't finish here. The hand doesn't exist yet, and Process ends the action once it has
        // been created.
        Mark(area->AreaView->Owner(), offset, angle, markerKey);
    }
    WAITING_ACTION(ShowAreaMarkerAction, "Markers/Show area marker", index)
};

struct ShowWorldMarkerAction : SingleMarkerAction {
    Vector2Int entityPosition;

    void OnStart() override {
        EntityPtr entity = Get<IEntityMap>().GetEntityOnCell(entityPosition);
        // An entity can be in the cell without having a view. The hand needs the view's object, so
        // this counts as not found too.
        if (!entity || !entity->View)
            return FinishWithError(
                Format("[Tutorial] not found entity at {0}, can't show marker", CellText(entityPosition)));
        Mark(entity->View->Owner(), offset, angle, markerKey);
    }
    WAITING_ACTION(ShowWorldMarkerAction, "Markers/Show world marker", entityPosition)
};

// If there is no such window, the step never ends.
struct ShowUIMarkerAction : SingleMarkerAction {
    std::string _windowType, _windowID, _elementPath, _elementName;
    bool overrideSorting = false;
    // Used only if overrideSorting is set.
    int sortingOrder = 150;

    // Works wholly in OnInit and doesn't call Mark. _flight therefore stays empty, and the
    // inherited Process returns without doing anything.
    void OnInit() override {
        ViewModelBehaviour* window = NeedWindow(_windowType, _windowID);
        if (!window) return;
        Object* element = FindElement(window->Owner(), _elementPath, _elementName);
        if (!element)
            return FinishWithError("Can't find parent for marker. Names: " +
                                   Colored(_elementPath + " " + _elementName, "yellow"));
        Ref<TutorialMarker> marker = Helper().ShowUIMarker(*element, offset, angle);
        if (overrideSorting) marker->OverrideSorting(sortingOrder);
        // Calls Claim and not PointAt, because PointAt would create a second hand, on the board.
        // The source and the key are recorded in the same way as for the others.
        Claim(*marker, markerKey);
        Finish();
    }
    ACTION(ShowUIMarkerAction, "Markers/Show UI marker", _windowType, _windowID, _elementPath, _elementName,
           overrideSorting, sortingOrder)
};

// Points at the first quest in the HUD's list, if there is one.
struct ShowQuestMarkerAction : SingleMarkerAction {
    void OnStart() override {
        auto* first = Get<QuestPanelViewModel>().Owner().GetBelow<QuestPreviewViewModel>();
        // With an empty list no hand is made and markerKey isn't stored, so a later action that
        // needs this key will end with an error.
        if (first) Claim(*Helper().ShowUIMarker(first->Owner(), offset, angle), markerKey);
        Finish();
    }
    ACTION(ShowQuestMarkerAction, "Markers/Show quest marker")
};

// Keys without an object are skipped.
struct KeyedMarkersAction : BoardMarkerAction {
    // Belong together by index: the hand for the first entity key is stored under the first marker
    // key.
    std::vector<std::string> _entityKeys, markerKeys;
    Vector2 offset;
    float angle = 0;
    SHARED_FIELDS(_entityKeys, markerKeys, offset, angle)

    virtual Object* AnchorOf(const std::string& key) const = 0;
    void OnStart() override {
        // Makes the lists equally long. With three entities and one marker key, the second and
        // third keys become empty and their hands aren't stored; marker keys beyond the number of
        // entities are dropped.
        markerKeys.resize(_entityKeys.size());
        for (size_t i = 0; i < _entityKeys.size(); ++i) {
            // The first anchor that is found also decides what the camera's flight is measured by,
            // because Mark creates _flight only once. Skipped keys have no part in that.
            if (Object* anchor = AnchorOf(_entityKeys[i])) Mark(*anchor, offset, angle, markerKeys[i]);
        }
        // Without a single call of Mark, _flight is empty and Process would return each time
        // without finishing. So this case must be ended here.
        if (_hands.empty()) Finish();
    }
};

struct ShowWorldMarkerFromKeyAction : KeyedMarkersAction {
    bool isPersistent = false, fromIndex = false;

    Object* AnchorOf(const std::string& key) const override {
        EntityPtr entity = FindEntity(key, isPersistent, fromIndex);
        // Null for an entity that isn't found and for one without a view. OnStart skips the key in
        // both cases.
        return entity && entity->View ? &entity->View->Owner() : nullptr;
    }
    WAITING_ACTION(ShowWorldMarkerFromKeyAction, "Markers/Show world marker from key", isPersistent, fromIndex)
};

struct ShowLevelObjectWorldMarker : KeyedMarkersAction {
    Object* AnchorOf(const std::string& key) const override {
        LevelObjectView* view = FindLevelObject(key);
        // The hand is attached to the view's MarkerParent and not to the view itself. If that is
        // empty, the object is skipped like a missing one.
        return view ? view->MarkerParent.Get() : nullptr;
    }
    WAITING_ACTION(ShowLevelObjectWorldMarker, "Markers/Show level object marker")
};

// Has its own offset, angle and key under other names, so it is based on BoardMarkerAction
// directly and not on SingleMarkerAction.
struct SpawnRewardObjectMarkersAction : BoardMarkerAction {
    std::string itemId;
    Vector2 markerOffset;
    float markerAngle = 0;
    std::string markerKey;

    void OnStart() override {
        RewardObjectViewBase* view = FindRewardObject(itemId);
        if (!view) return FinishWithError("Can't find reward object with item " + itemId);
        Mark(view->Owner(), markerOffset, markerAngle, markerKey);
    }
    WAITING_ACTION(SpawnRewardObjectMarkersAction, "Markers/Show reward object marker", itemId, markerOffset,
                   markerAngle, markerKey)
};

}  // namespace game::tutorial
