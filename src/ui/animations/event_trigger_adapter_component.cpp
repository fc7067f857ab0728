/*
 * Passes the trigger name from a bound widget event straight to the Animator that the record
 * refers to, so a scene can start an animation without code of its own.
 */
#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"

namespace game {

// Lets a widget set a trigger: <Bind Clicked="@EventTriggerAdapterComponent.AnimTrigger(Wiggle)"/>
class EventTriggerAdapterComponent : public engine::Component {
public:
    void AnimTrigger(std::string_view trigger) { _animator->SetTrigger(trigger); }

    BOUND(AnimTrigger)
    RECORD_FROM(engine::Component, EventTriggerAdapterComponent, _animator)

private:
    engine::Ref<engine::Animator> _animator;
};

}  // namespace game

DEFINE_COMPONENT(game::EventTriggerAdapterComponent)
