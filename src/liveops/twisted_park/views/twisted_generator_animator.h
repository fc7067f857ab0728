#pragma once

#include <string>
#include <vector>

#include "engine/graphics/material_ref.h"
#include "engine/math/color.h"
#include "engine/motion/ease.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class Skeleton;
class SpriteRenderer;
}  // namespace engine

namespace game {

// One figure of a twisted source, and the material that colours it while the source's area is locked.
struct MaterialOverrideGroup {
    engine::Ref<engine::Skeleton> SkeletonRenderer;
    std::string BaseMaterial;
    engine::MaterialRef OverrideMaterial;
    RECORD(MaterialOverrideGroup, SkeletonRenderer, BaseMaterial, OverrideMaterial)
};

// Colours a twisted source while its area is locked.
class TwistedGeneratorAnimator final : public engine::Component {
public:
    void SetState(bool isTwisted);

    RECORD_FROM(engine::Component, TwistedGeneratorAnimator, _platformRenderer, _groups, baseColor, twistedColor, Delay,
                Duration, Ease)

private:
    void OnCreated() override;
    engine::Tween ColourTo(const engine::MaterialRef& material, engine::Color target) const;

    engine::Ref<engine::SpriteRenderer> _platformRenderer;
    std::vector<MaterialOverrideGroup> _groups;
    engine::Color baseColor;
    engine::Color twistedColor;
    float Delay = 0;
    float Duration = 0;
    engine::Ease Ease{};
    bool _currentState = false;
};

}  // namespace game
