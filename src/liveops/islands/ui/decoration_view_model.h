#pragma once

#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Image;
}

namespace game {

// Gives a window the colours of an event island.
class DecorationViewModel final : public ViewModelBehaviour {
public:
    void SetData(engine::Color color, engine::SpriteRef pattern, engine::SpriteRef image);

    RECORD_FROM(ViewModelBehaviour, DecorationViewModel, elements, patterns, mainImage)

private:
    std::vector<engine::Ref<engine::Image>> elements;
    std::vector<engine::Ref<engine::Image>> patterns;
    engine::Ref<engine::Image> mainImage;  // may be absent
};

}  // namespace game
