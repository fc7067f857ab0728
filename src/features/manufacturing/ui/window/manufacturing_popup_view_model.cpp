/*
 * Runs the manufacturing window for one house at a time: it wires the panels, fills them, follows
 * the production events and opens related windows. Construct and OnCreated must come before Init,
 * which clears the old house, stores the new one, hands it to the panels and only then subscribes
 * to events. SwitchHouse goes through the same Init. Closing takes two steps: OnBeforeClose stops
 * what still runs, and OnWindowClose empties the panels. Methods that need the house for another
 * window read it before they wait, since _house may change meanwhile.
 */
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"

#include <algorithm>
#include <utility>

#include "economy/shops/i_shop_windows.h"
#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "engine/tasks/wait.h"
#include "features/buildings/characters/character_helper_service.h"
#include "features/buildings/houses/house_rank.h"
#include "features/buildings/houses/ui/windows/house_popup_view_model.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/goods/draggable_item_view_model.h"
#include "features/manufacturing/ui/goods/goods_resources_bubble_view_model.h"
#include "features/manufacturing/ui/goods/manufacturing_goods_panel_view_model.h"
#include "features/manufacturing/ui/line/manufacturing_in_progress_panel_view_model.h"
#include "features/manufacturing/ui/line/manufacturing_queue_panel_view_model.h"
#include "features/manufacturing/ui/line/next_slot_view_models.h"
#include "features/manufacturing/ui/manufacturing_rating_popup_view_model.h"
#include "features/manufacturing/ui/top/manufacturing_additional_reward_view_model.h"
#include "features/manufacturing/ui/top/manufacturing_help_popup_view_model.h"
#include "features/manufacturing/ui/top/manufacturing_title_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_animations_controller.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/constants.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::ManufacturingPopupViewModel)

namespace game {

using namespace engine;

void ManufacturingPopupViewModel::Construct(IWallet& wallet, IUiManager& windows, IEventRouter& events,
                                            IConfigManager& configs, GameState& state, IToasts& toasts,
                                            AudioService& audio, ManufacturingService& manufacturing,
                                            ManufacturingHelperService& catalogue, RewardAnimationHelper& rewardFlights,
                                            CharacterHelperService& characters, IShopWindows& shops) {
    _wallet = &wallet;
    _windows = &windows;
    _events = &events;
    _configs = &configs;
    _state = &state;
    _toasts = &toasts;
    _audio = &audio;
    _manufacturing = &manufacturing;
    _catalogue = &catalogue;
    _rewardFlights = &rewardFlights;
    _characters = &characters;
    _shops = &shops;
}

// Sorts the panels by the interfaces they implement: one can land in both lists, in one or in
// none, but each is attached. Init and ClearPanels later go through the lists in this order.
// additionalRewardViewModel isn't among the panels, so Init and Clear call it by name.
void ManufacturingPopupViewModel::OnCreated() {
    const std::initializer_list<IManufacturingPanel*> panels = {
        titleViewModel.Get(),      helpViewModel.Get(),  houseRankViewModel.Get(), goodsViewModel.Get(),
        inProgressViewModel.Get(), queueViewModel.Get(), nextSlot.Get(),           nextSlotProgressViewModel.Get()};
    for (IManufacturingPanel* panel : panels) {
        if (auto* filled = dynamic_cast<IHasInitPanel*>(panel)) _initPanels.push_back(filled);
        if (auto* cleared = dynamic_cast<IHasClearPanel*>(panel)) _clearPanels.push_back(cleared);
        panel->Attach(*this);
    }
    _goodsBubbleHideView->Clicked.Add(*this, [this] { GoodsResourcesBubbleHideClickedHandler(); });
}

// Takes the pointer by value, so the caller's list of houses may change while the window is being
// filled.
void ManufacturingPopupViewModel::Init(EntityPtr house, bool fromHouseSwitch) {
    if (!fromHouseSwitch) _manufacturing->RewardObject = nullptr;
    // Must drop the old subscriptions before new ones are made below, or they would pile up with
    // each switch and run the handlers several times.
    Clear();
    ClearPanels();
    _house = std::move(house);
    ProgressIcon = _house->ConfigAs<HouseConfig>().ProgressIconPath;
    for (IHasInitPanel* panel : _initPanels) panel->SetEntity(_house);
    // Needs the new _house. If a slot is earned, this starts the opening timer, and the next call
    // plays the ready animation.
    UpdateNextSlot();
    AnimNextSlotReady();
    _animations->PopupInitializedHandler();

    _events->Get<ManufacturingGoodsAddedToQueueEvent>()
        .Subscribe([this](const EntityPtr& other) { GoodsAddedToQueueHandler(other); })
        .AddTo(_subscriptions);
    _events->Get<ManufacturingStartedEvent>()
        .Subscribe([this](const EntityPtr& other) { ManufacturingStartedHandler(other); })
        .AddTo(_subscriptions);
    _events->Get<ManufacturingCompletedEvent>()
        .Subscribe([this](const std::string& goodsId) { ManufacturingCompletedHandler(goodsId); })
        .AddTo(_subscriptions);

    _manufacturing->ClearVisualData(_house).Forget();
    additionalRewardViewModel->Init(_house);
    // Only a switch goes on to collect: 3 finished goods mean 3 calls, made after the
    // subscriptions above are in place.
    if (!fromHouseSwitch) return;
    // The loop counts, because a collection that fails leaves its goods on the shelf.
    for (size_t left = Line().CompletedGoods.size(); left > 0; --left) CollectCompletedItem(true).Forget();
}

// Stops what still runs for the current house, but keeps _house and the contents of the panels.
// That suits both its uses, before a refill and at the start of closing.
void ManufacturingPopupViewModel::Clear() {
    _subscriptions.Dispose();
    _slotAttempt.Kill();
    _animations->ClearQueueItemsMovingAnim(QueueItems());
    _animations->ClearNextSlotAnim();
    additionalRewardViewModel->Clear();
    HideDragging();
}

void ManufacturingPopupViewModel::ClearPanels() {
    for (IHasClearPanel* panel : _clearPanels) panel->Clear();
}

void ManufacturingPopupViewModel::OnBeforeClose() {
    // The gift gives out its rewards before the service drops the reward object.
    _gift->SpawnWorldRewardsAndDestroy();
    _manufacturing->RewardObject = nullptr;
    Clear();
}

// The panels are cleared only now: earlier, the goods would vanish while the window is still seen.
void ManufacturingPopupViewModel::OnWindowClose() { ClearPanels(); }

void ManufacturingPopupViewModel::OnUpdate() {
    // Without an initialized state the window closes itself, and the return skips the bubble
    // check.
    if (!_state->IsInitialized) return OnSubjectGone();
    // A smaller Y is lower: with the reference at 100, a bubble at 90 hides, and one at exactly
    // 100 stays.
    if (_goodsBubble->IsActive && _goodsBubble->Owner().Position().Y < _goodsBubbleReferenceTransform->Position().Y)
        _goodsBubble->SetActive(false);
}

// The house and the gift are saved with their level, and must not reach the next one.
void ManufacturingPopupViewModel::OnSubjectGone() {
    // Discard must come before Close, because OnBeforeClose turns the gift into world rewards.
    _gift->Discard();
    Close();
}

void ManufacturingPopupViewModel::SwitchHouse(int step) {
    const Entities& houses = _manufacturing->Houses();
    if (IsClosing || houses.empty()) return;
    const auto position = std::ranges::find(houses, _house) - houses.begin();
    // Adding the size keeps the sum from going negative: with 4 houses, step -1 from position 0
    // gives (0 - 1 + 4) % 4 = 3, and step 1 from position 3 gives 8 % 4 = 0. std::ssize is signed,
    // so a negative step doesn't wrap to a huge number. If the current house isn't in the list,
    // its position is 4, and the index is still in range.
    Init(houses[(position + step + std::ssize(houses)) % std::ssize(houses)], true);
}

// ---- its parts

const std::vector<Ref<AvailableItemViewModel>>& ManufacturingPopupViewModel::AvailableItems() const {
    return goodsViewModel->AvailableItems();
}

const std::vector<Ref<QueueItemViewModel>>& ManufacturingPopupViewModel::QueueItems() const {
    return queueViewModel->QueueItems();
}

ManufacturingGoodsPanelViewModel& ManufacturingPopupViewModel::GoodsPanel() const { return *goodsViewModel; }

ManufacturingPopupAnimationsController& ManufacturingPopupViewModel::AnimationsController() const {
    return *_animations;
}

RewardObjectUIController& ManufacturingPopupViewModel::RewardObjectUIController() const { return *_gift; }

// Looks the component up on each call, so it follows _house after a switch. It needs an Init
// before it.
ManufacturingComponent& ManufacturingPopupViewModel::Line() const { return _house->Get<ManufacturingComponent>(); }

std::string ManufacturingPopupViewModel::CharacterKey() const {
    // Null is an expected answer and gives an empty key.
    const CharacterCrossConfig* neighbour = _characters->GetConfigByHouse(*_house);
    return neighbour ? neighbour->DialogueCharacterKey : "";
}

// ---- other windows

Task<> ManufacturingPopupViewModel::MainHelpButtonClick() {
    if (!IsClosing) co_await _windows->ShowInstanceAsync<ManufacturingInfoPopupViewModel>();
}

Task<> ManufacturingPopupViewModel::HouseHelpButtonClick() {
    if (IsClosing) co_return;
    // A copy, because a switch during the wait would change _house, and the rating of another
    // house would be shown.
    const EntityPtr house = _house;
    if (IsAtTopRank(house->Get<HouseComponent>())) co_return _toasts->Tell({"house_top_rank"_text});
    Ref<ManufacturingRatingPopupViewModel> rating =
        co_await _windows->ShowInstanceAsync<ManufacturingRatingPopupViewModel>();
    if (rating) rating->InitRating(*house);
}

Task<> ManufacturingPopupViewModel::HouseButtonClick() {
    if (IsClosing) co_return;
    const EntityPtr house = _house;
    Ref<HousePopupViewModel> details = co_await _windows->ShowInstanceAsync<HousePopupViewModel>();
    if (details) details->Init(house);
}

Task<> ManufacturingPopupViewModel::ShowProgressBarTutorial() {
    if (IsClosing) co_return;
    // Character and goods are read before the wait. Afterwards the window may show another house
    // or be gone, so the code below uses none of its members.
    const std::string character = CharacterKey();
    const std::vector<const GoodsConfig*> goods = _catalogue->GetAllHouseGoods(*_house);
    Ref<TutorialHelpViewModel> help = co_await _windows->ShowInstanceAsync<TutorialHelpViewModel>();
    if (!help) co_return;

    std::vector<int> amounts;
    std::vector<std::string> icons;
    // Both lists grow together, so amounts[i] and icons[i] belong to the same goods.
    for (const GoodsConfig* one : goods) {
        amounts.push_back(one->ManufacturingProgress);
        icons.push_back(one->StickerIconPath);
    }
    help->ShowClosable("Manufacturing", character);
    help->SetAmounts(amounts);
    help->SetIcons(icons);
    help->MainIcon = goods.empty() ? "" : goods.front()->IconPath;
    while (help && help->Owner().IsActive()) co_await NextFrame();
}

Task<> ManufacturingPopupViewModel::SkipProductionTimerButtonClick() {
    if (IsClosing) co_return;
    // Tells after the wait whether this window still exists. _events and _shops are its members,
    // so they may be used only after that check.
    Ref<ManufacturingPopupViewModel> self = this;
    const bool couldPay = co_await _manufacturing->SkipManufacturingProducingTime(_house);
    if (couldPay || !self) co_return;
    _events->Trigger<NotEnoughResourcesEvent>(Constants::kHardCurrencyId);
    _shops->ShowGemShop(true, ShopOpening::Direct);
}

}  // namespace game
