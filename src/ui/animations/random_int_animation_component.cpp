/*
 * Runs a cycle of two waits on one timer. OnEnabled checks the ranges and draws the value and both
 * waits. OnUpdate then sets the parameter after the first wait and puts it back to 0 after the
 * second. _isDone and _isReverted tell which step has been reached.
 */
#include "engine/animation/animator.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/random/random.h"
#include "engine/scene/define_component.h"

namespace game {

using namespace engine;

// Varies an idle animation: after a random wait it sets an integer parameter to a random value, and after another wait
// back to 0.
class RandomIntAnimationComponent : public Component, public IUpdated {
public:
    void OnUpdate() override {
        // Both flags set means that the cycle is over. It either stays at 0 or starts again with
        // newly drawn numbers.
        if (_isDone && _isReverted) {
            if (!_isAlwaysAnimate) return;
            _isDone = _isReverted = false;
            DrawValues();
        }
        _timer += FrameLoop::Current().Clock().Delta;
        if (!_isDone && _timer > _setTimer) {
            _isDone = true;
            SetParameter(_randomValue);
        } else if (_isDone && _timer > _revertTimer) {
            // SetParameter has restarted the timer, so this wait counts from the moment the value
            // was set. With waits of 2 and 3 seconds, the value comes after 2 seconds and goes
            // after about 5.
            _isReverted = true;
            SetParameter(0);
        }
    }

    RECORD_FROM(Component, RandomIntAnimationComponent, _propertyName, _propertyValueInterval, _setIntInterval,
                _revertIntInterval, _animator, _isResetOnEnable, _isAlwaysAnimate)

private:
    void OnEnabled() override {
        if (_propertyValueInterval.X < 1) LogError("The Random smallest value must be greater than 1", Owner().Name);
        // Equal ends are allowed and give a fixed wait.
        if (_setIntInterval.Y < _setIntInterval.X || _revertIntInterval.Y < _revertIntInterval.X) {
            throw std::invalid_argument("Invalid editor random int data");
        }
        if (_setIntInterval.X < 0 || _revertIntInterval.X < 0) {
            throw std::invalid_argument("Invalid editor random int data. Start value is negative");
        }
        DrawValues();
        SetParameter(0);
        // Without the reset, a cycle that was interrupted after setting its value goes on with the
        // revert wait, counted from 0.
        if (_isResetOnEnable) _isDone = _isReverted = false;
    }

    void DrawValues() {
        // An interval of 1 to 4 gives 1, 2 or 3.
        _randomValue = Random::Shared().Below(_propertyValueInterval.X, _propertyValueInterval.Y);
        _setTimer = Random::Shared().Between(_setIntInterval.X, _setIntInterval.Y);
        _revertTimer = Random::Shared().Between(_revertIntInterval.X, _revertIntInterval.Y);
    }

    void SetParameter(int value) {
        _timer = 0;
        _animator->SetInteger(_propertyName, value);
    }

    std::string _propertyName = "Random";
    // Each of the three is written "from to": the value, without its upper end, and the two waits in seconds.
    Vector2Int _propertyValueInterval{1, 0};
    Vector2 _setIntInterval;
    Vector2 _revertIntInterval;
    Ref<Animator> _animator;
    bool _isResetOnEnable = true;
    bool _isAlwaysAnimate = true;

    int _randomValue = 0;
    float _setTimer = 0;
    float _revertTimer = 0;
    float _timer = 0;
    bool _isDone = false;
    bool _isReverted = false;
};

}  // namespace game

DEFINE_COMPONENT(game::RandomIntAnimationComponent)
