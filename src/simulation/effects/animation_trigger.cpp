/*
 * Turns keys into effect names, and does the pooled part of playing effects. Find, in the header,
 * asks Resolve for the name, looks it up, and calls ReportMissing if the dictionary doesn't have
 * it. SpawnAnimator takes a copy from the pool and starts it; DespawnLater is the other half,
 * which returns a copy after a delay.
 */
#include "simulation/effects/animation_trigger.h"

#include "engine/log/log.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "framework/pools/object_pool_manager.h"
#include "framework/pools/poolable_effects.h"
#include "framework/utils/colored.h"

DEFINE_COMPONENT(game::AnimationPreprocessor)
DEFINE_COMPONENT(game::MergeEffectsPreprocessor)
DEFINE_COMPONENT(game::AnimationTrigger)

namespace game {

using namespace engine;

namespace {

struct EffectKindTraits {
    std::string_view Playing;
    std::string_view Missing;
    // A pointer to a virtual method, so a call through it still reaches the override in the actual
    // preprocessor.
    std::string (AnimationPreprocessor::*Preprocess)(const AnimationData&, std::string) const;
};

// In the order of AnimationTrigger::Kind.
constexpr EffectKindTraits kEffectKinds[] = {
    {"Playing particles", "Can't play particles", &AnimationPreprocessor::PreprocessEffectsName},
    {"Playing animation", "Can't play animation", &AnimationPreprocessor::PreprocessAnimationName},
    {"Enabling object", "Can't enable", &AnimationPreprocessor::PreprocessObjectName},
};

}  // namespace

std::string AnimationTrigger::Resolve(Kind kind, std::string_view key) const {
    const EffectKindTraits& traits = kEffectKinds[static_cast<int>(kind)];
    if (EnableLog) LogError(Format("{0} {1}", traits.Playing, key));
    // Data must be set before the key arrives. With a MergeEffectsPreprocessor, the particles key
    // "Merge" becomes "Merge_5" if IsBigMerge is true, and "Merge_3" if not. Without a
    // preprocessor, the key itself is the name.
    return Preprocessor ? (*Preprocessor.*traits.Preprocess)(Data, std::string(key)) : std::string(key);
}

void AnimationTrigger::ReportMissing(Kind kind, std::string_view name) {
    // This is the name after preprocessing, so a missing "Merge" may be reported as "Merge_3".
    LogError(Format("{0} {1}. Key not found", kEffectKinds[static_cast<int>(kind)].Missing, Colored(name, "yellow")));
}

PoolableObject& AnimationTrigger::SpawnAnimator(const TemplateRef& source) const {
    PoolableAnimator& burst = PoolableAnimator::Spawn(*source, *ObjectParent);
    burst.Animator->SetTrigger("Default");
    return burst;
}

void AnimationTrigger::DespawnLater(PoolableObject& effect) {
    After(kSelfDisableTime, [&effect] { effect.Despawn(); }).BoundTo(effect);
}

void AnimationTrigger::DisposePools(const std::map<std::string, TemplateRef>& templates) {
    for (const auto& [key, source] : templates) ObjectPoolManager::Instance().GetPool(*source).Dispose();
}

}  // namespace game
