#include "simulation/views/rewards/reward_object_view_base.h"

#include "board/input/event_handler.h"
#include "board/input/event_handler_ui_proxy.h"
#include "engine/graphics/drawable.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "map/camera/camera_root.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_container_view.h"
#include "simulation/views/rewards/reward_object_drift.h"
#include "simulation/views/rewards/reward_object_view.h"
#include "ui/rewards/reward_object_ui.h"

DEFINE_COMPONENT(game::RewardObjectViewBase)

namespace game {

using engine::SortingLayer;

void RewardObjectViewBase::Construct(CameraRoot& cameraRoot, EventHandler& eventHandler) {
    _cameraRoot = &cameraRoot;
    _eventHandler = &eventHandler;
}

engine::Task<> RewardObjectViewBase::Init(std::shared_ptr<RewardObject> object) {
    Object = std::move(object);
    RewardContainer->SpawnRewards(*Object);
    HandlerCanvas->Camera = _cameraRoot->UICamera;
    int count = 0;
    for (const RewardEntry& reward : Object->Rewards) count += reward.Amount;
    UI->RewardCount = count;
    UIProxy->Init(*_eventHandler);
    InitInternal(*Object);
    ShowRewardCount(true);
    co_return;
}

void RewardObjectViewBase::SetForUI(int sortingOrderOverride) {
    // Only when it is in a window, because the camera for that layer doesn't move with the board.
    Owner().SetLayerOfTree(engine::Layer::UI);
    SortingGroup->Layer = SortingLayerUI;
    SortingGroup->Order = sortingOrderOverride >= 1 ? sortingOrderOverride : SortingOrderIndexUI;
    PlaceCountInFront();
    ShowRewardCount(true);
    HandlerCanvas->Owner().SetActive(false);
}

void RewardObjectViewBase::SetFront(bool isFront) {
    // The player has picked it up.
    if (auto* drift = Owner().Get<RewardObjectDrift>(); drift && isFront) drift->Stop();
    SortingGroup->Layer = isFront ? SortingLayer::SelectedFlyingObjects : SortingLayer::FlyingObjects;
    PlaceCountInFront();
}

// The sorting group above a canvas has no effect on it, so its order must be set separately.
void RewardObjectViewBase::PlaceCountInFront() {
    UI->Canvas->SortingLayer = SortingGroup->Layer;
    UI->Canvas->SortingOrder = SortingGroup->Order + 1;
}

void RewardObjectViewBase::ShowRewardCount(bool isShow) { UI->ShowRewardCount = isShow; }

void RewardObjectViewBase::Destroy() { Owner().Destroy(); }

}  // namespace game
