/*
 * Gives a canvas the UI camera of the injected camera root when the component is created.
 * Construct must therefore run before OnCreated; otherwise an error is logged and the canvas keeps
 * the camera it had.
 */
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "map/camera/camera_root.h"

namespace game {

using namespace engine;

// Gives a canvas the camera that draws the interface.
class UICameraInjector : public Component {
public:
    void Construct(CameraRoot& cameraRoot) { _cameraRoot = cameraRoot; }

    RECORD_FROM(Component, UICameraInjector, canvas)

private:
    void OnCreated() override {
        if (!_cameraRoot) return LogError("Object (" + Owner().Name + ") wasn't injected. Can't set its camera");
        canvas->Camera = _cameraRoot->UICamera;
    }

    Ref<Canvas> canvas;
    Ref<CameraRoot> _cameraRoot;
};

}  // namespace game

DEFINE_COMPONENT(game::UICameraInjector)
