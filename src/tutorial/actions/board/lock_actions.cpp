// Limits what the player can tap and drag. An empty list of cells allows all cells, but an empty list of areas allows
// no area.
#include "board/input/limiters.h"
#include "board/moving/move_limiter.h"
#include "controllers/i_area_click_limiter.h"
#include "features/air_ships/i_air_ship_lessons.h"
#include "features/floating/floating_limiter.h"
#include "map/i_map_limiter.h"
#include "tutorial/actions/board/board_hold.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

// In this action an empty list allows nothing: it is replaced by cell (0, 0), or by area 0.
struct LockInputAction : BoardHoldAction {
    // Cells that can be tapped, cells where a drag may start, and cells where it may end.
    std::vector<Vector2Int> clickPositions, initialMovePositions, targetMovePositions;
    std::vector<int> areaIndices;
    bool inputActive = false;  // whether the camera can be moved
    bool allowRewardObjectInteraction = false;
    bool lockFloatings = true;
    bool lockEntities = true;
    bool lockGameUI = false;
    bool lockPaidIsland = true;

    void OnStart() override {
        // The loop goes over pointers, so it fills the fields themselves. Without the filler an
        // empty list would lift the limit: {} becomes {(0, 0)}, while {(2, 3)} stays as it is. A
        // second run finds the lists filled and changes nothing.
        for (auto* cells : {&clickPositions, &initialMovePositions, &targetMovePositions}) {
            if (cells->empty()) cells->emplace_back();
        }
        if (areaIndices.empty()) areaIndices = {0};
        Get<IClickLimiter>().SetAllowedPositions(clickPositions);
        Get<IAreaClickLimiter>().SetAllowedAreas(areaIndices);
        // Level objects have no field here: this step locks them in any case.
        Get<ILevelObjectClickLimiter>().SetLockState(true);
        Get<IMoveLimiter>().SetPossibleMovements(initialMovePositions, targetMovePositions);
        // The camera, reward objects and floatings are set both ways, so a false in lockFloatings
        // frees floatings that an earlier step had locked.
        SetCameraFree(inputActive);
        Get<IRewardObjectLimiter>().AllowInteraction = allowRewardObjectInteraction;
        Get<IFloatingLimiter>().SetLockState(lockFloatings);
        // These three act only when true. False leaves the state from earlier steps as it is and
        // doesn't unlock anything.
        if (lockEntities) ShowBubbles(false);
        if (lockGameUI) SetHudInteractable(false);
        if (lockPaidIsland) Get<IAirShipLessons>().SetInputLock(true);
        Finish();
    }
    ACTION(LockInputAction, "Input/Lock input", clickPositions, areaIndices, initialMovePositions, targetMovePositions,
           inputActive, allowRewardObjectInteraction, lockFloatings, lockEntities, lockGameUI, lockPaidIsland)
};

// Lifts whatever LockInputAction can lock, including parts which that step left alone and another
// one locked. A new lock there needs its release here. The dimming, the mask and the overridden
// spawn positions stay, as they have steps of their own.
struct UnlockInputAction : BoardHoldAction {
    void OnStart() override {
        Get<IClickLimiter>().SetAllowedPositions({});
        // Areas can't be freed with an empty list as the cells are, because that would block them
        // all.
        Get<IAreaClickLimiter>().UnlockAllAreas();
        Get<ILevelObjectClickLimiter>().SetLockState(false);
        Get<IMoveLimiter>().SetPossibleMovements({}, {});
        SetCameraFree(true);
        Get<IRewardObjectLimiter>().AllowInteraction = true;
        Get<IFloatingLimiter>().SetLockState(false);
        ShowBubbles(true);
        SetHudInteractable(true);
        Get<IAirShipLessons>().SetInputLock(false);
        Finish();
    }
    ACTION(UnlockInputAction, "Input/Unlock input")
};

// Changes the camera alone. Limits on taps and drags stay as they are.
struct SetInputStateAction : BoardHoldAction {
    bool _isActive = false;

    void OnStart() override {
        SetCameraFree(_isActive);
        Finish();
    }
    ACTION(SetInputStateAction, "Camera/Set Input State", _isActive)
};

// The list is passed on as it is, without the filler of LockInputAction, so an empty one frees all
// cells.
struct SetClickPositionsAction : TutorialAction {
    std::vector<Vector2Int> positions;

    void OnStart() override {
        Get<IClickLimiter>().SetAllowedPositions(positions);
        Finish();
    }
    ACTION(SetClickPositionsAction, "Map/Set click positions", positions)
};

// An empty list blocks every area. Use ResetClickAreasAction to free them.
struct SetClickAreasAction : TutorialAction {
    std::vector<int> positions;  // area indices

    void OnStart() override {
        Get<IAreaClickLimiter>().SetAllowedAreas(positions);
        Finish();
    }
    ACTION(SetClickAreasAction, "Map/Set click areas", positions)
};

struct ResetClickAreasAction : TutorialAction {
    void OnStart() override {
        Get<IAreaClickLimiter>().UnlockAllAreas();
        Finish();
    }
    ACTION(ResetClickAreasAction, "Map/Reset click areas")
};

// Empty lists aren't filled here, either. With the start {(2, 3)} and no targets, what stands on
// (2, 3) may go to any cell.
struct SetMoveBlockersAction : TutorialAction {
    std::vector<Vector2Int> initialPositions, targetPositions;

    void OnStart() override {
        Get<IMoveLimiter>().SetPossibleMovements(initialPositions, targetPositions);
        Finish();
    }
    ACTION(SetMoveBlockersAction, "Map/Set move blockers", initialPositions, targetPositions)
};

struct SetMoveBlockersFromKeyAction : BoardHoldAction {
    std::vector<std::string> initialPositions, targetPositions;  // keys of saved indices

    void OnStart() override {
        // The keys are looked up in the persistent data, so a search that saves indices has to run
        // first. Cells are taken at this moment, and entities that move later aren't followed. At
        // least one key per list has to lead to an entity, as an empty result means no limit.
        const std::vector<Vector2Int> initial = CellsOf(initialPositions, true);
        Get<IMoveLimiter>().SetPossibleMovements(initial, CellsOf(targetPositions, true));
        Finish();
    }
    ACTION(SetMoveBlockersFromKeyAction, "Map/Set move blockers from key", initialPositions, targetPositions)
};

struct RemoveMoveBlockersAction : TutorialAction {
    void OnStart() override {
        Get<IMoveLimiter>().SetPossibleMovements({}, {});
        Finish();
    }
    ACTION(RemoveMoveBlockersAction, "Map/Remove move blockers")
};

// Works both ways: false frees the floatings again, whichever step locked them.
struct SetFloatingClickStateAction : TutorialAction {
    bool isLocked = false;

    void OnStart() override {
        Get<IFloatingLimiter>().SetLockState(isLocked);
        Finish();
    }
    ACTION(SetFloatingClickStateAction, "Map/Set floating interactable", isLocked)
};

// Sets the same switch as LockInputAction and the map blockers, so the step that runs last
// decides.
struct RewardObjectInteractionStateAction : TutorialAction {
    bool allowInteraction = false;

    void OnStart() override {
        Get<IRewardObjectLimiter>().AllowInteraction = allowInteraction;
        Finish();
    }
    ACTION(RewardObjectInteractionStateAction, "Misc/Set reward object interaction state", allowInteraction)
};

// New items appear on these cells, even if something stands there.
struct OverrideSpawnPositionsAction : TutorialAction {
    std::vector<Vector2Int> positions;

    void OnStart() override {
        // Stays in force after the step, until ClearSpawnPositionsAction runs. UnlockInputAction
        // doesn't lift it.
        Get<IMapLimiter>().OverrideEmptyPositions(positions);
        Finish();
    }
    ACTION(OverrideSpawnPositionsAction, "Map/Override spawn positions", positions)
};

struct OverrideSpawnPositionsFromKeyAction : ElementKeyTutorialAction {
    std::string dataKey;

    void OnStart() override {
        // If the element is missing, an earlier override stays in place.
        if (auto* element = GetElement<SpawnPositionsTutorialElement>(dataKey))
            Get<IMapLimiter>().OverrideEmptyPositions(element->Positions);
        Finish();
    }
    ACTION(OverrideSpawnPositionsFromKeyAction, "Map/Override spawn positions (from element)", dataKey)
};

struct ClearSpawnPositionsAction : TutorialAction {
    void OnStart() override {
        Get<IMapLimiter>().ClearOverridenPositions();
        Finish();
    }
    ACTION(ClearSpawnPositionsAction, "Map/Clear spawn positions")
};

}  // namespace game::tutorial
