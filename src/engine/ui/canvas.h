#pragma once

#include <memory>
#include <optional>

#include "engine/graphics/camera.h"
#include "engine/graphics/sorting_layer.h"

namespace engine {

class CanvasTree;

enum class CanvasMode : uint8_t {
    Camera,  // covers the screen, and lies in the world in front of its camera; without a camera like Screen
    Screen,  // covers the screen; its world units are the screen's pixels
    World,   // lies in the world where its object is, and is shown by the camera of the object's layer
};
ENUM_NAMES(CanvasMode, Camera, Screen, World)

// The root of a piece of UI. Later children cover earlier ones. A canvas below another one only changes the order in
// which things are drawn.
class Canvas : public Component {
public:
    CanvasMode Mode = CanvasMode::Camera;
    // If not set, the camera of Layer::UI.
    Ref<engine::Camera> Camera;
    // If not set: the layer of the canvas above; for a root canvas Overlay with CanvasMode::Screen, and UI otherwise.
    std::optional<engine::SortingLayer> SortingLayer;
    int SortingOrder = 0;
    // For a canvas below another one: false draws it at its place in that one's order.
    bool OverrideSorting = true;
    RECORD_FROM(Component, Canvas, Mode, Camera, SortingLayer, SortingOrder, OverrideSorting)

    Canvas();
    ~Canvas() override;

    // The outermost canvas on an object or above it, or null.
    static Canvas* RootOf(const Object& object);
    bool IsRoot() const { return RootOf(Owner()) == this; }
    bool CoversScreen() const { return Mode != CanvasMode::World && IsRoot(); }
    // The place of an object below a canvas in the order of drawing.
    static DrawOrder OrderAt(const Object& object);

    // ---- only for root canvases
    // The number of pixels in a unit, if the canvas covers the screen.
    float ScaleFactor() const;
    Vector2 ScreenSizeInUnits() const;
    // Scales all to a point if no camera shows the canvas.
    Affine WorldToScreen() const;
    // Adapts the canvas to the screen and the camera, and lays out what has changed.
    void Refresh();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    friend class Ui;

    void CoverScreen();
    Affine ToScreen() const;
    DrawOrder Order() const;

    std::unique_ptr<CanvasTree> _tree;
};

}  // namespace engine
