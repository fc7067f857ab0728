#include "map/view/scenery/horizon.h"

#include <utility>

#include "engine/graphics/camera.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::Horizon)

namespace game {

using namespace engine;

void Horizon::SetVisual() {
    if (Camera* camera = Camera::Main()) _atHome = std::exchange(camera->Background, _color);
}

void Horizon::CleanUp() {
    Camera* camera = Camera::Main();
    if (camera && _atHome) camera->Background = *std::exchange(_atHome, std::nullopt);
}

}  // namespace game
