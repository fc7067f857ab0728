#include "engine/graphics/camera.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/graphics/graphics.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(engine::Camera)

namespace engine {

Camera* Camera::Of(Layer layer) {
    for (Camera* camera : Graphics::Current().Cameras()) {
        if (std::ranges::find(camera->Layers, layer) != camera->Layers.end()) return camera;
    }
    return nullptr;
}

void Camera::OnEnabled() { Graphics::Current()._cameras.push_back(this); }
void Camera::OnDisabled() { std::erase(Graphics::Current()._cameras, this); }

float Camera::HalfHeight() const {
    float half = IsOrthographic ? OrthographicSize
                                : -Owner().Position().Z * std::tan(FieldOfView * std::numbers::pi_v<float> / 360);
    return std::max(half, 1e-4f);
}

Affine Camera::WorldToScreen() const {
    Vector2 screen = Graphics::Current().ScreenPixels();
    float pixelsPerUnit = screen.Y / 2 / HalfHeight();
    Affine view = Affine::Placed({}, -Owner().Rotation(), {pixelsPerUnit, pixelsPerUnit});
    view.Origin = screen / 2 - view.Direction(Owner().ToWorld().Origin);
    return view;
}

Vector2 Camera::WorldToViewport(Vector3 point) const {
    Vector2 pixel = WorldToScreen(point), screen = Graphics::Current().ScreenPixels();
    return {pixel.X / screen.X, pixel.Y / screen.Y};
}

Vector3 Camera::ViewportToWorld(Vector2 point) const {
    return ScreenToWorld(point * Graphics::Current().ScreenPixels());
}

Ray Camera::ScreenPointToRay(Vector2 point) const {
    Vector3 seen = ScreenToWorld(point), eye = Owner().Position();
    if (IsOrthographic) return {{seen.X, seen.Y, eye.Z}, Forward()};
    return {eye, (seen - eye).Unit()};
}

Ray Camera::ViewportPointToRay(Vector2 point) const {
    return ScreenPointToRay(point * Graphics::Current().ScreenPixels());
}

float Camera::Aspect() const {
    Vector2 screen = Graphics::Current().ScreenPixels();
    return screen.X / screen.Y;
}

Rect Camera::View() const {
    return WorldToScreen().Inverse().Around(Rect::FromCorners({}, Graphics::Current().ScreenPixels()));
}

}  // namespace engine
