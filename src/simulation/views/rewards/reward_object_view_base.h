#pragma once

#include <memory>

#include "board/entities/create_entities_behaviour.h"
#include "engine/graphics/sorting_layer.h"
#include "engine/scene/component.h"
#include "engine/tasks/task.h"

namespace engine {
class Canvas;
class SortingGroup;
}  // namespace engine

namespace game {

class CameraRoot;
class EventHandler;
class EventHandlerUIProxy;
class RewardContainerView;
class RewardObjectUI;
class RewardObjectViewVisual;
struct RewardObject;

// The view of a reward object, on the map or in a window.
class RewardObjectViewBase : public engine::Component {
public:
    engine::Ref<engine::SortingGroup> SortingGroup;
    engine::SortingLayer SortingLayerUI = engine::SortingLayer::UI;  // used in a window
    int SortingOrderIndexUI = 0;
    engine::Ref<engine::Canvas> HandlerCanvas;  // receives the taps
    engine::Ref<EventHandlerUIProxy> UIProxy;
    engine::Ref<RewardObjectUI> UI;
    engine::Ref<RewardObjectViewVisual> Visual;
    engine::Ref<RewardContainerView> RewardContainer;
    RECORD_FROM(engine::Component, RewardObjectViewBase, SortingGroup, SortingLayerUI, SortingOrderIndexUI,
                HandlerCanvas, UIProxy, UI, Visual, RewardContainer)

    std::shared_ptr<RewardObject> Object;

    void Construct(CameraRoot& cameraRoot, EventHandler& eventHandler);

    engine::Task<> Init(std::shared_ptr<RewardObject> object);
    // Moves it into a window, where it takes no taps. With an order below 1, its own is used.
    void SetForUI(int sortingOrderOverride);
    void SetFront(bool isFront);
    void ShowRewardCount(bool isShow);

    // How the entities in it come onto the board.
    virtual CreateEntitiesBehaviour CreateBehaviour() const { return CreateEntitiesBehaviour::FlyToPosition; }
    // Plays its disappearing, and then destroys its object.
    virtual void DestroyView() = 0;
    // Destroys it at once.
    void Destroy();

protected:
    virtual void InitInternal(const RewardObject&) {}

private:
    void PlaceCountInFront();

    CameraRoot* _cameraRoot = nullptr;
    EventHandler* _eventHandler = nullptr;
};

}  // namespace game
