/*
 * Draws the steps and roads of the tour's map from the statuses in the show's graph. A step
 * listens to its graph node, redraws itself when the status changes and then asks its assigned
 * roads to do the same. A road has no status of its own in the graph and derives one from the
 * steps at its ends, so both must have been through Init before it is updated.
 */
#include "liveops/events/tour/ui/pelko_show_road_views.h"

#include <algorithm>
#include <utility>

#include "economy/rewards/reward_processor.h"
#include "engine/animation/animator.h"
#include "engine/log/log.h"
#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/canvas_group.h"
#include "liveops/events/tour/ui/pelko_show_rewards.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"

DEFINE_COMPONENT(game::PelkoShowRoadElement)
DEFINE_COMPONENT(game::PelkoShowRoadViewModel)
DEFINE_COMPONENT(game::PelkoShowStepViewModel)

namespace game {

using namespace engine;

void PelkoShowRoadElement::Draw(RoadElementStatus status, bool isAnimated) {
    using enum RoadElementStatus;
    // A fade left running would keep changing the alpha and switch the object off at its end, even
    // if the element has to be visible again.
    _fade.Kill();
    IsAvailable = status == Available;
    if (status == Hided && isAnimated) {
        // The object must stay active until the fade ends, so this path returns early and leaves
        // the picture as it was.
        _fade = FadeTo(*canvasGroup, 0, animationDuration).OnComplete([this] { Owner().SetActive(false); });
        return;
    }
    Owner().SetActive(status != Hided);
    canvasGroup->Alpha = 1;
    // Current and Unavailable share the default sprite.
    Picture = status == Available ? activeSprite : status == Completed ? completedSprite : defaultSprite;
}

void PelkoShowRoadViewModel::UpdateVisuals(bool isAnimated) {
    using enum RoadElementStatus;
    const RoadElementStatus from = Prev->Status(), to = Next->Status();
    // The two steps change status one after the other during a move, so this pair can be a passing
    // state; the road keeps its look until the step behind is updated.
    if (from == Current && (to == Current || to == Completed)) return;
    RoadElementStatus status = Unavailable;
    if (from == Hided || to == Hided) {
        status = Hided;
    } else if (from == Current || from == Completed) {
        // From Current, the road copies the next step: Available gives Available. From Completed
        // it is Completed whatever visible step follows, and a start that is not yet reached
        // leaves Unavailable.
        status = from == Current ? to : Completed;
    }
    // Redraws only on a change. The first call finds an empty optional, which differs from any
    // status, so it always draws.
    if (std::exchange(_status, status) != status) Draw(status, isAnimated);
}

void PelkoShowStepViewModel::Construct(IConfigManager& configs, RewardProcessor& rewards) {
    _configs = &configs;
    _rewards = &rewards;
}

void PelkoShowStepViewModel::Init(PelkoShowStep& step, std::function<void(const std::string&)> onTap) {
    // Init runs again when the window is rebuilt; without this, the step would answer each change
    // twice.
    if (_step) _step->OnStatusChanged.RemoveAllOf(*this);
    _step = &step;
    _onTap = std::move(onTap);
    SetUpRewards();
    step.OnStatusChanged.Add(*this, [this](RoadElementStatus) { UpdateVisuals(true); });
}

RewardEntries PelkoShowStepViewModel::Rewards() const {
    RewardEntries rewards = CombineResources(_step->Config.RewardsIDs, _step->Config.RewardsCounts);
    return _rewards->PreProcessRewards(rewards);
}

void PelkoShowStepViewModel::SetUpRewards() {
    // Cleared before the early returns, so a step already reached, or one without rewards, keeps
    // no layout from an earlier Init.
    _placeholder = nullptr;
    for (const auto& placeholder : placeholders) placeholder->Owner().SetActive(false);
    const bool isAhead = Status() == RoadElementStatus::Unavailable || Status() == RoadElementStatus::Available;
    const RewardEntries rewards = Rewards();
    if (!isAhead || rewards.empty()) return;

    auto fitting = std::ranges::find_if(placeholders, [&rewards](const auto& one) { return one->Fits(rewards); });
    // Without a matching layout the step stays usable: it logs the counts and shows no rewards,
    // and Placeholder returns null.
    if (fitting == placeholders.end()) {
        const int currencies = CountCurrencies(rewards);
        return LogError(
            Format("Cannot initialize reward in pelkoShow since there is no reward placeholder. "
                   "required slots is {0} currencies and {1} entities.",
                   currencies, std::ssize(rewards) - currencies));
    }
    _placeholder = *fitting;
    _placeholder->Fill(rewards, *_configs);
}

void PelkoShowStepViewModel::UpdateVisuals(bool isAnimated) {
    Draw(Status(), isAnimated);
    for (const auto& road : AssignedRoads) road->UpdateVisuals(isAnimated);
}

void PelkoShowStepViewModel::AnimateRewardsJump() { rewardsAnimator->Play("Hop"); }

}  // namespace game
