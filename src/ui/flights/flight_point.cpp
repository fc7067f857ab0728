/*
 * Turns an object into a fraction of the screen: UI objects go through their root canvas, and
 * objects without a canvas through the main camera.
 */
#include "ui/flights/flight_point.h"

#include "engine/graphics/camera.h"
#include "engine/graphics/graphics.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"

namespace game {

using namespace engine;

FlightPoint::FlightPoint(Object& object) {
    Canvas* canvas = Canvas::RootOf(object);
    if (!canvas) {
        *this = OnBoard(object.Position());
        return;
    }
    // The layout must be up to date before LastArea is read, or a panel that was just opened or
    // changed could give an old place.
    LayOutNow(object);
    const Frame* frame = object.Get<Frame>();
    Vector2 pixel = canvas->WorldToScreen().Point(object.ToWorld(frame ? frame->LastArea().Center() : Vector2{}));
    Vector2 screen = Graphics::Current().ScreenPixels();
    // Pixel 480 on a screen 1920 wide gives 0.25. Nothing is clamped, so places off the screen lie
    // outside 0 to 1.
    Viewport = {pixel.X / screen.X, pixel.Y / screen.Y};
}

FlightPoint FlightPoint::OnBoard(Vector3 worldPosition) {
    const Camera* camera = Camera::Main();
    return camera ? FlightPoint(camera->WorldToViewport(worldPosition)) : FlightPoint();
}

}  // namespace game
