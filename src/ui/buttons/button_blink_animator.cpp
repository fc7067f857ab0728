#include "engine/animation/animator.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"

namespace game {

using namespace engine;

// Sets the animator's trigger "Trigger" at regular intervals. It is made for animators/blink.
class ButtonBlinkAnimator : public Component, public IUpdated {
public:
    void OnUpdate() override {
        _timer -= FrameLoop::Current().Clock().Delta;
        if (_timer >= 0) return;
        _timer = cooldown;
        animator->SetTrigger("Trigger");
    }

    RECORD_FROM(Component, ButtonBlinkAnimator, animator, cooldown)

private:
    void OnEnabled() override { _timer = cooldown; }

    Ref<Animator> animator;
    float cooldown = 3;
    float _timer = 0;
};

}  // namespace game

DEFINE_COMPONENT(game::ButtonBlinkAnimator)
