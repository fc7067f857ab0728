/*
 * Draws the map's areas, clouds, background and tutorial element, mostly by firing animator
 * triggers. ViewStateOf turns an area's index and the saved visual data into a state. SetState
 * then shows that state directly, while UpdateState plays the change to it. Areas and clouds
 * remember a state, so a change that was already played isn't played again.
 */
#include "liveops/twisted_park/ui/park_map/twisted_park_map_elements.h"

#include <stdexcept>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "liveops/twisted_park/ui/shown_moment.h"
#include "save/sections/twisted_park_data.h"

DEFINE_COMPONENT(game::TwistedParkMapAreaAnimator)
DEFINE_COMPONENT(game::TwistedParkMapAreaViewModel)
DEFINE_COMPONENT(game::TwistedParkMapCloudViewModel)
DEFINE_COMPONENT(game::TwistedParkMapBackgroundViewModel)
DEFINE_COMPONENT(game::TwistedParkHealNewAreasAnimator)

namespace game {

using namespace engine;
using enum TwistedParkAreaViewState;

namespace {

[[noreturn]] void ThrowNoState(std::string_view argument, TwistedParkAreaViewState state) {
    throw std::out_of_range(Format("{0}: the park's map draws no state {1}", argument, static_cast<int>(state)));
}

}  // namespace

TwistedParkAreaViewState ViewStateOf(int areaIndex, const TwistedVisualData& shown) {
    // The order of the checks decides. With healed 2, current 3 and revealed 5, areas 1 and 2 are
    // Healed, 3 is Current, 4 and 5 are Locked, and 6 is UnRevealed.
    if (areaIndex <= shown.LastHealedIndex) return Healed;
    if (areaIndex == shown.CurrentIndex) return Current;
    return areaIndex <= shown.LastRevealedIndex ? Locked : UnRevealed;
}

void TwistedParkMapAreaAnimator::SetState(TwistedParkAreaViewState state) {
    switch (state) {
        case Healed: return _animator->SetTrigger("IsHealed");
        case Current: return _animator->SetTrigger("IsCurrent");
        // These two have no trigger, so the animator is left as it is.
        case UnRevealed:
        case Locked: return;
    }
    // The states listed above all return, so only a value that the switch doesn't name gets here.
    ThrowNoState("state", state);
}

Task<> TwistedParkMapAreaAnimator::UpdateState(TwistedParkAreaViewState newState, CancelToken token) {
    switch (newState) {
        case Healed:
            _animator->SetTrigger("ToHealed");
            co_await ShownMoment(healAnimationDuration, token, *this);
            co_return;
        case Current:
            _animator->SetTrigger("ToCurrent");
            co_await ShownMoment(currentAnimationDuration, token, *this);
            co_return;
        case UnRevealed:
        case Locked: co_return;
    }
    ThrowNoState("newState", newState);
}

void TwistedParkMapAreaViewModel::SetState(TwistedParkAreaViewState state) {
    _currentState = state;
    _animator->SetState(state);
}

Task<> TwistedParkMapAreaViewModel::UpdateState(TwistedParkAreaViewState newState, CancelToken token) {
    // The new state is stored before the animation starts, so CurrentState is right during the
    // wait, and a repeated call with the same state returns at once.
    if (std::exchange(_currentState, newState) != newState) co_await _animator->UpdateState(newState, token);
}

void TwistedParkMapCloudViewModel::SetState(TwistedParkAreaViewState state) {
    // Only the first call records the state. Later calls change just the visibility, so
    // UpdateState still knows whether the cloud has been opened.
    if (!std::exchange(_isInited, true)) _currentState = state;
    ShowCloud(state == UnRevealed);
}

void TwistedParkMapCloudViewModel::UpdateState(TwistedParkAreaViewState state) {
    // Only the step from UnRevealed to another state plays the opening. A second call with Current
    // finds Current recorded and merely hides the cloud.
    if (state == UnRevealed || _currentState != UnRevealed) return ShowCloud(state == UnRevealed);
    _currentState = state;
    _animator->SetTrigger("Play");
}

void TwistedParkMapCloudViewModel::ShowCloud(bool isShown) {
    _isUnRevealed = isShown;
    // The field is a plain bool, so bindings have to be told by hand once the new value is set.
    OnPropertyChanged("IsUnRevealed");
}

void TwistedParkMapBackgroundViewModel::UpdateState(TwistedParkAreaViewState state) {
    // The background knows only healed or not, so the other states look alike.
    _isHealed = state == Healed;
    OnPropertyChanged("IsHealed");
}

void TwistedParkHealNewAreasAnimator::SetHidden() { _animator->SetTrigger("Hidden"); }

Task<> TwistedParkHealNewAreasAnimator::PlayShow(CancelToken token) {
    _animator->SetTrigger("Open");
    // This isn't a coroutine: the trigger fires on the call itself, and the returned task covers
    // only the wait.
    return ShownMoment(openDuration, std::move(token), *this);
}

Task<> TwistedParkHealNewAreasAnimator::PlayHide(CancelToken token) {
    _animator->SetTrigger("Close");
    return ShownMoment(closeDuration, std::move(token), *this);
}

}  // namespace game
