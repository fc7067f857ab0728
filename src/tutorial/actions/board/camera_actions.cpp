// Flights of the camera. They work while the tutorial has locked it, and finish when it has arrived.
#include "engine/scene/scenes.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/view/level_cell_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/level_object_view.h"
#include "tutorial/actions/board/view_flight.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/running/lesson_history.h"

namespace game::tutorial {

using namespace engine;

// A flight step picks its target in OnStart: a point, an entity's place, a cell's view or a level
// object's marker. FlyTo turns that into a ViewFlight and starts it, and Process ends the step
// once the flight has arrived. A step that started no flight counts as arrived, so it can't wait
// forever. StopCameraAction is different: it ends the current focus and finishes at once.
struct CameraFlightAction : ElementKeyTutorialAction {
    std::optional<ViewFlight> _flight;
    Ref<Object> _ownTarget;

    // A zoom of 0 leaves the camera's zoom as it is.
    void FlyTo(Object& target, float zoom) { _flight.emplace(Services(), target, zoom).Fly(); }
    // A flight aims at an object, so a bare point gets a helper object. It is placed before the
    // flight is built, so that the camera doesn't head for the object's initial position. Call
    // this once per run, as cleanup destroys just the object held last.
    void FlyTo(Vector3 point, float zoom) {
        _ownTarget = Scenes::Current().Active().Add("Focus object");
        _ownTarget->SetPosition(point);
        FlyTo(*_ownTarget, zoom);
    }
    std::string NoTarget() const { return Format("Tutorial {0} can't find entity to move camera", Name()); }

    void Process(float) override { FinishIf(HasArrived()); }
    bool HasArrived() { return !_flight || _flight->HasArrived(); }
    // Null if the flight went to an object of the map, which must survive the step.
    void OnCleanup() override {
        if (_ownTarget) _ownTarget->Destroy();
    }
};

struct MoveCameraAction : CameraFlightAction {
    Vector3 position;
    float zoom = 0;

    void OnStart() override { FlyTo(position, zoom); }
    WAITING_ACTION(MoveCameraAction, "Camera/Move camera", position, zoom)
};

struct MoveCameraFromKeyAction : CameraFlightAction {
    std::string targetDataKey;

    // Without the element the step ends quietly, and the camera stays where it is.
    void OnStart() override {
        auto* element = GetElement<CameraPositionTutorialElement>(targetDataKey);
        element ? FlyTo(element->Position, element->Zoom) : Finish();
    }
    WAITING_ACTION(MoveCameraFromKeyAction, "Camera/Move camera from key", targetDataKey)
};

struct EntityFlightAction : CameraFlightAction {
    std::string key;
    float zoom = 0;
    bool isPersistent = false, fromIndex = false;
    SHARED_FIELDS(key, zoom, isPersistent, fromIndex)
};

// Flies to the entity's cell. If the entity itself is still on its way there, the step waits for it, too.
struct MoveCameraToEntityAction : EntityFlightAction {
    // Weak, so that the step doesn't keep an entity alive that leaves the board during the flight.
    std::weak_ptr<GameEntity> _entity;
    // Runs down from the first Process, flight included. If the flight takes 2, the entity has 1
    // left to land; if it takes 4, the step ends on the camera's arrival.
    float _patience = 3;

    Vector3 PlaceOf(const GameEntity& entity) const {
        auto place = Get<IEntityMap>().GetWorldPositionByCellIndex(entity.Position());
        return place.value_or(entity.View->Owner().Position());
    }
    // An entity that is gone or has lost its view counts as landed, since there is nothing left to
    // wait for. Depth is ignored.
    bool HasLanded() const {
        constexpr float kNear = 0.1f;
        EntityPtr entity = _entity.lock();
        return !entity || !entity->View ||
               Vector2::Distance(entity->View->Owner().Position().XY(), PlaceOf(*entity).XY()) < kNear;
    }
    void OnStart() override {
        EntityPtr entity = FindEntity(key, isPersistent, fromIndex);
        if (!entity || !entity->View) return FinishWithError(NoTarget());
        _entity = entity;
        FlyTo(PlaceOf(*entity), zoom);
    }
    void Process(float deltaTime) override {
        _patience -= deltaTime;
        // In this case the step waits neither for the camera nor for the entity.
        if (Get<LessonHistory>().PlaysOn(*ParentInfo)) return Finish();
        FinishIf(HasArrived() && (HasLanded() || _patience < 0));
    }
    WAITING_ACTION(MoveCameraToEntityAction, "Camera/Move camera to entity")
};

struct MoveCameraToEntityCellAction : EntityFlightAction {
    void OnStart() override {
        EntityPtr entity = FindEntity(key, isPersistent, fromIndex);
        if (!entity) return FinishWithError(NoTarget());
        // Flies to the cell's own object, so the entity needs no view and its landing isn't
        // awaited.
        FlyTo(Get<IEntityMap>().GetCell(entity->Position()).CellView->Owner(), zoom);
    }
    WAITING_ACTION(MoveCameraToEntityCellAction, "Camera/Move camera to entity's cell")
};

struct MoveCameraToLevelObjectAction : CameraFlightAction {
    std::string key;
    float zoom = 0;

    void OnStart() override {
        LevelObjectView* view = FindLevelObject(key);
        // The error doesn't finish the step here. With no flight started, the next Process does.
        view && view->MarkerParent ? FlyTo(*view->MarkerParent, zoom) : LogError(NoTarget());
    }
    WAITING_ACTION(MoveCameraToLevelObjectAction, "Camera/Move camera to level object", key, zoom)
};

struct StopCameraAction : TutorialAction {
    void OnStart() override {
        Get<CameraRoot>().FocusController->StopFocus();
        Finish();
    }
    ACTION(StopCameraAction, "Camera/Stop camera")
};

}  // namespace game::tutorial
