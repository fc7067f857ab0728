/*
 * Shows short texts over the machine by animating height and opacity in one tween sequence. A
 * bubble can be shown again while it is still visible, because each Show ends the running sequence
 * and starts from the bottom. The manager picks which bubbles a spin result opens.
 */
#include "liveops/events/sweets/ui/reels/dovoredo_varu_bubbles.h"

#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/layout/frame.h"

DEFINE_COMPONENT(game::DovoredoVaruBubbleViewModel)
DEFINE_COMPONENT(game::DovoredoVaruBubbleManager)

namespace game {

using namespace engine;

void DovoredoVaruBubbleViewModel::Show() {
    constexpr float kRise = 55, kMove = 0.33f;
    // Without this, the earlier sequence would go on and switch the object off in the middle of
    // the new one.
    _showing.Kill();
    Frame& frame = Frame::Of(Owner());
    const float x = frame.AnchoredPosition().X;
    auto place = [&frame, x](float y) { frame.SetAnchoredPosition({x, y}); };
    _canvasGroup->Alpha = 0;
    place(-kRise);
    Owner().SetActive(true);
    // Rise and fade-in run together. With the default stay this takes 0.33 + 0.5 + 0.33 = 1.16
    // seconds.
    _showing = Sequence()
                   .Append(Animate(-kRise, 0.f, kMove, place).Ease(Ease::Linear))
                   .Join(FadeTo(*_canvasGroup, 1, kMove).Ease(Ease::Linear))
                   .Wait(_staySeconds)
                   .Append(FadeTo(*_canvasGroup, 0, kMove).Ease(Ease::Linear))
                   .Call([this] { Owner().SetActive(false); })
                   .BoundTo(*this);
}

void DovoredoVaruBubbleViewModel::Show(int count) {
    Count = count;
    Show();
}

void DovoredoVaruBubbleManager::ShowRewardsBubbles(bool isCombo, bool hasFreeSpins, std::span<const int> counts) {
    if (isCombo) {
        if (!counts.empty()) (hasFreeSpins ? _freeSpins : _combo)->Show(counts.front());
        return;
    }
    // Counts of {2, 0, 5} open the first and third bubbles; counts beyond the last bubble are
    // ignored.
    for (size_t i = 0; i < counts.size() && i < _rewards.size(); ++i) {
        if (counts[i] > 0) _rewards[i]->Show(counts[i]);
    }
}

}  // namespace game
