/*
 * Holds the state of the manufacturing window, the handlers that its buttons and panels call, and
 * the parts and services it works with. The implementation is split by topic over several .cpp
 * files, which share _house, the panels and the services. Construct comes first, then Init for
 * each house to show. Init replaces _house, so what House() and Line() return belongs to the house
 * of the last Init. User actions go out to the service, and its events come back to the private
 * handlers.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/motion/tween.h"
#include "engine/tasks/task.h"
#include "features/manufacturing/ui/window/manufacturing_panel.h"
#include "features/manufacturing/ui/window/manufacturing_popup_locker.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
struct PointerEvent;
}

namespace game {

// Forward declarations keep the headers of the panels and services out of every file that includes
// this one; the .cpp files include what they use.
class AudioService;
class CharacterHelperService;
class DraggableItemViewModel;
class GameState;
class GoodsResourcesBubbleHideView;
class GoodsResourcesBubbleViewModel;
class HouseRankViewModel;
class IConfigManager;
class IEventRouter;
class IShopWindows;
class IToasts;
class IUiManager;
class IWallet;
class ManufacturingAdditionalRewardViewModel;
class ManufacturingGoodsPanelViewModel;
class ManufacturingHelpPopupViewModel;
class ManufacturingHelperService;
class ManufacturingInProgressPanelViewModel;
class ManufacturingPopupAnimationsController;
class ManufacturingQueuePanelViewModel;
class ManufacturingService;
class ManufacturingTitleViewModel;
class NextManufacturingSlotViewModel;
class NextSlotProgressViewModel;
class QueueItemViewModel;
class RewardAnimationHelper;
class RewardObjectUIController;
class SlotsDropPanelView;
struct GoodsConfig;
struct ManufacturingComponent;

// The workroom of one house. It has no rules: it calls ManufacturingService and follows its events.
// AudioService::kManufacturingWindow holds the name of this class.
class ManufacturingPopupViewModel : public AnimatedWindowBase, public engine::IUpdated {
public:
    engine::Property<bool> InputBlockerActive{this};   // while it opens an earned slot
    engine::Property<bool> AnimationInProgress{this};  // while the bar moves
    // A path from the HouseConfig, set anew by Init.
    engine::Property<std::string> ProgressIcon{this};

    // Keeps only the addresses, so the services must outlive the window. Must run before Init,
    // which uses them.
    void Construct(IWallet& wallet, IUiManager& windows, IEventRouter& events, IConfigManager& configs,
                   GameState& state, IToasts& toasts, AudioService& audio, ManufacturingService& manufacturing,
                   ManufacturingHelperService& catalogue, RewardAnimationHelper& rewardFlights,
                   CharacterHelperService& characters, IShopWindows& shops);

    // With fromHouseSwitch it keeps the gift, and collects all that the new house has finished.
    void Init(EntityPtr house, bool fromHouseSwitch);
    // Init calls it before it stores the house, so it must also work when there is none yet.
    void Clear();

    // Returns a reference to the member: copy it before a wait, as the next Init changes it.
    const EntityPtr& House() const { return _house; }
    const std::vector<engine::Ref<AvailableItemViewModel>>& AvailableItems() const;
    const std::vector<engine::Ref<QueueItemViewModel>>& QueueItems() const;
    IManufacturingPopupLocker& PopupLocker() { return _locker; }
    ManufacturingGoodsPanelViewModel& GoodsPanel() const;
    ManufacturingPopupAnimationsController& AnimationsController() const;
    game::RewardObjectUIController& RewardObjectUIController() const;
    // The dialogue's id of the neighbour who lives in the house.
    std::string CharacterKey() const;

    engine::Task<> MainHelpButtonClick();
    engine::Task<> HouseHelpButtonClick();
    engine::Task<> HouseButtonClick();
    engine::Task<> ShowProgressBarTutorial();  // returns when the help is closed
    // Without enough gems it opens the shop. The template binds the button of the in-progress panel, not this one.
    engine::Task<> SkipProductionTimerButtonClick();
    // The steps go round: before the first house comes the last, and after the last the first.
    void ShowPrevHouseButtonClick() { SwitchHouse(-1); }
    void ShowNextHouseButtonClick() { SwitchHouse(1); }

    // ---- dragging a goods (manufacturing_popup_dragging.cpp)
    bool DragActive() const;
    void AvailableItemsPointerDownHandler(AvailableItemViewModel& item);
    // Shows the recipe after a tap without a drag, until the next tap.
    void ShowRecipe(const AvailableItemViewModel& item);
    void AvailableItemDraggedHandler(AvailableItemViewModel& item, const engine::PointerEvent& pointer);
    void AvailableItemPointerReleasedHandler(AvailableItemViewModel& item, const engine::PointerEvent& pointer);
    engine::Task<> AddGoodsToQueue(const GoodsConfig* goods);

    // ---- following the line (manufacturing_popup_line.cpp)
    engine::Task<> CollectCompletedItem(bool immediately);
    // Shows the service's reward object in the gift.
    void HoldGift();

    // ---- opening slots (manufacturing_popup_slots.cpp)
    bool CanOpenManufacturingSlot() const;
    // False means that no slot is earned and nothing has changed. True means that the opening was
    // requested and its animation started, not that the service has finished.
    bool TryOpenManufacturingSlot();
    // Brings the next slot and the rating bar up to date, and restarts the opening timer if a slot
    // is earned.
    void UpdateNextSlot();
    void AnimNextSlotReady();
    // Called when the timer ends. It frees the input only if no slot could be opened; otherwise
    // the input stays blocked into the animation.
    void HandleSlotOpeningFinished();
    engine::Task<> NextSlotClickedHandler();

    BOUND(InputBlockerActive, AnimationInProgress, ProgressIcon, HouseButtonClick, MainHelpButtonClick,
          HouseHelpButtonClick, SkipProductionTimerButtonClick, ShowPrevHouseButtonClick, ShowNextHouseButtonClick)
    RECORD_FROM(AnimatedWindowBase, ManufacturingPopupViewModel, _draggableItem, _slotsDropPanel, _goodsBubble,
                _goodsBubbleHideView, _goodsBubbleReferenceTransform, _gift, _animations, titleViewModel, helpViewModel,
                houseRankViewModel, goodsViewModel, inProgressViewModel, queueViewModel, additionalRewardViewModel,
                nextSlot, nextSlotProgressViewModel)

private:
    void OnCreated() override;
    void OnUpdate() override;
    void OnBeforeClose() override;
    void OnWindowClose() override;
    void ClearPanels();
    ManufacturingComponent& Line() const;
    void SwitchHouse(int step);
    void OnSubjectGone() override;

    void HideDragging();
    void DraggableItemDragFinishedHandler(const engine::PointerEvent& pointer);
    void GoodsResourcesBubbleHideClickedHandler();

    void GoodsAddedToQueueHandler(const EntityPtr& house);
    void ManufacturingStartedHandler(const EntityPtr& house);
    void ManufacturingCompletedHandler(const std::string& goodsId);

    // Expects that the slot has been requested already; TryOpenManufacturingSlot does both in that
    // order.
    void AnimNextSlotOpen();
    void StopSlotOpening();

    engine::Ref<DraggableItemViewModel> _draggableItem;
    engine::Ref<SlotsDropPanelView> _slotsDropPanel;
    engine::Ref<GoodsResourcesBubbleViewModel> _goodsBubble;
    engine::Ref<GoodsResourcesBubbleHideView> _goodsBubbleHideView;
    // the bubble hides when goods are dragged below this object
    engine::Ref<engine::Object> _goodsBubbleReferenceTransform;
    // The prefix is needed because the method of the same name hides the type inside this class.
    engine::Ref<game::RewardObjectUIController> _gift;
    engine::Ref<ManufacturingPopupAnimationsController> _animations;
    // A new IManufacturingPanel must also go into the list in OnCreated, or it is neither attached
    // nor given a house.
    engine::Ref<ManufacturingTitleViewModel> titleViewModel;
    engine::Ref<ManufacturingHelpPopupViewModel> helpViewModel;
    engine::Ref<HouseRankViewModel> houseRankViewModel;
    engine::Ref<ManufacturingGoodsPanelViewModel> goodsViewModel;
    engine::Ref<ManufacturingInProgressPanelViewModel> inProgressViewModel;
    engine::Ref<ManufacturingQueuePanelViewModel> queueViewModel;
    // Not in the list of OnCreated: Init and Clear call it directly.
    engine::Ref<ManufacturingAdditionalRewardViewModel> additionalRewardViewModel;
    engine::Ref<NextManufacturingSlotViewModel> nextSlot;
    engine::Ref<NextSlotProgressViewModel> nextSlotProgressViewModel;

    // The services are not owned, and the pointers are null until Construct.
    IWallet* _wallet = nullptr;
    IUiManager* _windows = nullptr;
    IEventRouter* _events = nullptr;
    IConfigManager* _configs = nullptr;
    GameState* _state = nullptr;
    IToasts* _toasts = nullptr;
    AudioService* _audio = nullptr;
    ManufacturingService* _manufacturing = nullptr;
    ManufacturingHelperService* _catalogue = nullptr;
    RewardAnimationHelper* _rewardFlights = nullptr;
    CharacterHelperService* _characters = nullptr;
    IShopWindows* _shops = nullptr;

    // Receives the window while it is still being built. The members below don't exist yet, so the
    // locker's constructor must not use them.
    ManufacturingPopupLocker _locker{*this};
    // Plain pointers to the panels that the Refs above hold, filled once by OnCreated.
    std::vector<IHasInitPanel*> _initPanels;  // parts of this window
    std::vector<IHasClearPanel*> _clearPanels;
    EntityPtr _house;
    // At most one attempt waits here. UpdateNextSlot, TryOpenManufacturingSlot and Clear kill it,
    // so that it doesn't fire for a house no longer shown.
    engine::Tween _slotAttempt;
    // The event handlers added by Init; Clear disposes them.
    DisposableCollection _subscriptions;
};

}  // namespace game
