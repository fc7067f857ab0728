#include "liveops/islands/ui/decoration_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"

DEFINE_COMPONENT(game::DecorationViewModel)

namespace game {

using namespace engine;

void DecorationViewModel::SetData(Color color, SpriteRef pattern, SpriteRef image) {
    for (const auto& element : elements) element->Tint = color;
    for (const auto& patterned : patterns) patterned->Sprite = pattern;
    if (mainImage) mainImage->Sprite = image;
}

}  // namespace game
