#pragma once

#include <memory>
#include <optional>

#include "engine/graphics/camera.h"
#include "engine/graphics/sorting_layer.h"

namespace engine {

class CanvasTree;

enum class CanvasMode : uint8_t {
    Camera,  // covers the screen, and stands in the world where its camera looks; without a camera like Screen
    Screen,  // covers the screen; its world is the screen's pixels
    World,   // stands where its object does, and is seen by the camera of the object's layer
};
ENUM_NAMES(CanvasMode, Camera, Screen, World)

// The root of a piece of UI; later children cover earlier ones. A canvas below another one only changes the order.
class Canvas : public Component {
public:
    CanvasMode Mode = CanvasMode::Camera;
    // Without one, the camera of Layer::UI.
    Ref<engine::Camera> Camera;
    // Without one: that of the canvas above; else Overlay with CanvasMode::Screen, and UI otherwise.
    std::optional<engine::SortingLayer> SortingLayer;
    int SortingOrder = 0;
    // Below another canvas: false leaves it at its place in that one's order.
    bool OverrideSorting = true;
    RECORD_FROM(Component, Canvas, Mode, Camera, SortingLayer, SortingOrder, OverrideSorting)

    Canvas();
    ~Canvas() override;

    // The outermost canvas on or above an object, or null.
    static Canvas* RootOf(const Object& object);
    bool IsRoot() const { return RootOf(Owner()) == this; }
    bool CoversScreen() const { return Mode != CanvasMode::World && IsRoot(); }
    // Where an object below a canvas is drawn.
    static DrawOrder OrderAt(const Object& object);

    // ---- of a root canvas
    // Pixels to a unit, where it covers the screen.
    float ScaleFactor() const;
    Vector2 ScreenSizeInUnits() const;
    // Flat when no camera sees it.
    Affine WorldToScreen() const;
    // Follows the screen and the camera, and lays out what has changed.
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
