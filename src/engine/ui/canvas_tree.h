#pragma once

#include <optional>
#include <vector>

#include "engine/math/rect.h"
#include "engine/render/draw_order.h"
#include "engine/ui/raycast_hit.h"

namespace engine {

class Canvas;
class CanvasGroup;
class ClipMask;
class Control;
class DrawList;
class Frame;
class Graphic;
class Layout;

// A flat list of all that is shown below a root canvas, back to front, so that no components have to be looked up in
// each frame. The list is made anew when the tree has changed. Call Refresh before anything else.
class CanvasTree {
public:
    // `screen` is the root's size if it covers the screen.
    void Refresh(Object& root, std::optional<Vector2> screen);
    void Draw(DrawList& list, const Affine& toScreen, DrawOrder order);
    // Inserts its hits into a list that is sorted front to back, before those of the same order.
    void Raycast(Vector2 point, const Affine& toScreen, DrawOrder order, const Canvas* leftOut,
                 std::vector<RaycastHit>& hits);

private:
    // What children inherit from their object.
    struct State {
        Affine ToScreen;
        DrawOrder Order;
        std::optional<Rect> Clip = {};
        float SoftBelow = 0;  // the height in pixels, above the lower edge of Clip, over which everything fades out
        float Alpha = 1;
        bool BlocksRaycasts = true;
        bool IsGrey = false;
    };
    struct Node {
        Object* Owner = nullptr;
        size_t Parent = 0;
        size_t End = 0;  // the first node that is not below this one
        engine::Frame* Frame = nullptr;
        engine::Graphic* Graphic = nullptr;
        engine::Layout* Layout = nullptr;
        engine::Control* Control = nullptr;
        engine::Canvas* Canvas = nullptr;
        CanvasGroup* Group = nullptr;
        ClipMask* Mask = nullptr;
        bool HasDrawables = false;
        State Now = {};
    };

    void List(Object& object, size_t parent);
    const State& Resolve(size_t index, const State& root);
    static void DrawGraphic(DrawList& list, const Node& node);
    static void DrawDrawables(DrawList& list, const Node& node);

    std::vector<Node> _nodes;
    uint32_t _version = 0;
    std::optional<Vector2> _screen;
};

}  // namespace engine
