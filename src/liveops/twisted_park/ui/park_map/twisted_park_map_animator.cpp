/*
 * Plays on the map what the saved VisualData doesn't show yet. InitState draws the saved state,
 * then UpdateState queues the areas that are healed but not drawn so, and starts StartPlay. That
 * shows the tutorial, the clouds or the next area, and hands over to PlayNext. Each PlayHeal calls
 * PlayNext again, so waiting heals follow one another. The waits take the token of the current
 * _cancel, which is what CancelAnimation cancels.
 */
#include "liveops/twisted_park/ui/park_map/twisted_park_map_animator.h"

#include <algorithm>
#include <ranges>

#include "engine/scene/define_component.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/twisted_park/areas/twisted_progress_commands.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service.h"
#include "liveops/twisted_park/i_twisted_daily_rewards_service.h"
#include "liveops/twisted_park/ui/daily/twisted_park_daily_rewards_animator.h"
#include "liveops/twisted_park/ui/park_map/twisted_park_map_arrow.h"
#include "liveops/twisted_park/ui/park_map/twisted_park_map_elements.h"
#include "liveops/twisted_park/ui/shown_moment.h"
#include "map/areas/area.h"

DEFINE_COMPONENT(game::TwistedParkMapAnimator)

namespace game {

using namespace engine;

namespace {

// A cloud's UpdateState returns no task to wait for, so PlayClouds waits this fixed time instead.
constexpr float kCloudsDuration = 0.667f;

}  // namespace

void TwistedParkMapAnimator::Construct(TwistedParkDataProvider& data, ICommandsProcessor& commands,
                                       ITwistedDailyRewardsService& daily, ITwistedAreaService& park,
                                       ParkHealingLiveOpsService& parkEvents) {
    _data = &data;
    _commands = &commands;
    _daily = &daily;
    _park = &park;
    _parkEvents = &parkEvents;
}

bool TwistedParkMapAnimator::HasHealedAreas() const { return !_data->Data->AreasData.HealedAreasIndices.empty(); }

void TwistedParkMapAnimator::InitState() {
    const TwistedVisualData& shown = _data->Data->VisualData;
    // Clouds pair with areas by position. With fewer clouds than areas, at() throws.
    for (size_t i = 0; i < _areas.size(); ++i) {
        const TwistedParkAreaViewState state = ViewStateOf(_areas[i]->AreaIndex(), shown);
        _areas[i]->SetState(state);
        _clouds.at(i)->SetState(state);
    }
    if (shown.LastRevealedIndex == 0 && !HasHealedAreas()) _healNewAreasAnimator->SetHidden();
    if (shown.HealedAreasCount > 0) {
        _healNewAreasAnimator->SetHidden();
        const auto& areas = _park->Areas();
        // If the last area has index 4, a LastHealedIndex of 4 gives the final idle and 3 the
        // normal one. The empty check keeps back() off an empty list.
        const bool isDone = !areas.empty() && shown.LastHealedIndex == areas.back()->Index;
        isDone ? _dailyRewardsAnimator->SetIdleFinal() : _dailyRewardsAnimator->SetIdle();
    }
    if (_park->IsAllAreasHealed() || !_parkEvents->IsActive()) {
        _arrow->SetHiddenState();
    } else {
        // An index below 1 means that no current area has been shown yet, so the arrow starts at
        // the first one, which has to exist.
        _arrow->InitState(shown.CurrentIndex < 1 ? _areas.front()->AreaIndex() : shown.CurrentIndex);
    }
}

void TwistedParkMapAnimator::UpdateState() {
    // Has to come first: the loop below compares with the CurrentState that this sets from the
    // saved data.
    InitState();
    for (const auto& area : _areas) {
        const bool isHealed = std::ranges::count(_data->Data->AreasData.HealedAreasIndices, area->AreaIndex()) > 0;
        // An earlier call may have queued the area already. Without this check its heal would wait
        // twice.
        const bool isWaiting = std::ranges::count(_healAnimations, area) > 0;
        if (isHealed && !isWaiting && area->CurrentState() != TwistedParkAreaViewState::Healed)
            _healAnimations.push_back(area);
    }
    StartPlay().Forget();
}

void TwistedParkMapAnimator::CancelAnimation() {
    if (_cancel) _cancel->Cancel();
}

std::shared_ptr<Area> TwistedParkMapAnimator::LastRevealedArea() const {
    for (const auto& area : std::views::reverse(_park->Areas())) {
        if (area->IsRevealed()) return area;
    }
    return nullptr;
}

Task<> TwistedParkMapAnimator::StartPlay() {
    // Each run gets a new source, since a cancelled one would end the new waits as well.
    _cancel = std::make_unique<CancelSource>();
    co_await ShownMoment(startDelay, Token(), *this);

    const TwistedVisualData& shown = _data->Data->VisualData;
    if (shown.LastRevealedIndex == 0 && !HasHealedAreas()) co_await PlayTutorial();

    const std::shared_ptr<Area> last = LastRevealedArea();
    // An equal index means that no reveal is left to show. Shown 2 with last revealed 3 goes on to
    // the clouds, and so does a shown index of 0.
    if (shown.LastRevealedIndex != 0 && last && last->Index == shown.LastRevealedIndex) {
        const bool isCleared = !_data->Data->AreasData.UnlockedAreasIndices.empty();
        if (Ref next = TryGetNextAreaToHeal(); next && isCleared && shown.CurrentIndex == 0) co_await PlayCurrent(next);
    } else {
        co_await PlayClouds();
        // With heals waiting the arrow stays put here, because PlayRewards moves it on after a
        // heal.
        if (Ref next = TryGetNextAreaToHeal(); next && _healAnimations.empty()) co_await PlayCurrent(next);
    }
    PlayNext();
}

Task<> TwistedParkMapAnimator::PlayTutorial() {
    co_await _healNewAreasAnimator->PlayShow(Token());
    PlayNext();
}

Task<> TwistedParkMapAnimator::PlayClouds() {
    const std::shared_ptr<Area> last = LastRevealedArea();
    ShowAreaRevealCommand reveal{.AreaIndex = last ? last->Index : 0};
    co_await _commands->Execute(std::move(reveal));
    const auto& areas = _park->Areas();
    for (size_t i = 0; i < _clouds.size(); ++i) {
        // A cloud without an area at its position stays unrevealed. Clouds only tell UnRevealed
        // from the rest, so Current stands for every revealed area here.
        const bool isRevealed = i < areas.size() && areas[i]->IsRevealed();
        _clouds[i]->UpdateState(isRevealed ? TwistedParkAreaViewState::Current : TwistedParkAreaViewState::UnRevealed);
    }
    co_await ShownMoment(kCloudsDuration, Token(), *this);
}

Task<> TwistedParkMapAnimator::PlayCurrent(Ref<TwistedParkMapAreaViewModel> area) {
    ShowNextAreaToHealCommand next{.AreaIndex = area->AreaIndex()};
    // The command is awaited before anything moves, and the arrow jumps only after the area's own
    // animation.
    co_await _commands->Execute(std::move(next));
    co_await area->UpdateState(TwistedParkAreaViewState::Current, Token());
    co_await _arrow->UpdateState(area->AreaIndex(), Token());
}

Task<> TwistedParkMapAnimator::PlayHeal(Ref<TwistedParkMapAreaViewModel> area) {
    ++_playingHeals;
    ShowAreaHealCommand heal{.AreaIndex = area->AreaIndex()};
    co_await _commands->Execute(std::move(heal));
    co_await area->UpdateState(TwistedParkAreaViewState::Healed, Token());
    // Turns the area into its position in _areas, counted from 0.
    co_await PlayRewards(std::ranges::find(_areas, area) - _areas.begin());
    // Comes before the count goes down: the next heal raises it first, so
    // IsHealingAnimationPlaying doesn't turn false between two heals.
    PlayNext();
    --_playingHeals;
}

// Moves the daily gifts on: the gift of the next area appears.
Task<> TwistedParkMapAnimator::PlayRewards(size_t healed) {
    // With three areas, healed 2 gives 3: there is no next area, so the final gift shows and the
    // arrow goes. Healed 1 gives 2, and PlaySwitch gets 3, the same place counted from 1.
    const size_t nextPlace = healed + 1;
    if (nextPlace >= _areas.size()) {
        co_await _dailyRewardsAnimator->PlaySwitchToFinal(Token());
        _arrow->SetHiddenState();
        co_return;
    }
    const Ref<TwistedParkMapAreaViewModel> next = _areas[nextPlace];
    // An area whose reveal hasn't been shown yet doesn't become current.
    if (next->AreaIndex() <= _data->Data->VisualData.LastRevealedIndex) co_await PlayCurrent(next);
    if (healed == 0) {
        co_await _healNewAreasAnimator->PlayHide(Token());
        co_await _dailyRewardsAnimator->PlayFirstAppear(Token());
    } else {
        RewardEntries rewards = _daily->GetRewards(next->AreaIndex());
        co_await _dailyRewardsAnimator->PlaySwitch(std::move(rewards), static_cast<int>(nextPlace) + 1, Token());
    }
}

void TwistedParkMapAnimator::PlayNext() {
    if (_healAnimations.empty()) return;
    // Copied out before the pop, which destroys the element in the queue.
    const Ref<TwistedParkMapAreaViewModel> next = _healAnimations.front();
    _healAnimations.pop_front();
    PlayHeal(next).Forget();
}

Ref<TwistedParkMapAreaViewModel> TwistedParkMapAnimator::TryGetNextAreaToHeal() const {
    const std::shared_ptr<Area> next = _park->TryGetNextAreaToHeal();
    if (!next) return nullptr;
    // The service's areas and the map's views are separate lists joined by index. An area without
    // a view here gives null too.
    auto view = std::ranges::find(_areas, next->Index, [](const auto& area) { return area->AreaIndex(); });
    return view == _areas.end() ? nullptr : *view;
}

}  // namespace game
