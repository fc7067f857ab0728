// Ships, airships and floating gifts.
#include "features/air_ships/i_air_ship_lessons.h"
#include "features/floating/i_floating_lessons.h"
#include "features/harbor/i_harbor_lessons.h"
#include "framework/events/catalogue/harbor_events.h"
#include "simulation/views/level_object_view.h"
#include "tutorial/actions/features/ship_action.h"
#include "tutorial/actions/pointing/marker_action.h"
#include "tutorial/running/tutorial_service.h"

namespace game::tutorial {

using namespace engine;

// Changes the ship's saved record directly; UpdateShipViewAction then shows it.
struct ChangeHarborCargoElementAction : ShipAction {
    int cargoIndex = 0;
    std::string cargoId;
    int cargoCount = 0;

    void OnStart() override {
        std::shared_ptr<HarborShipData> ship = NeedShip();
        if (!ship) return;
        // With 3 cargos the valid indices are 0 to 2.
        if (cargoIndex < 0 || cargoIndex >= std::ssize(ship->Cargo))
            return FinishWithError(Format("Can't find cargo (ship {0}) with index {1}. Max: {2}", shipIndex, cargoIndex,
                                          ship->Cargo.size()));
        // Count isn't touched: what is already loaded is kept, and CheckCargoLoadedAction compares
        // it with the new capacity.
        ship->Cargo[cargoIndex].ProductID = cargoId;
        ship->Cargo[cargoIndex].Capacity = cargoCount;
        Finish();
    }
    ACTION(ChangeHarborCargoElementAction, "Harbor/Change cargo", cargoIndex, cargoId, cargoCount)
};

struct UpdateShipViewAction : ShipAction {
    void OnStart() override {
        auto& harbor = Get<IHarborLessons>();
        // The index is checked against the number of views, not of saved ships. An index within
        // that range doesn't yet mean that the update works: if UpdateShipView returns false, the
        // step ends as for an empty place.
        if (NeedShipAmong(harbor.ShipViewCount())) harbor.UpdateShipView(shipIndex) ? Finish() : FinishWithEmptyPlace();
    }
    ACTION(UpdateShipViewAction, "Harbor/Update ship view")
};

struct WaitForShipStateAction : ShipAction {
    ShipState expectedState{};

    void OnStart() override {
        std::shared_ptr<HarborShipData> ship = NeedShip();
        if (!ship) return;
        // The event reports only changes, so a ship that is in the state already must be noticed
        // here, or the step would wait for a later change to it.
        if (ship->State == expectedState) return Finish();
        On<ShipStateChangedEvent>([this, ship](HarborShipData& changed) {
            // The event comes for other ships too, and the address tells whether it is this one.
            // The captured pointer keeps the record alive, so that address can't pass to another
            // record meanwhile.
            FinishIf(&changed == ship.get() && changed.State == expectedState);
        });
    }
    WAITING_ACTION(WaitForShipStateAction, "Harbor/Wait for a ship's state", expectedState)
};

struct WaitForShipTimerAction : ShipAction {
    std::shared_ptr<HarborShipData> _ship;

    void OnStart() override { _ship = NeedShip(); }
    // _ship is null if NeedShip found none; the test then stays false instead of reading through
    // it.
    void Process(float) override { FinishIf(_ship && _ship->IsFinished); }
    WAITING_ACTION(WaitForShipTimerAction, "Harbor/Wait for a ship's voyage")
};

// If there is no airship, the step never ends.
struct FindAirShipFromKeyAction : TutorialAction {
    std::string airShipKey;

    void OnStart() override {
        LevelObjectView* airShip = Get<IAirShipLessons>().FirstAirShip();
        if (!airShip) return LogError(Format("Tutorial {0} can't find airship", Name()));
        AddData(airShipKey, airShip, false);
        Finish();
    }
    WAITING_ACTION(FindAirShipFromKeyAction, "Level Objects/Find airship from key action", airShipKey)
};

struct FindPurchasedPaidIslandAction : TutorialAction {
    std::string key;

    void OnStart() override {
        LevelObjectView* island = Get<IAirShipLessons>().FirstPurchasedIsland();
        // A miss doesn't stop the step, unlike in FindAirShipFromKeyAction: null is passed on
        // under the key, and the lesson continues.
        if (!island) LogError(Format("Tutorial {0} can't find paid island", Name()));
        AddData(key, island, false);
        Finish();
    }
    ACTION(FindPurchasedPaidIslandAction, "Level Objects/Find purchased paid island action", key)
};

// Whether a gift can be seen, and will stay in sight for a while.
struct CheckGiftInSightAction : TutorialAction {
    void OnStart() override { FinishOrFail(Get<IFloatingLessons>().IsGiftInSight()); }
    DECIDING_ACTION(CheckGiftInSightAction, "Floating/Check that a gift can be seen")
};

// Marks all floating gifts, also those that come later, until one is collected. The hands are hidden while another
// lesson speaks.
struct SpawnFloatingMarkersAction : MarkerAction {
    Vector2 markerOffset;
    float markerAngle = 0;
    bool _isShown = false;

    void MarkGift(FloatingView& view) const {
        if (Object* gift = Get<IFloatingLessons>().GiftObjectOf(view))
            // a gift floats for minutes, and other lessons can't wait that long
            PointAt(*gift, markerOffset, markerAngle).KeepsAlone = false;
    }
    void OnStart() override {
        On<FloatingCreatedEvent>([this](FloatingView& view) {
            // While the markers are hidden, a new gift needs none yet: Process marks all views
            // when it switches to shown.
            if (_isShown) MarkGift(view);
        });
        FinishOn<FloatingCollectedEvent>();
    }
    void Process(float) override {
        const TutorialInfo* speaking = Get<TutorialService>().MainTutorial();
        // The action's own tutorial doesn't count as another speaker. _isShown starts as false, so
        // the first pass in which nobody else speaks marks the gifts that already exist.
        const bool isShown = !speaking || speaking == ParentInfo;
        // Acts only when the value flips, as marking on each pass would pile up markers. IsRunning
        // comes first, so a finished step doesn't touch _isShown.
        if (!IsRunning() || std::exchange(_isShown, isShown) == isShown) return;
        if (isShown) {
            for (FloatingView* view : Get<IFloatingLessons>().Views()) MarkGift(*view);
        } else {
            // Limited to markers with this action's ID, so that those of other lessons stay.
            Helper().DestroyMarkers(Helper().SpawnedWorldMarkers,
                                    [this](const TutorialMarker& marker) { return marker.Source == ID(); });
        }
    }
    WAITING_ACTION(SpawnFloatingMarkersAction, "Floating/Show markers", markerOffset, markerAngle)
};

// Checks the airship over the area of a level object, which an earlier search has saved under the key.
struct CheckAirShipIsOnCooldown : ExtendedTutorialAction {
    std::string key;

    void Process(float) override {
        const LevelObjectView* object = FindLevelObject(key);
        if (!object) return LogError(Format("Tutorial {0} can't find entity", Name()));
        const std::optional<ShipState> state = Get<IAirShipLessons>().StateOfAirShip(object->Id());
        if (!state) return LogError(Format("Tutorial {0} can't find airship", Name()));
        // Only InProgress passes. While the level object or its airship can't be found, the
        // returns above leave the step undecided, and it neither finishes nor fails.
        FinishOrFail(*state == ShipState::InProgress);
    }
    DECIDING_ACTION(CheckAirShipIsOnCooldown, "Level Objects/Check airship is on cooldown", key)
};

}  // namespace game::tutorial
