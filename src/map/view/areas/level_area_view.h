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

// Stands in the middle of an area, keeps its cells in the right fog, and shows what it takes to open it. Each unlock
// type has its own kind.
class LevelAreaView : public engine::Component {
public:
    enum class State { None = 0, Unrevealed = 1, Locked = 2, Ready = 3 };

    // The cells show the area as it is now.
    engine::Event<> CellsUpdated;

    void Construct(IEventRouter& events, AreaBubbleFactory& bubbles);
    // The area's cells have their views by now.
    void Init(game::Area& area, LevelView& levelView);
    virtual void Dispose();

    game::Area& Area() const { return *_area; }
    State CurrentState() const { return _currentState; }
    // The object of the bubble that shows now, or null.
    engine::Object* CurrentBubble() const { return _currentBubble.Get(); }

    // Follows the area, if its state has changed.
    void UpdateArea();
    void UpdateCells();
    // The player tapped the area and can't unlock it yet.
    virtual void ShowUnlockHelp() {}
    // Brings the airships of an area that is bought.
    virtual void UpdateLevelViewObjects() {}

protected:
    // Before the first bubble is made.
    virtual void OnInit() {}
    // The area has been unlocked.
    virtual void OnUnlocked() {}
    virtual void CreateBubble() {}
    void DestroyBubble();
    void OnDestroyed() override { StopListening(); }

    void CreateUnrevealedBubble();
    // Puts a bubble in its place over the area and makes it the current one.
    void ShowBubble(engine::Object& bubble);
    AreaBubbleFactory& Bubbles() const { return *_bubbles; }

    DisposableCollection _subscriptions;
    // Only the twisted area with this index shows its lock.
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
