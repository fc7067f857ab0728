#pragma once

#include <map>

#include "engine/graphics/sprite_ref.h"
#include "engine/scene/component.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

// From a picture's longest side, in hundredths of a world unit, to the scale of pictures at least that large.
using RewardSizeDictionary = std::map<int, float>;

// The picture of one reward in a reward object. Large pictures shrink more than small ones.
class RewardIconView final : public engine::Component {
public:
    engine::Ref<engine::Object> ViewTransform;
    engine::Ref<engine::SpriteRenderer> Icon;
    RewardSizeDictionary ScaleDictionary;
    float DefaultScale = 1;
    RECORD_FROM(engine::Component, RewardIconView, ViewTransform, Icon, ScaleDictionary, DefaultScale)

    void SetSprite(engine::SpriteRef sprite);
    void UpdateScale();
};

}  // namespace game
