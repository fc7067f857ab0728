/*
 * Switches the wheel between looks, each a set of canvas groups and a background tint. SetLevel
 * either swaps them at once or starts a sequence that fades the new look in over the old and only
 * then fades the old one out. Both ways kill the change in progress before they touch the groups.
 */
#include "liveops/events/sand/ui/lottery_wheel_view_model.h"

#include <algorithm>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/log/log.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/widgets/image.h"

DEFINE_COMPONENT(game::LotteryWheelViewModel)
DEFINE_RECORD(game::LotteryWheelViewModel::VisualElements)

namespace game {

using namespace engine;

namespace {

void ShowAll(const std::vector<Ref<CanvasGroup>>& groups, bool isShown) {
    for (const auto& group : groups) {
        // Hidden groups get full alpha too, since a fade cut short may have left them half
        // transparent.
        group->Alpha = 1;
        group->Owner().SetActive(isShown);
    }
}

}  // namespace

// A level without a look is logged and changes nothing, _level included.
void LotteryWheelViewModel::SetLevel(int level, bool immediately) {
    if (level < 0 || level >= std::ssize(visualElements))
        return LogError(Format("Visuals for level {0} not found! Using default.", level));
    const int previous = std::exchange(_level, level);
    // On the first call previous is -1, and there is no look to fade from.
    if (immediately || previous < 0) {
        SetLevelVisuals(visualElements[level]);
    } else {
        AnimateLevelChange(visualElements[previous], visualElements[level]);
    }
}

void LotteryWheelViewModel::SetLevelVisuals(const VisualElements& to) {
    _change.Kill();
    // Hiding everything before showing the target leaves the parts shared with other looks
    // switched on.
    for (const VisualElements& look : visualElements) ShowAll(look.Elements, false);
    ShowAll(to.Elements, true);
    background->Tint = to.BackColor;
}

void LotteryWheelViewModel::AnimateLevelChange(const VisualElements& from, const VisualElements& to) {
    _change.Kill();
    Sequence change;
    for (const auto& group : to.Elements) {
        if (group->Owner().IsSwitchedOn()) continue;
        group->Alpha = 0;
        group->Owner().SetActive(true);
        change.Insert(preSequenceDelay, FadeTo(*group, 1, transitionDuration));
    }
    change.Insert(preSequenceDelay, TintTo(*background, to.BackColor, transitionDuration));
    // With a delay of 1 and a transition of 0.5, the old look starts to go at 1.5 seconds, once
    // the new one covers it. The lambda keeps references into visualElements, so that vector
    // mustn't be resized meanwhile.
    change.CallAt(preSequenceDelay + transitionDuration, [this, &from, &to] {
        AnimateLevelDeactivation(from, to);
        stage->Play("LvlUp");
    });
    _change = change.BoundTo(*this);
}

void LotteryWheelViewModel::AnimateLevelDeactivation(const VisualElements& from, const VisualElements& to) {
    for (const auto& group : from.Elements) {
        // A part that the new look also uses has to stay.
        if (std::ranges::count(to.Elements, group) > 0) continue;
        FadeTo(*group, 0, transitionDuration).OnComplete([group] { group->Owner().SetActive(false); });
    }
}

}  // namespace game
