/*
 * Turns a canvas's mode, scaler and camera into the scale, position and drawing order of its tree.
 * An enabled canvas joins the current Ui's list, and leaves it when disabled; a root is also
 * refreshed at once. Refresh first fits a root that covers the screen to it, then passes the
 * root's object and size on to the CanvasTree, which lays out and lists what lies below.
 */
#include "engine/ui/canvas.h"

#include <cmath>

#include "engine/graphics/graphics.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/canvas_scaler.h"
#include "engine/ui/canvas_tree.h"
#include "engine/ui/clip_mask.h"
#include "engine/ui/ui.h"

DEFINE_COMPONENT(engine::Canvas)
DEFINE_COMPONENT(engine::CanvasGroup)
DEFINE_COMPONENT(engine::CanvasScaler)
DEFINE_COMPONENT(engine::ClipMask)

namespace engine {

Canvas::Canvas() : _tree(std::make_unique<CanvasTree>()) {}
// Defined here because the header only declares CanvasTree, and unique_ptr needs the complete type
// to delete it.
Canvas::~Canvas() = default;

void Canvas::OnCreated() { Frame::Of(Owner()); }

void Canvas::OnEnabled() {
    Ui::Current()._canvases.push_back(this);
    // The code that shows the canvas may need positions right after it.
    if (IsRoot()) Refresh();
}

void Canvas::OnDisabled() { std::erase(Ui::Current()._canvases, this); }

Canvas* Canvas::RootOf(const Object& object) {
    Canvas* root = nullptr;
    // Goes on to the top instead of stopping at the first canvas, so the last one found is the
    // outermost.
    for (const Object* above = &object; above; above = above->Parent()) {
        if (Canvas* canvas = above->Get<Canvas>()) root = canvas;
    }
    return root;
}

// Without a scaler, a screen of 1440 by 1920 gives 1.33 and 1, and the smaller one makes the
// reference fit. In a blend, MatchWidthOrHeight 0 gives byWidth and 1 gives byHeight; with factors
// 2 and 0.5, a blend of 0.5 gives 2 * 0.25^0.5 = 1.
float Canvas::ScaleFactor() const {
    const CanvasScaler* scaler = Owner().Get<CanvasScaler>();
    Vector2 screen = Graphics::Current().ScreenPixels(),
            reference = scaler ? scaler->ReferenceResolution : CanvasScaler::kReference;
    float byWidth = screen.X / reference.X, byHeight = screen.Y / reference.Y;
    if (!scaler || scaler->Match == ScreenMatch::Expand) return std::min(byWidth, byHeight);
    // Blended as powers, so that twice the width and half the height cancel out at 0.5.
    return byWidth * std::pow(byHeight / byWidth, scaler->MatchWidthOrHeight);
}

Vector2 Canvas::ScreenSizeInUnits() const { return Graphics::Current().ScreenPixels() / ScaleFactor(); }

Affine Canvas::WorldToScreen() const {
    if (Mode == CanvasMode::Screen) return {};
    if (Mode == CanvasMode::Camera) {
        const engine::Camera* camera = Camera ? Camera.Get() : engine::Camera::Of(Layer::UI);
        return camera ? camera->WorldToScreen() : Affine{};
    }
    if (Owner().DrawLayer == Layer::Overlay) return {};
    const engine::Camera* camera = engine::Camera::Of(Owner().DrawLayer);
    // The canvas's own camera only stands in when its layer has none, and not for Layer::Hidden.
    if (!camera && Owner().DrawLayer != Layer::Hidden) camera = Camera.Get();
    return camera ? camera->WorldToScreen() : Affine{{}, {}, {}};
}

// If the canvas covers the screen, this isn't calculated by way of the world: rounding errors would make it tremble
// while the camera moves.
Affine Canvas::ToScreen() const {
    if (Mode == CanvasMode::World) return WorldToScreen() * Owner().ToWorld();
    // The origin lies in the middle of the screen, which matches the area from -size / 2 to size /
    // 2 that Arranger::Cover gives the root frame.
    float scale = ScaleFactor();
    return {{scale, 0}, {0, scale}, Graphics::Current().ScreenPixels() / 2};
}

DrawOrder Canvas::Order() const {
    auto layer = SortingLayer.value_or(Mode == CanvasMode::Screen ? SortingLayer::Overlay : SortingLayer::UI);
    // Only a canvas in the world passes its height there. The others pass 0, as CoverScreen moves
    // them along with the camera.
    return OrderOf(layer, SortingOrder, Mode == CanvasMode::World ? Owner().ToWorld().Origin.Y : 0);
}

DrawOrder Canvas::OrderAt(const Object& object) {
    const auto* nearest = object.GetAbove<Canvas>();
    if (nearest->IsRoot()) return nearest->Order();
    // Climbs from canvas to canvas up to the root and applies the overrides on the way back, so
    // the nearest one wins. CanvasTree::Resolve follows the same rule and has to stay in step.
    DrawOrder order = OrderAt(*nearest->Owner().Parent());
    if (!nearest->OverrideSorting) return order;
    if (nearest->SortingLayer) order.Layer = static_cast<int>(*nearest->SortingLayer);
    order.Order = nearest->SortingOrder;
    return order;
}

void Canvas::CoverScreen() {
    Object& object = Owner();
    // Solves WorldToScreen * parent * local = ToScreen for local. With a camera that shows 100
    // pixels per world unit and a ScaleFactor of 2, an object without a parent gets the scale
    // 0.02.
    Affine local = WorldToScreen().Inverse() * ToScreen();
    if (object.Parent()) local = object.Parent()->ToWorld().Inverse() * local;
    Vector3 scale{local.XAxis.Length(), local.YAxis.Length(), 1};
    if (object.LocalPosition().XY() != local.Origin) object.SetLocalPosition(local.Origin);
    if (object.LocalScale().X != scale.X || object.LocalScale().Y != scale.Y) object.SetLocalScale(scale);
}

void Canvas::Refresh() {
    bool coversScreen = Mode != CanvasMode::World;
    if (coversScreen) CoverScreen();
    // Without a size, the tree treats the root's frame like the others and lets the Arranger place
    // it.
    _tree->Refresh(Owner(), coversScreen ? std::optional(ScreenSizeInUnits()) : std::nullopt);
}

}  // namespace engine
