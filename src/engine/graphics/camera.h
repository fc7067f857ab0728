#pragma once

#include <vector>

#include "engine/math/color.h"
#include "engine/math/plane.h"
#include "engine/math/rect.h"
#include "engine/scene/object.h"

namespace engine {

// Looks along +z at the plane z = 0 and fills the whole screen; its object's place is the screen's middle. An object is
// drawn by the first working camera that has its layer. Objects of Layer::Overlay need none: their world is the screen.
class Camera : public Component {
public:
    // Half the height of what it sees, in world units.
    float OrthographicSize = 5;
    // Otherwise the size follows from FieldOfView (degrees from bottom to top) and the distance to the plane.
    bool IsOrthographic = true;
    float FieldOfView = 60;
    std::vector<Layer> Layers{Layer::Default, Layer::Board};
    // The main camera's fills the screen where nothing is drawn.
    Color Background{0, 0, 0};
    RECORD_FROM(Component, Camera, OrthographicSize, IsOrthographic, FieldOfView, Layers, Background)

    // The camera that draws a layer; null when there is none.
    static Camera* Of(Layer layer);
    static Camera* Main() { return Of(Layer::Default); }

    // From the plane to screen pixels.
    Affine WorldToScreen() const;
    Vector2 WorldToScreen(Vector3 point) const { return WorldToScreen().Point(point.XY()); }
    // The point of the plane that is seen there.
    Vector3 ScreenToWorld(Vector2 point) const { return WorldToScreen().Inverse().Point(point); }
    // The viewport counts from 0 to 1.
    Vector2 WorldToViewport(Vector3 point) const;
    Vector3 ViewportToWorld(Vector2 point) const;
    Ray ScreenPointToRay(Vector2 point) const;
    Ray ViewportPointToRay(Vector2 point) const;

    Vector3 Forward() const { return {0, 0, 1}; }
    // Width by height.
    float Aspect() const;
    // What it sees of the plane.
    Rect View() const;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    float HalfHeight() const;
};

}  // namespace engine
