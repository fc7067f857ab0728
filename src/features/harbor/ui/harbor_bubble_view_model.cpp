/*
 * Swaps the bubble's background between an empty material, when resources can be dropped, and the
 * one for lacking space.
 */
#include "features/harbor/ui/harbor_bubble_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"

DEFINE_COMPONENT(game::HarborBubbleViewModel)

namespace game {

using namespace engine;

void HarborBubbleViewModel::ActualizeMaterial(bool canDropResources) {
    _backgroundImage->Material = canDropResources ? MaterialRef() : _notEnoughSpaceMaterial;
}

}  // namespace game
