/*
 * Lets a camera object without a parent survive scene changes; a child is left alone.
 */
#include "ui/canvas/ui_camera.h"

#include "engine/graphics/camera.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::UiCamera)

namespace game {

void UiCamera::OnCreated() {
    if (!Owner().Parent()) Owner().SurviveSceneChange();
}

}  // namespace game
