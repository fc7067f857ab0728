#pragma once

#include <functional>
#include <vector>

#include "engine/math/curve.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

enum class SpinAnimationType { Default, Rare, Jackpot };
ENUM_NAMES(SpinAnimationType, Default, Rare, Jackpot)

struct SpinAnimation {
    SpinAnimationType Type{};
    engine::Curve Way;  // the share of the way that is done, over seconds
    float Delay = 0;
    int SpinPower = 4;  // the number of extra turns
    RECORD(SpinAnimation, Type, Way, Delay, SpinPower)
};

// Turns a drum of pictures, and stops with one of them exactly in its middle, whatever the frame times.
class DovoredoVaruLineAnimator final : public engine::Component, public engine::IUpdated {
public:
    // The pictures in their order on the drum, from the top. At first the authored one is shown.
    void Init(std::vector<engine::Ref<engine::Object>> pictures);
    // The spin starts after "pause" seconds.
    void SpinTo(int index, SpinAnimationType type, float pause, std::function<void()> onFinish);
    // Ends a spin at once, at its last picture, without calling back.
    void Stop();
    bool IsMoving() const { return _spin != nullptr; }
    // 1 is the authored speed.
    void SetSpeedScale(float scale) { _speedScale = scale; }
    // Pictures a second.
    float Speed() const { return _speed; }
    void OnUpdate() override;

    RECORD_FROM(engine::Component, DovoredoVaruLineAnimator, _animations, offsetInterval, _shownIndex, _speedScale)

private:
    // Turns the drum so many pictures past the shown one.
    void Place(float offset);

    std::vector<SpinAnimation> _animations;  // types without an entry use the first one
    int offsetInterval = 232;                // the distance between two pictures
    int _shownIndex = 3;
    float _speedScale = 1;

    std::vector<engine::Ref<engine::Object>> _pictures;
    const SpinAnimation* _spin = nullptr;
    std::function<void()> _onFinish;
    int _firstIndex = 0;
    int _distance = 0;  // in pictures
    float _time = 0;    // negative during the delay
    float _offset = 0;
    float _speed = 0;
};

}  // namespace game
