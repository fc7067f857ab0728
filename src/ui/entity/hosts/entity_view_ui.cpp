/*
 * Puts bubbles over one entity and keeps them in step with it. Construct must run before Init,
 * which uses the services to set up the parts that outlast a single state: canvas group, lifetime
 * bubble and live-ops listeners. The Show methods create bubbles for single states; their taps go
 * through AsTap, which closes the popup first, and their countdowns through FollowTimer.
 * CreateStateUI and DestroyStateUI take care of the live-ops and lifetime bubbles as well.
 */
#include "ui/entity/hosts/entity_view_ui.h"

#include "board/entities/entity_lists.h"
#include "controllers/i_entity_controller.h"
#include "economy/rewards/reward_processor.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas_group.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/lifetime_bubble_view_model.h"
#include "ui/entity/bubbles/live_ops_bubble_view_model.h"
#include "ui/entity/bubbles/resource_source_bubble_in_progress_view_model.h"
#include "ui/entity/bubbles/resource_source_bubble_ready_view_model.h"
#include "ui/entity/bubbles/super_worker_bubbles.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/hosts/view_ui_helper.h"
#include "ui/entity/popups/entities_popups_manager.h"

DEFINE_COMPONENT(game::EntityViewUI)

using namespace engine;

namespace game {

// Stands on a bubble and updates it each frame, so that only entities with a countdown cost time.
class BubbleTicker final : public Component, public IUpdated {
public:
    // Has to be set before the first frame, since calling an empty function throws; FollowTimer
    // does so right after adding the component.
    std::function<void()> Tick;
    void OnUpdate() override { Tick(); }
};

void EntityViewUI::Construct(EntityUIServices& services, ViewUIHelper& helper) {
    _services = &services;
    _viewUIHelper = &helper;
}

void EntityViewUI::Init(EntityPtr entity) {
    _entity = std::move(entity);
    // UIParent falls back to the owner, so without a parent of its own the entity gets no canvas
    // group, lifetime bubble or live-ops listeners here.
    if (HasOwnUIParent()) {
        _canvasGroup = UIParent().Get<CanvasGroup>();
        if (!_canvasGroup) _canvasGroup = UIParent().Add<CanvasGroup>();
        // SetInteractable may have been called before there was a canvas group; the stored value
        // is applied now.
        SetInteractable(_isInteractable);
        if (_entity->Has<TemporaryEntityComponent>()) {
            _lifetimeBubble = Factory().Create<LifetimeBubbleViewModel>(_services->Settings.LifeTimeBubbleViewModel,
                                                                        UIParent(), _lifeTimeBubbleData);
            _lifetimeBubble->Init(_entity);
        }
        ListenToLiveOps();
        CreateLiveOpsUI();
    }
    OnInit();
}

void EntityViewUI::ListenToLiveOps() {
    IEventRouter& events = _services->Events;
    auto rebuild = [this] { CreateLiveOpsUI(); };
    events.Get<LiveOpsActivatedEvent>().Subscribe(rebuild).AddTo(_subscriptions);
    events.Get<LiveOpsDeactivatedEvent>().Subscribe(rebuild).AddTo(_subscriptions);
    events.Get<PelkoShowFinalStepReachedEvent>().Subscribe(rebuild).AddTo(_subscriptions);
    events.Get<EntityActivatedEvent>()
        .Filter([this](const EntityPtr& activated) { return activated == _entity; })
        .Subscribe(rebuild)
        .AddTo(_subscriptions);
}

void EntityViewUI::SetActive(bool isActive) {
    // Before Init the call is dropped and the flag isn't stored.
    if (!_entity) return;
    BaseViewUI::SetActive(isActive);
    isActive ? UpdateUI() : Clear();
}

void EntityViewUI::SetInteractable(bool isInteractable) {
    _isInteractable = isInteractable;
    if (_canvasGroup) _canvasGroup->Interactable = isInteractable;
}

void EntityViewUI::CreateLiveOpsUI() {
    // Removes the old bubble first, so that repeated events and state changes don't pile up
    // bubbles.
    DestroyLiveOpsUI();
    if (_entity) _liveOpsBubble = _viewUIHelper->CreateLiveOpsUI(*_entity, UIParent(), _liveOpsBubbleData);
}

void EntityViewUI::DestroyLiveOpsUI() {
    if (_liveOpsBubble) _liveOpsBubble->Owner().Destroy();
}

void EntityViewUI::CreateStateUI() {
    CreateLiveOpsUI();
    if (_lifetimeBubble) _lifetimeBubble->Owner().SetActive(true);
}

void EntityViewUI::DestroyStateUI() {
    BaseViewUI::DestroyStateUI();
    DestroyLiveOpsUI();
    // Only hidden, since CreateStateUI shows the same bubble again; OnCleanup destroys it.
    if (_lifetimeBubble) _lifetimeBubble->Owner().SetActive(false);
}

void EntityViewUI::OnCleanup() {
    // The qualified name runs this class's version, whatever a derived class overrides.
    EntityViewUI::DestroyStateUI();
    if (_lifetimeBubble) _lifetimeBubble->Owner().Destroy();
}

const UIViewFactory& EntityViewUI::Factory() const { return _services->Factory; }

bool EntityViewUI::IsOnBoard() const { return game::IsOnBoard(_services->State, _entity); }

EntityViewUI::Action EntityViewUI::AtOwnCell(Task<> (IEntityController::*operation)(int, int)) const {
    return [this, operation] {
        // The position is read when the action runs. If another entity has that cell by then, or
        // none, nothing is done, so the operation isn't sent for a different entity.
        if (_services->Map.GetEntityOnCell(_entity->Position()) != _entity) return DoneTask();
        return (_services->EntityController.*operation)(_entity->X(), _entity->Y());
    };
}

// The returned function holds a bare pointer to this component, so it mustn't be called after the
// component is gone.
std::function<void()> EntityViewUI::AsTap(Action action) const {
    return [this, action = std::move(action)] {
        _services->Popups->HideEntityPopup();
        action().Forget();
    };
}

void EntityViewUI::UpdateWithFreeCells() {
    _services->Events.Get<LevelFreeCellsChangedEvent>().Subscribe([this] { UpdateState(); }).AddTo(_subscriptions);
}

void EntityViewUI::UpdateWithWorkers() {
    IEventRouter& events = Services().Events;
    // Going through UpdateUI means that these events change nothing while the bubbles are
    // inactive.
    auto update = [this] { UpdateUI(); };
    events.Get<SuperWorkerAssignedEvent>().Subscribe(update).AddTo(_subscriptions);
    events.Get<SuperWorkerFinishedEvent>().Subscribe(update).AddTo(_subscriptions);
    events.Get<WorkerStatusChangedEvent>().Subscribe(update).AddTo(_subscriptions);
}

ResourceSourceBubbleReadyViewModel* EntityViewUI::ShowReadyBubble(const BubbleData& placement, Action onTap) {
    std::string reward = FirstWaitingReward(*_entity);
    // With no reward left to drop there is nothing to show, and callers get null.
    if (reward.empty()) return nullptr;
    _readyBubble = ShowBubble<ResourceSourceBubbleReadyViewModel>(_services->Settings.ResourceSourceBubbleReadyTemplate,
                                                                  placement);
    _readyBubble->Init(reward, AsTap(std::move(onTap)));
    return _readyBubble.Get();
}

ResourceSourceBubbleReadyViewModel* EntityViewUI::RefreshReadyBubble() {
    // Passes the next waiting reward, or an empty string once all have been dropped; does nothing
    // if the bubble is gone.
    if (_readyBubble) _readyBubble->UpdateState(FirstWaitingReward(*_entity));
    return _readyBubble.Get();
}

// Shows a sample of what the entity would be replaced by: the first id of the first possible
// reward. Gives null when the config names no reward unit, the unit is unknown, or it yields no
// ids.
ResourceSourceBubbleReadyViewModel* EntityViewUI::ShowReplacementBubble(RewardProcessor& rewards,
                                                                        const BubbleData& placement) {
    const std::string& unitId = _entity->Config->ReplaceObsoleteReward;
    const auto* unit = unitId.empty() ? nullptr : _services->Configs.Get<RewardUnitConfig>(unitId);
    if (!unit) return nullptr;
    rewards.CalculatePrefixes(nullptr);
    auto possible = rewards.GetPossibleRewards(*unit);
    if (possible.begin() == possible.end()) return nullptr;
    const auto& [item, ids] = *possible.begin();
    if (ids.empty()) return nullptr;
    auto& bubble = ShowBubble<ResourceSourceBubbleReadyViewModel>(_services->Settings.ResourceSourceBubbleReadyTemplate,
                                                                  placement);
    bubble.Init(ids.front(), AsTap(AtOwnCell(&IEntityController::ReplaceObsoleteEntity)));
    return &bubble;
}

void EntityViewUI::ShowTimerBubble(const BubbleData& placement, Action onComplete) {
    auto& bubble = ShowBubble<ResourceSourceBubbleInProgressViewModel>(
        _services->Settings.ResourceSourceBubbleInProgressTemplate, placement);
    // Read before the move below, after which the content of onComplete is unspecified.
    bool mayComplete = onComplete != nullptr;
    if (mayComplete) bubble.Init(AsTap(std::move(onComplete)));
    FollowTimer(bubble, [&bubble, mayComplete, &services = *_services, entity = _entity](const TimeInfo& time) {
        bubble.Time.SetAndNotify(time);
        // Checked on every tick, so the button appears once the time left reaches the free limit.
        bubble.IsWithCompleteButton = mayComplete && IsFreeToComplete(services, *entity);
    });
}

void EntityViewUI::ShowSuperWorkerTimer() {
    auto& bubble = ShowBubble<SuperWorkerInProgressViewModel>(Services().Settings.SuperWorkerInProgress);
    FollowTimer(bubble, [&bubble](const TimeInfo& time) { bubble.Time.SetAndNotify(time); });
}

void EntityViewUI::ShowSuperWorkerOffer() {
    ShowBubble<EntityBubbleCanUseSuperWorkerViewModel>(_services->Settings.EntityBubbleCanUseSuperWorkerTemplate);
}

Task<> EntityViewUI::CompleteAtOnce() {
    // This isn't a coroutine, so the bubbles are gone before the task is even created, not when it
    // is awaited.
    DestroyStateUI();
    return CompleteForFree(*_services, _entity);
}

bool EntityViewUI::IsTimerWorthShowing() const {
    // Inclusive: a countdown with exactly the minimum left is still shown.
    return _entity->Get<IUpdatableEntity>().TimeLeft >= _services->Settings.MinUpdatableTimeToShowTimer;
}

void EntityViewUI::FollowTimer(Component& bubble, std::function<void(const TimeInfo&)> show) {
    // The ticker lives on the bubble's own object, so it ends with the bubble, and "show" may
    // refer to the bubble by reference.
    auto& ticker = bubble.Owner().Add<BubbleTicker>();
    ticker.Tick = [entity = _entity, show = std::move(show)] { show(TimeOf(*entity)); };
    // Once by hand, so that the bubble has its time before the next frame.
    ticker.Tick();
}

}  // namespace game
