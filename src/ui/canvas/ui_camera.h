#pragma once

#include "engine/scene/component.h"

namespace engine {
class Camera;
}

namespace game {

// Marks the camera that draws the UI, and keeps its object when the scene changes.
class UiCamera : public engine::Component {
public:
    engine::Ref<engine::Camera> Camera;

    RECORD_FROM(engine::Component, UiCamera, Camera)

private:
    void OnCreated() override;
};

}  // namespace game
