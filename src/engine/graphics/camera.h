#pragma once

#include <vector>

#include "engine/math/color.h"
#include "engine/math/plane.h"
#include "engine/math/rect.h"
#include "engine/scene/object.h"

namespace engine {

// Shows the plane z = 0 on the whole screen, looking along +z. Its object's position is the middle of the screen. An
// object is drawn by the first active camera that has its layer. Objects of Layer::Overlay need no camera: their
// positions are screen positions.
class Camera : public Component {
public:
    // Half the height of the visible area, in world units.
    float OrthographicSize = 5;
    // Otherwise the size follows from FieldOfView (degrees from bottom to top) and the distance to the plane.
    bool IsOrthographic = true;
    float FieldOfView = 60;
    std::vector<Layer> Layers{Layer::Default, Layer::Board};
    // The main camera's colour fills the screen where nothing is drawn.
    Color Background{0, 0, 0};
    RECORD_FROM(Component, Camera, OrthographicSize, IsOrthographic, FieldOfView, Layers, Background)

    // The camera that draws a layer; null when there is none.
    static Camera* Of(Layer layer);
    static Camera* Main() { return Of(Layer::Default); }

    // Converts from the plane to screen pixels.
    Affine WorldToScreen() const;
    Vector2 WorldToScreen(Vector3 point) const { return WorldToScreen().Point(point.XY()); }
    // The point of the plane at this point of the screen.
    Vector3 ScreenToWorld(Vector2 point) const { return WorldToScreen().Inverse().Point(point); }
    // The viewport counts from 0 to 1.
    Vector2 WorldToViewport(Vector3 point) const;
    Vector3 ViewportToWorld(Vector2 point) const;
    Ray ScreenPointToRay(Vector2 point) const;
    Ray ViewportPointToRay(Vector2 point) const;

    Vector3 Forward() const { return {0, 0, 1}; }
    // Width by height.
    float Aspect() const;
    // The visible part of the plane.
    Rect View() const;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    float HalfHeight() const;
};

}  // namespace engine
