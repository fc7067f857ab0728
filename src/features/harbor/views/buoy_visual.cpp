/*
 * Shows a buoy with a countdown bubble in place of a ship. Init must come before the rest, as it
 * supplies the ship and makes the bubble, hidden at first. PlayAppear and PlayDisappear share one
 * sequence, so the latest call wins, and OnUpdate feeds the bubble while the buoy is active.
 */
#include "features/harbor/views/buoy_visual.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/resource_source_bubble_in_progress_view_model.h"
#include "ui/entity/ui_view_factory.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::BuoyVisual)

namespace game {

using namespace engine;

void BuoyVisual::Init(ShipPtr ship) {
    _ship = std::move(ship);
    // A repeated Init would otherwise leave the old bubble behind.
    if (_bubble) _bubble->Owner().Destroy();
    _bubble = _factory->Create<ResourceSourceBubbleInProgressViewModel>(
        _settings->ResourceSourceBubbleInProgressTemplate, *uiParent);
    SetUIState(false);
}

void BuoyVisual::PlayAppear(bool withDelay) {
    // Set at once, so the time is already current when the bubble comes up. With appearDelay 2 and
    // appearUIDelay 0.5, that is after 2.5 seconds.
    _isActive = true;
    _sequence.Kill();
    _sequence = Sequence()
                    .Wait(withDelay ? appearDelay : 0)
                    .Call([this] { animator->SetTrigger("Appear"); })
                    .Wait(appearUIDelay)
                    .Call([this] { SetUIState(true); })
                    .BoundTo(*this);
}

void BuoyVisual::PlayDisappear(bool withDelay) {
    _isActive = false;
    // Killed so that a pending Appear cannot fire after this Disappear.
    _sequence.Kill();
    _sequence = After(withDelay ? disappearDelay : 0, [this] {
                    animator->SetTrigger("Disappear");
                    SetUIState(false);
                }).BoundTo(*this);
}

void BuoyVisual::SetMaskState(bool isShown) { maskObject->SetActive(isShown); }

void BuoyVisual::SetUIState(bool isShown) {
    if (_bubble) _bubble->Owner().SetActive(isShown);
}

void BuoyVisual::OnUpdate() {
    if (_isActive && _bubble)
        _bubble->Time =
            TimeInfo{TimeSpan::FromSeconds(_ship->TotalTime), WholeSecondsLeft(TimeSpan::FromSeconds(_ship->TimeLeft))};
}

}  // namespace game
