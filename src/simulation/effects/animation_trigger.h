#pragma once

#include <string>
#include <string_view>

#include "simulation/effects/animation_preprocessor.h"
#include "simulation/effects/effect_dictionaries.h"

namespace game {

class PoolableObject;

// Plays effects by their keys, for animations and for code. An unknown key is logged.
class AnimationTrigger : public engine::Component {
public:
    // After this many seconds, an effect is hidden.
    static constexpr float kSelfDisableTime = 3;

    engine::Ref<AnimationPreprocessor> Preprocessor;  // may be null
    bool EnableLog = false;
    engine::Ref<engine::Object> ObjectParent;  // the parent of pooled effects
    RECORD_FROM(engine::Component, AnimationTrigger, Preprocessor, EnableLog, ObjectParent)

    AnimationData Data;

protected:
    enum class Kind { Particles, Animation, Object };

    // The effect that the key stands for at the moment; null when there is none.
    template <class Dictionary>
    const typename Dictionary::mapped_type* Find(const Dictionary& effects, Kind kind, std::string_view key) const {
        const std::string name = Resolve(kind, key);
        if (auto found = effects.find(name); found != effects.end()) return &found->second;
        ReportMissing(kind, name);
        return nullptr;
    }

    PoolableObject& SpawnAnimator(const engine::TemplateRef& source) const;
    static void DespawnLater(PoolableObject& effect);
    static void DisposePools(const std::map<std::string, engine::TemplateRef>& templates);

private:
    std::string Resolve(Kind kind, std::string_view key) const;
    static void ReportMissing(Kind kind, std::string_view name);
};

}  // namespace game
