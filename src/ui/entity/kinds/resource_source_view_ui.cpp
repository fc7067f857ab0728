/*
 * Follows a resource source through its cycle: uses while idle, a countdown while it works, then
 * the reward. The base class compares the result of DeriveState with the previous state and lets
 * CreateBubbles fill in the new one. Timer and ready bubbles are removed by the base, but the idle
 * bubble is held in _bubbleIdle, and this class must destroy it itself. Between OnInit and
 * OnCleanup, wallet changes update the resources in that bubble.
 */
#include "ui/entity/kinds/resource_source_view_ui.h"

#include "controllers/i_entity_controller.h"
#include "engine/scene/define_component.h"
#include "features/production/views/resource_source_view_visual.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/bubbles/resource_source_bubble_idle_view_model.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_RECORD(game::ResourceSourceViewUI::BubblesData)
DEFINE_COMPONENT(game::ResourceSourceViewUI)

using namespace engine;

namespace game {

void ResourceSourceViewUI::OnInit() {
    UpdateWithFreeCells();
    Services().Wallet.OnCurrencyChanged.Add(*this, [this](const std::string&) { CountResources(); });
}

ProducingState ResourceSourceViewUI::DeriveState() const {
    const auto& timer = Entity()->Get<IUpdatableEntity>();
    // A finished timer counts as Ready even if it is still marked active. With neither flag set,
    // the source is Idle.
    return timer.IsFinished ? State::Ready : timer.IsActive ? State::InProgress : State::Idle;
}

void ResourceSourceViewUI::CreateBubbles(State state) {
    if (!IsOnBoard()) return;
    switch (state) {
        case State::None: break;
        case State::Idle: ShowIdleBubble(); break;
        case State::InProgress:
            if (IsTimerWorthShowing()) ShowTimerBubble(Bubbles.InProgress, [this] { return CompleteAtOnce(); });
            break;
        case State::Ready: ShowReadyBubble(Bubbles.Ready, AtOwnCell(&IEntityController::FinishProducing)); break;
    }
}

void ResourceSourceViewUI::ShowIdleBubble() {
    // On a barrage the bubble may have outlived DestroyStateUI. Without this check, a second one
    // would be created over it.
    if (_bubbleIdle) return;
    const auto& source = Entity()->Get<ResourceSourceComponent>();
    _bubbleIdle = Services().Factory.Create<ResourceSourceBubbleIdleViewModel>(
        Services().Settings.ResourceSourceBubbleIdleTemplate, UIParent(), Bubbles.Idle);
    _bubbleIdle->UpdateProgress(source.CurrentLevel, source.MaxLevel);
    CountResources();
    _bubbleIdle->Init(source.MaxLevel);
}

void ResourceSourceViewUI::CountResources() {
    // The wallet also changes while no idle bubble exists, so the check is needed.
    if (_bubbleIdle) _bubbleIdle->UpdateResources(Entity()->Get<ResourceSourceComponent>().RequiredResources);
}

void ResourceSourceViewUI::DestroyStateUI() {
    EntityViewUI::DestroyStateUI();
    const auto* visual = Owner().Get<ResourceSourceViewVisual>();
    // Clear() resets the state only after this call, so when a popup opens over an idle barrage,
    // the state here is still Idle and the bubble stays.
    bool keepsIdleBubble = visual && visual->IsBarrage && CurrentState() == State::Idle;
    if (_bubbleIdle && !keepsIdleBubble) _bubbleIdle->Owner().Destroy();
}

void ResourceSourceViewUI::OnCleanup() {
    EntityViewUI::OnCleanup();
    // The exception for a barrage doesn't hold at cleanup, so the bubble goes in any state.
    if (_bubbleIdle) _bubbleIdle->Owner().Destroy();
    Services().Wallet.OnCurrencyChanged.RemoveAllOf(*this);
}

}  // namespace game
