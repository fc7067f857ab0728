/*
 * Decides which bubble hangs over the entity and swaps them one at a time. UpdateState derives
 * Idle, Ready or None from the production timer, while a tap moves Idle to Tap. A swap goes
 * through ReplaceBubble, which fades the old bubble, and OnBubbleGone, which destroys it and lets
 * CreateStateUI build one for whatever state is then set. Alongside, board events recount the
 * price, which feeds the idle bubble and the hint that it can now be paid.
 */
#include "liveops/islands/ui/totems/random_resource_source_view_ui.h"

#include <algorithm>

#include "controllers/i_entity_controller.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/islands/ui/totems/area_blocking_resource_source_bubbles.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/search/i_entity_search_service.h"
#include "save/constants.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

DEFINE_RECORD(game::RandomResourceSourceViewUI::BubblesData)
DEFINE_COMPONENT(game::RandomResourceSourceViewUI)

namespace game {

using namespace engine;

void RandomResourceSourceViewUI::Construct(CameraRoot& camera, IEntitySearchService& search, GameUIViewModel& gameUI) {
    _camera = &camera;
    _search = &search;
    _gameUI = &gameUI;
}

void RandomResourceSourceViewUI::OnInit() {
    IEventRouter& events = Services().Events;
    auto refreshReady = [this] {
        if (_state == State::Ready) UpdateState();
    };
    auto count = [this](const Entities& changed) { CountResourcesWith(changed); };
    events.Get<LevelFreeCellsChangedEvent>().Subscribe(refreshReady).AddTo(_subscriptions);
    events.Get<EntitiesCreatedEvent>().Subscribe(count).AddTo(_subscriptions);
    events.Get<EntitiesCollectedEvent>().Subscribe(count).AddTo(_subscriptions);
    // A merge creates items, and uses others up.
    events.Get<MergeEvent>().Subscribe([this] { CountResources(); }).AddTo(_subscriptions);
    // Taken silently at the start, so a price that can already be paid doesn't move the camera.
    _hasResources = HasResources();
}

// ---- states

RandomResourceSourceViewUI::State RandomResourceSourceViewUI::DeriveState() const {
    // A finished timer wins over an active one, and while production runs there is no bubble. Tap
    // never comes from here, only from ShowOnTap.
    const auto& timer = Entity()->Get<IUpdatableEntity>();
    return timer.IsFinished ? State::Ready : timer.IsActive ? State::None : State::Idle;
}

void RandomResourceSourceViewUI::UpdateState() {
    if (!Entity()) return;
    State state = DeriveState();
    if (state != _state) {
        // Has to be set before CountResources, which does nothing outside Idle.
        _state = state;
        _isShowing = false;
        CountResources();
        return HandleStateChange();
    }
    // The state is the same, but the next waiting reward may differ, so an open ready bubble gets
    // the current one.
    auto* ready = dynamic_cast<AreaBlockingResourceSourceBubbleReadyViewModel*>(_bubble.Get());
    std::string reward = FirstWaitingReward(*Entity());
    if (ready && !reward.empty()) ready->UpdateState(reward);
}

void RandomResourceSourceViewUI::Clear() {
    // A ready bubble stays as long as a reward is waiting to be taken.
    if (_state == State::Ready && _bubble && !FirstWaitingReward(*Entity()).empty()) return;
    _state = State::None;
    _isShowing = false;
    DestroyStateUI();
}

void RandomResourceSourceViewUI::OnCleanup() {
    _state = State::None;
    _isShowing = false;
    EntityViewUI::OnCleanup();
}

void RandomResourceSourceViewUI::ShowOnTap() {
    if (_state != State::Idle) return;
    _state = State::Tap;
    _isShowing = true;
    ReplaceBubble();
}

void RandomResourceSourceViewUI::HideOnTap() {
    // While the panel is still on its way a hide request is ignored; _isShowing ends in ShowPanel.
    if (_state != State::Tap || _isShowing) return;
    _state = State::None;
    ReplaceBubble();
}

// ---- bubbles

void RandomResourceSourceViewUI::DestroyStateUI() { ReplaceBubble(); }

void RandomResourceSourceViewUI::ReplaceBubble() {
    // A swap already under way is enough, since the state is read only when the old bubble is
    // gone. If Idle becomes Tap and then Ready during one fade, only the ready bubble is built.
    if (std::exchange(_isFading, true)) return;
    // The view may be destroyed before the fade ends, hence the Ref instead of a plain this.
    auto goOn = [self = Ref(this)] {
        if (self) self->OnBubbleGone();
    };
    _bubble ? _bubble->Hide(goOn) : goOn();
}

void RandomResourceSourceViewUI::OnBubbleGone() {
    _bubble = nullptr;
    // The base version is called by name, because the override would return at once while
    // _isFading is set. The flag is cleared only afterwards, but before CreateStateUI, which
    // refuses to build during a fade.
    EntityViewUI::DestroyStateUI();
    _isFading = false;
    CreateStateUI();
    // Closing the panel sets the state to None; the entity then decides what comes next.
    if (_state == State::None) UpdateUI();
}

void RandomResourceSourceViewUI::CreateStateUI() {
    if (_isFading || _bubble || HasEnded() || !IsOnBoard()) return;
    switch (_state) {
        case State::None: break;
        case State::Idle: ShowIdleBubble(); break;
        case State::Tap: ShowPanel(); break;
        case State::Ready: ShowReadyBubble(); break;
    }
}

template <class T>
T& RandomResourceSourceViewUI::Open(const TemplateRef& source, Object& parent, const BubbleData& placement) {
    T& bubble = Services().Factory.Create<T>(source, parent, placement);
    _popups.push_back(bubble.Owner());
    _bubble = bubble;
    return bubble;
}

void RandomResourceSourceViewUI::ShowIdleBubble() {
    auto& bubble = Open<AreaBlockingResourceSourceBubbleIdleViewModel>(
        Services().Settings.AreaBlockingResourceSourceBubbleIdleViewModel, UIParent(), Bubbles.Idle);
    bubble.IsEnoughResources = _hasResources;
    bubble.Init(*Entity()->View);
    bubble.Show();
}

void RandomResourceSourceViewUI::ShowPanel() {
    auto& panel = Open<AreaBlockingResourceSourceBubbleOnTapViewModel>(
        Services().Settings.AreaBlockingResourceSourceBubbleOnTapViewModel, Entity()->View->Visual->UIParent(),
        Bubbles.OnTapIdle);
    const auto& level = Entity()->Get<IHasLevel>();
    panel.UsageProgressCurrent = UsesLeft(level.CurrentLevel, level.MaxLevel);
    panel.UsageProgressNext = UsesSpentNext(level.CurrentLevel, level.MaxLevel);
    panel.Init(level.CurrentLevel, level.MaxLevel, !Entity()->Has<RandomSourceGeneratorComponent>(),
               Entity()->Get<IHasResourcesCost>().RequiredResources);
    // The panel can still be tapped while it fades out.
    panel.UseButtonClicked.Add(*this, [this] {
        // The exchange lets only the first tap of a panel through; a tap after the state has
        // changed is dropped without setting the flag.
        if (_state == State::Tap && !std::exchange(_isUsed, true)) Use().Forget();
    });
    panel.SearchButtonClicked.Add(*this, [this](const std::string& itemId) {
        if (_state == State::Tap) Search(itemId);
    });
    panel.Show();
    // From here on HideOnTap works, and the new panel may be used once.
    _isShowing = false;
    _isUsed = false;
}

void RandomResourceSourceViewUI::ShowReadyBubble() {
    std::string reward = FirstWaitingReward(*Entity());
    if (reward.empty()) return;
    auto& bubble = Open<AreaBlockingResourceSourceBubbleReadyViewModel>(
        Services().Settings.AreaBlockingResourceSourceBubbleReadyViewModel, UIParent(), Bubbles.Ready);
    bubble.Init(reward, AsTap(AtOwnCell(&IEntityController::FinishProducing)));
    bubble.Show();
}

// ---- the price

bool RandomResourceSourceViewUI::HasResources() const {
    // Energy is left out, as in the panel. Owning 4 of 3 and 1 of 2 gives false; a price of energy
    // alone gives true.
    return std::ranges::all_of(Entity()->Get<IHasResourcesCost>().RequiredResources, [this](const RewardEntry& entry) {
        return entry.ResourceID == Constants::kEnergyId ||
               OwnedAmount(Services().Wallet, Services().State, entry.ResourceID) >= entry.Amount;
    });
}

void RandomResourceSourceViewUI::CountResources() {
    // Changes in other states are caught up when UpdateState enters Idle and counts again.
    if (_state != State::Idle) return;
    bool hadResources = std::exchange(_hasResources, HasResources());
    // Only the step from too few to enough gives the hint, so going from 5 to 6 of 5 stays quiet.
    if (_hasResources && !hadResources) {
        _camera->FocusController->FocusWhenIdle(Entity()->View->Owner());
        _gameUI->InfoBubblesManager().ShowEnoughTotemItemsBubble();
    }
    // The bubble may be missing or still be a different one during a fade; ShowIdleBubble then
    // takes the stored value.
    if (auto* idle = dynamic_cast<AreaBlockingResourceSourceBubbleIdleViewModel*>(_bubble.Get()))
        idle->IsEnoughResources = _hasResources;
}

void RandomResourceSourceViewUI::CountResourcesWith(const Entities& changed) {
    const RewardEntries& required = Entity()->Get<IHasResourcesCost>().RequiredResources;
    // Avoids a full recount for items that aren't part of the price.
    bool isRequired = std::ranges::any_of(changed, [&required](const EntityPtr& entity) {
        return std::ranges::find(required, entity->Id(), &RewardEntry::ResourceID) != required.end();
    });
    if (isRequired) CountResources();
}

Task<> RandomResourceSourceViewUI::Use() {
    Ref<RandomResourceSourceViewUI> self = this;
    Action start = AtOwnCell(&IEntityController::StartProducing);
    co_await start();
    // The view can be destroyed during the wait. If the state has left Tap by then, HideOnTap does
    // nothing.
    if (self) self->HideOnTap();
}

void RandomResourceSourceViewUI::Search(const std::string& itemId) {
    _search->SearchEntity(itemId);
    HideOnTap();
}

}  // namespace game
