#pragma once

#include <string>

#include "engine/scene/component.h"

namespace game {

// Information that an animation doesn't have.
struct AnimationData {
    bool IsBigMerge = false;
};

// Selects the variant of an effect, because an animation only calls the effect's general name.
class AnimationPreprocessor : public engine::Component {
public:
    RECORD_FROM(engine::Component, AnimationPreprocessor)

    virtual std::string PreprocessAnimationName(const AnimationData&, std::string name) const { return name; }
    virtual std::string PreprocessEffectsName(const AnimationData&, std::string name) const { return name; }
    virtual std::string PreprocessObjectName(const AnimationData&, std::string name) const { return name; }
};

class MergeEffectsPreprocessor final : public AnimationPreprocessor {
public:
    RECORD_FROM(AnimationPreprocessor, MergeEffectsPreprocessor)

    std::string PreprocessEffectsName(const AnimationData& data, std::string name) const override {
        return name == "Merge" ? name + (data.IsBigMerge ? "_5" : "_3") : name;
    }
};

}  // namespace game
