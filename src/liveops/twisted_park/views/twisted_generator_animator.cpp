#include "liveops/twisted_park/views/twisted_generator_animator.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"

DEFINE_RECORD(game::MaterialOverrideGroup)
DEFINE_COMPONENT(game::TwistedGeneratorAnimator)

namespace game {

using namespace engine;

void TwistedGeneratorAnimator::OnCreated() {
    _platformRenderer->Material.Own();
    for (MaterialOverrideGroup& group : _groups) group.OverrideMaterial.Own();
}

void TwistedGeneratorAnimator::SetState(bool isTwisted) {
    if (std::exchange(_currentState, isTwisted) == isTwisted) return;
    KillTweensOf(*this);
    const Color target = isTwisted ? twistedColor : baseColor;
    for (const MaterialOverrideGroup& group : _groups) {
        if (isTwisted)
            group.SkeletonRenderer->MaterialOverrides.try_emplace(group.BaseMaterial, group.OverrideMaterial);
        Tween tween = ColourTo(group.OverrideMaterial, target);
        if (isTwisted) continue;
        tween.OnComplete([skeleton = group.SkeletonRenderer, material = group.BaseMaterial] {
            if (skeleton) skeleton->MaterialOverrides.erase(material);
        });
    }
    ColourTo(_platformRenderer->Material, target);
}

Tween TwistedGeneratorAnimator::ColourTo(const MaterialRef& material, Color target) const {
    return PropertyTo(material, "Tint", target, Duration).Delay(Delay).Ease(Ease).BoundTo(*this);
}

}  // namespace game
