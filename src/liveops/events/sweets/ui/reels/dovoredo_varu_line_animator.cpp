/*
 * Moves the pictures of a drum along a curve and lands on the chosen one. SpinTo fixes the whole
 * distance in advance, OnUpdate turns elapsed time into an offset, and Place lays out the pictures
 * for it. Init must come first, as the distance depends on the number of pictures.
 */
#include "liveops/events/sweets/ui/reels/dovoredo_varu_line_animator.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/loop/frame_loop.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/layout/frame.h"

DEFINE_RECORD(game::SpinAnimation)
DEFINE_COMPONENT(game::DovoredoVaruLineAnimator)

namespace game {

using namespace engine;

void DovoredoVaruLineAnimator::Init(std::vector<Ref<Object>> pictures) {
    _pictures = std::move(pictures);
    Stop();
}

void DovoredoVaruLineAnimator::SpinTo(int index, SpinAnimationType type, float pause, std::function<void()> onFinish) {
    auto spin = std::ranges::find(_animations, type, &SpinAnimation::Type);
    // This points into _animations, so that list must not change during a spin. An empty list
    // makes at(0) throw.
    _spin = spin == _animations.end() ? &_animations.at(0) : &*spin;
    _onFinish = std::move(onFinish);
    _firstIndex = std::exchange(_shownIndex, index);
    // Going from picture 3 to 1 on a drum of 7 with 4 turns gives 3 - 1 + 28 = 30, which brings
    // picture 1 to the middle after the full turns.
    _distance = _firstIndex - index + _spin->SpinPower * static_cast<int>(_pictures.size());
    _time = -_spin->Delay - pause;
    _offset = 0;
}

void DovoredoVaruLineAnimator::Stop() {
    _spin = nullptr;
    _onFinish = nullptr;
    _speed = 0;
    // SpinTo has already stored the target in _shownIndex, so stopping early jumps to the target.
    _firstIndex = _shownIndex;
    Place(0);
}

void DovoredoVaruLineAnimator::OnUpdate() {
    if (!_spin) return;
    const float delta = FrameLoop::Current().Clock().Delta * _speedScale;
    _time += delta;
    if (_time < 0 || delta <= 0) return;
    if (_time >= _spin->Way.Length()) {
        // Stop clears the callback, so it is taken out first. It runs last so that it can start a
        // new spin that Stop does not wipe out.
        auto onFinish = std::move(_onFinish);
        Stop();
        return onFinish();
    }
    const float offset = _spin->Way.At(_time) * static_cast<float>(_distance);
    _speed = (offset - std::exchange(_offset, offset)) / delta;
    Place(offset);
}

void DovoredoVaruLineAnimator::Place(float offset) {
    const auto count = static_cast<float>(_pictures.size());
    for (size_t i = 0; i < _pictures.size(); ++i) {
        // The place relative to the middle of the drum, by the shorter way round.
        float place = static_cast<float>(_firstIndex) - static_cast<float>(i) - offset;
        // With 7 pictures, a place of 5 becomes 5 - 7 = -2.
        place -= std::round(place / count) * count;
        Object& picture = *_pictures[i];
        const Vector2 home = Frame::Of(picture).Home();
        picture.SetLocalPosition({home.X, home.Y + place * static_cast<float>(offsetInterval)});
    }
}

}  // namespace game
