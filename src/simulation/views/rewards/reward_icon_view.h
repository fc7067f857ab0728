#pragma once

#include <map>

#include "engine/graphics/sprite_ref.h"
#include "engine/scene/component.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

// The key is the length of a picture's longer side, in hundredths of a world unit. The scale applies to pictures of at
// least this size.
using RewardSizeDictionary = std::map<int, float>;

// The picture of one reward in a reward object. Large pictures are scaled down more than small ones.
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
