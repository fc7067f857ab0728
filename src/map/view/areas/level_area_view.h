#pragma once

#include <memory>

#include "engine/events/event.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

class Area;
class AreaBubbleFactory;
class IEventRouter;
class LevelAreaUnrevealedBubbleViewModel;
class LevelView;

// Stands in the middle of an area, updates the fog on its cells, and shows how it can be unlocked. There is a derived
// class for each unlock type.
class LevelAreaView : public engine::Component {
public:
    enum class State { None = 0, Unrevealed = 1, Locked = 2, Ready = 3 };

    // Raised when the cells have been updated.
    engine::Event<> CellsUpdated;

    void Construct(IEventRouter& events, AreaBubbleFactory& bubbles);
    // The views of the area's cells must exist already.
    void Init(game::Area& area, LevelView& levelView);
    virtual void Dispose();

    game::Area& Area() const { return *_area; }
    State CurrentState() const { return _currentState; }
    // The object of the present bubble, or null.
    engine::Object* CurrentBubble() const { return _currentBubble.Get(); }

    // Updates the view if the area's state has changed.
    void UpdateArea();
    void UpdateCells();
    // Called when the player taps the area, but can't unlock it yet.
    virtual void ShowUnlockHelp() {}
    // Creates the airships for an area that is for sale.
    virtual void UpdateLevelViewObjects() {}

protected:
    // Called before the first bubble is created.
    virtual void OnInit() {}
    // Called when the area has been unlocked.
    virtual void OnUnlocked() {}
    virtual void CreateBubble() {}
    void DestroyBubble();
    void OnDestroyed() override { StopListening(); }

    void CreateUnrevealedBubble();
    // Moves a bubble to its place over the area, and makes it the present one.
    void ShowBubble(engine::Object& bubble);
    AreaBubbleFactory& Bubbles() const { return *_bubbles; }

    DisposableCollection _subscriptions;
    // Of the twisted areas, only the one with this index shows its lock.
    int _twistedAreaWithLockIndex = 1001;

private:
    void OnRevealed();
    void Place();
    void StopListening();
    void UpdateUnrevealedBubble();

    IEventRouter* _events = nullptr;
    AreaBubbleFactory* _bubbles = nullptr;
    std::shared_ptr<game::Area> _area;
    engine::Ref<LevelView> _levelView;
    State _currentState = State::None;
    engine::Ref<engine::Object> _currentBubble;
    engine::Ref<LevelAreaUnrevealedBubbleViewModel> _bubbleUnrevealed;

    RECORD_FROM(engine::Component, LevelAreaView)
};

}  // namespace game
