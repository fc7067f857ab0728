#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/graphics/material_ref.h"
#include "engine/scene/ref.h"
#include "ui/entity/bubbles/simple_bubbles.h"

namespace engine {
class Image;
}

namespace game {

// One picture that asks for a tap: a cargo over the harbor, goods over a house.
class HarborBubbleViewModel : public CommonBubbleInfoViewModel {
public:
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<bool> Inactive{this};

    // The bubble turns pale while the board has no room for its resources.
    void ActualizeMaterial(bool canDropResources);

    BOUND(ResourceIcon, Inactive)
    RECORD_FROM(CommonBubbleInfoViewModel, HarborBubbleViewModel, _backgroundImage, _notEnoughSpaceMaterial)

private:
    engine::Ref<engine::Image> _backgroundImage;
    engine::MaterialRef _notEnoughSpaceMaterial;
};

}  // namespace game
