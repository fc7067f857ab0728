#include "engine/graphics/graphics.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "ui/canvas/device_orientation_handler.h"

namespace game {

using namespace engine;

// Keeps a panel that fills its canvas clear of notches and system bars.
class SetCanvasBound : public Component {
public:
    void Construct(IDeviceOrientationHandler& orientationHandler) {
        orientationHandler.OnDeviceOrientationEvent.Add(*this, [this] {
            if (IsWorking()) RefreshSafeArea();
        });
    }

    void RefreshSafeArea() {
        const ScreenInsets& edges = Device::Current().UnsafeEdges;
        Vector2Int screen = Graphics::Current().ScreenSize();
        // The size of a pixel as a share of the parent; 0 for an axis whose margins aren't kept.
        float x = _marginX ? 1.0f / static_cast<float>(screen.X) : 0;
        float y = _marginY ? 1.0f / static_cast<float>(screen.Y) : 0;
        Frame::Of(Owner()).Anchor = {{edges.Left * x, edges.Bottom * y}, {1 - edges.Right * x, 1 - edges.Top * y}};
    }

    RECORD_FROM(Component, SetCanvasBound, _marginX, _marginY)

private:
    void OnCreated() override { RefreshSafeArea(); }
    // The screen may have turned while the panel was hidden.
    void OnEnabled() override { RefreshSafeArea(); }

    bool _marginX = true;
    bool _marginY = true;
};

}  // namespace game

DEFINE_COMPONENT(game::SetCanvasBound)
