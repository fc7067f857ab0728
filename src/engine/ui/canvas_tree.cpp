/*
 * Keeps the shown objects of a UI tree as a flat list, parents before children, so that drawing
 * and hit testing are plain loops. Refresh lays out the tree and lists it again when it is stale,
 * and otherwise lets single frames follow their changes. Draw and Raycast both go through the list
 * from the start, and Resolve derives the state of each node they reach from its parent's. Each
 * pass overwrites the states of the one before, so neither depends on what the other left there.
 */
#include "engine/ui/canvas_tree.h"

#include <algorithm>

#include "engine/graphics/drawable.h"
#include "engine/loop/frame_loop.h"
#include "engine/render/draw_list.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/clip_mask.h"
#include "engine/ui/control.h"
#include "engine/ui/graphic.h"
#include "engine/ui/layout/arranger.h"
#include "engine/ui/layout/layout.h"

namespace engine {
namespace {

Affine LocalPlacement(const Object& object) {
    Vector2 position = object.LocalPosition().XY(), scale = object.LocalScale().XY();
    if (object.LocalRotation() == 0) return {{scale.X, 0}, {0, scale.Y}, position};
    return Affine::Placed(position, object.LocalRotation(), scale);
}

// Keeps the point in place: with the point (100, 50) and the scale 0.9, the offset is (10, 5), and
// the point goes to (90 + 10, 45 + 5).
Affine ScaledAbout(Vector2 point, Vector2 scale) { return {{scale.X, 0}, {0, scale.Y}, point - point * scale}; }

// _Size_X alone decides whether there is a mask; the other floats count as 0 if they are absent.
// As sizes are halves, _Position_X 300 and _Size_X 100 span 200 to 400.
std::optional<Rect> MaskOf(const Material* material) {
    std::optional<float> halfWidth = material ? material->GetFloat("_Size_X") : std::nullopt;
    if (!halfWidth) return std::nullopt;
    Vector2 half{*halfWidth, material->GetFloat("_Size_Y").value_or(0)};
    Vector2 middle{material->GetFloat("_Position_X").value_or(0), material->GetFloat("_Position_Y").value_or(0)};
    return Rect::FromCorners(middle - half, middle + half);
}

const Material& LockedLook() {
    static const Material grey = [] {
        Material material;
        material.Grey = 1;
        return material;
    }();
    return grey;
}

// Draws the lower edge of a clip in a few strips, each fainter than the one above it, and takes them off the clip.
void DrawSoftEdge(Graphic& graphic, const Brush& brush, Rect& clip, float height) {
    constexpr int kSteps = 8;
    // Goes from the bottom up. A height of 40 gives strips of 5 pixels with the factors 0.0625,
    // 0.1875 and so on up to 0.9375. Afterwards the clip starts 40 pixels higher, so the caller's
    // full drawing leaves the strips alone.
    for (int i = 0; i < kSteps; ++i) {
        // Marks where this strip's quads begin, so that the strips before it aren't faded again.
        const size_t first = brush.List.QuadCount();
        brush.List.PushClip({clip.X, clip.Y, clip.Width, height / kSteps});
        graphic.Draw(brush);
        brush.List.PopClip();
        brush.List.FadeSince(first, (i + 0.5f) / kSteps);
        clip.Y += height / kSteps;
        clip.Height -= height / kSteps;
    }
}

}  // namespace

void CanvasTree::Refresh(Object& root, std::optional<Vector2> screen) {
    // The tree's version doesn't change when components of a hidden tree are switched on or off, so a hidden tree is
    // always refreshed.
    bool isStale = root.TreeVersion() != _version || screen != _screen || !root.IsActive();
    // The loop below leaves out a root that covers the screen, so a change of its layout has to be
    // noticed here. The list is empty if the root's canvas is disabled.
    if (isStale || (screen && !_nodes.empty() && _nodes[0].Layout && _nodes[0].Layout->TakeChange())) {
        Arranger::Arrange(root);
        _nodes.clear();
        List(root, 0);
        // Read after the layout, so that changes which the layout itself makes to the tree don't
        // make it stale again.
        _version = root.TreeVersion();
        _screen = screen;
        return;
    }
    for (size_t i = 0; i < _nodes.size(); ++i) {
        const Node& node = _nodes[i];
        // The canvas itself places its root if that covers the screen.
        if (node.Frame && (i > 0 || !screen)) Arranger::Follow(*node.Frame, node.Graphic, node.Layout);
    }
}

void CanvasTree::List(Object& object, size_t parent) {
    Node node{.Owner = &object, .Parent = parent, .Frame = object.Get<Frame>()};
    Canvas* canvas = object.Get<Canvas>();
    // Returns before a node is added, so a disabled canvas hides everything below it too.
    if (canvas && !canvas->IsEnabled()) return;
    auto take = [&object]<class T>(T*& slot) {
        slot = object.Get<T>();
        if (slot && !slot->IsEnabled()) slot = nullptr;
    };
    node.Canvas = canvas;
    node.HasDrawables = object.Get<Drawable>() != nullptr;
    take(node.Group);
    // Without a frame these stay null. The rest of the class relies on this: where a graphic,
    // control or mask is set, it uses the frame unchecked.
    if (node.Frame) {
        take(node.Graphic);
        take(node.Layout);
        take(node.Control);
        take(node.Mask);
    }
    // An index and not a reference, since the nodes added for the children may move the vector's
    // memory.
    size_t index = _nodes.size();
    _nodes.push_back(node);
    for (Object* child : object.Children()) {
        if (child->IsSwitchedOn()) List(*child, index);
    }
    // If the root has the children A and C, and A has the child B, the nodes are root, A, B, C
    // with the ends 4, 3, 3, 4. Raycast jumps from A to 3 to leave out A and B.
    _nodes[index].End = _nodes.size();
}

const CanvasTree::State& CanvasTree::Resolve(size_t index, const State& root) {
    Node& node = _nodes[index];
    // The parent must have been resolved in the same pass, or its state would be an old one. The
    // root's placement is already part of the given state, so local placements are only applied
    // below it.
    State& state = node.Now = index == 0 ? root : _nodes[node.Parent].Now;
    if (index > 0) state.ToScreen = state.ToScreen * LocalPlacement(*node.Owner);
    // Comes before the mask, so that a mask on the same object still clips this canvas.
    if (index > 0 && node.Canvas && node.Canvas->OverrideSorting) {
        if (node.Canvas->SortingLayer) state.Order.Layer = static_cast<int>(*node.Canvas->SortingLayer);
        state.Order.Order = node.Canvas->SortingOrder;
        // A canvas with a sorting order of its own isn't clipped by the lists around it.
        state.Clip.reset();
        state.SoftBelow = 0;
    }
    if (const CanvasGroup* group = node.Group) {
        // Alphas multiply: 0.5 within 0.5 gives 0.25. A group that ignores its parents starts
        // again from its own value.
        state.Alpha = std::clamp(group->Alpha, 0.f, 1.f) * (group->IgnoreParentGroups ? 1 : state.Alpha);
        state.BlocksRaycasts = group->BlocksRaycasts && (group->IgnoreParentGroups || state.BlocksRaycasts);
    }
    if (node.Mask) {
        const Rect inside = node.Mask->Padding.Inside(node.Frame->LastArea());
        const Rect clip = state.ToScreen.Around(inside);
        state.Clip = state.Clip ? state.Clip->Intersection(clip) : clip;
        // The fade shrinks as the end of the content comes near: with SoftBelow 40 and only 10
        // hidden, it is 10 units high, and with nothing hidden there is none.
        const float soft = std::min(node.Mask->SoftBelow, node.Mask->HiddenBelow);
        // Converts units into pixels: 20 units of an area 300 units high that takes 600 pixels
        // become 40. The innermost mask's value replaces the one from above, while the clips
        // intersect.
        state.SoftBelow = soft > 0 ? soft * clip.Height / inside.Height : 0;
    }
    return state;
}

void CanvasTree::Draw(DrawList& list, const Affine& toScreen, DrawOrder order) {
    const State root{toScreen, order};
    for (size_t i = 0; i < _nodes.size(); ++i) {
        Node& node = _nodes[i];
        Resolve(i, root);
        // What is changed in Now here passes on to all nodes below, because Resolve copies it from
        // the parent. That is why this follows the node's own Resolve and precedes its children's.
        if (const Control* control = node.Control) {
            // Only the picture shrinks. The area that takes pointers stays, or a pressed button would shrink away from
            // under the finger.
            node.Now.ToScreen = node.Now.ToScreen * ScaledAbout(node.Frame->LastArea().Center(), control->Squash());
            node.Now.IsGrey |= control->IsGrey();
        }
        if (node.Graphic) DrawGraphic(list, node);
        if (node.HasDrawables) DrawDrawables(list, node);
    }
}

void CanvasTree::DrawGraphic(DrawList& list, const Node& node) {
    const State& state = node.Now;
    Graphic& graphic = *node.Graphic;
    Color tint = graphic.Tint.WithAlpha(graphic.Tint.A * state.Alpha);
    if (tint.A <= 0) return;

    // Read from the graphic's own material even if the grey one replaces it below, so a locked
    // graphic keeps its mask.
    std::optional<Rect> clip = MaskOf(graphic.Material.Get());
    if (state.Clip) clip = clip ? clip->Intersection(*state.Clip) : state.Clip;
    // Outlines and long words may extend beyond their frame.
    constexpr float kOverhang = -200;
    // Negative insets enlarge: a frame of 100 by 100 units counts as 500 by 500 in the test
    // whether anything of it can be seen.
    Rect reach = Insets{kOverhang, kOverhang, kOverhang, kOverhang}.Inside(node.Frame->LastArea());
    const Rect seen = state.ToScreen.Around(reach);
    if (!seen.Overlaps(clip.value_or(list.Clip()))) return;

    const Material* material = state.IsGrey ? &LockedLook() : graphic.Material.Get();
    const Brush brush{list, state.Order, state.ToScreen, node.Frame->LastArea(), tint, material};
    // Y grows upwards. With the clip's lower edge at 100 and a fade of 40, only graphics that
    // reach below 140 need the strips; the others are drawn once instead of nine times.
    const bool reachesSoftEdge = clip && state.SoftBelow > 0 && seen.Y < clip->Y + state.SoftBelow;
    // Must come before PushClip, as it raises the clip's lower edge to the top of the fade.
    if (reachesSoftEdge) DrawSoftEdge(graphic, brush, *clip, state.SoftBelow);
    if (clip) list.PushClip(*clip);
    graphic.Draw(brush);
    if (clip) list.PopClip();
}

void CanvasTree::DrawDrawables(DrawList& list, const Node& node) {
    const State& state = node.Now;
    const Affine& toWorld = node.Owner->ToWorld();
    // Both matrices must be invertible or at least not flat: toWorld is inverted below, and a flat
    // ToScreen would show nothing.
    if (state.Alpha <= 0 || toWorld.Determinant() == 0 || state.ToScreen.Determinant() == 0) return;

    const size_t first = list.QuadCount();
    if (state.Clip) list.PushClip(*state.Clip);
    list.BeginGroup(state.Order);
    for (const auto& component : node.Owner->Components()) {
        const Drawable* drawable = ComponentCast<Drawable>(component.get());
        if (!drawable || !drawable->IsWorking()) continue;
        const float unit = drawable->UnitInUi();
        // Read from right to left: from the world into the object's own space, then into UI units,
        // then to the screen. With UnitInUi 100 and 2 pixels per UI unit, a point 0.5 from the
        // object's origin lands 100 pixels from it.
        const Affine worldToScreen = state.ToScreen * Affine::Placed({}, 0, {unit, unit}) * toWorld.Inverse();
        Guarded(node.Owner->Name, [&] { drawable->Draw(list, worldToScreen); });
    }
    list.EndGroup();
    if (state.Clip) list.PopClip();
    // Fades the finished quads, since drawables, unlike graphics, aren't given a tint that
    // contains the alpha.
    if (state.Alpha < 1) list.FadeSince(first, state.Alpha);
}

void CanvasTree::Raycast(Vector2 point, const Affine& toScreen, DrawOrder order, const Canvas* leftOut,
                         std::vector<RaycastHit>& hits) {
    const State root{toScreen, order};
    for (size_t i = 0; i < _nodes.size();) {
        const Node& node = _nodes[i];
        if (leftOut && node.Canvas == leftOut) {
            // Nodes that are jumped over keep old states. No later node reads them, because the
            // whole subtree is left out.
            i = node.End;
            continue;
        }
        // Advances here, so that each continue below goes on to the next node. Resolve has to run
        // even for nodes that take no pointers, as their children inherit from them.
        const State& state = Resolve(i++, root);
        bool isTarget = node.Control || (node.Graphic && node.Graphic->TakesPointers);
        if (!isTarget || !state.BlocksRaycasts || (state.Clip && !state.Clip->Contains(point))) continue;
        // The clip is compared in screen pixels, but this area is in the object's own units, so
        // the point is taken back into them first.
        Rect area = node.Control ? node.Control->TouchArea(node.Frame->LastArea()) : node.Frame->LastArea();
        Vector2 local = state.ToScreen.Inverse().Point(point);
        if (state.ToScreen.Determinant() == 0 || !area.Contains(local)) continue;
        if (node.Graphic && node.Graphic->HasHoleAt(point)) continue;

        uint64_t key = state.Order.Key();
        // A higher key lies further in front. With the keys 9, 5, 2 in the list, a new 5 goes
        // right after the 9: later nodes cover earlier ones of the same order.
        auto place = std::ranges::find_if(hits, [key](const RaycastHit& hit) { return hit.Order <= key; });
        hits.insert(place, {node.Owner, node.Owner->ToWorld(local), key});
    }
}

}  // namespace engine
