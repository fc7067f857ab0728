/*
 * Finds which collider is seen at a point of the world, and how much of a collider is visible.
 * Outline gives a shape's area in the units of an object, and OffCenter measures a world point
 * against it. For picking, CollidersNear gathers candidates from back to front, SeenAt takes the
 * frontmost one that covers the point, and PickAmong then prefers smaller pictures close by. All
 * of them draw on one shared list of active colliders, which is rebuilt when the trees change.
 */
#include "engine/space/collider.h"

#include <algorithm>
#include <cmath>

#include "engine/graphics/graphics.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/render/sprite_library.h"
#include "engine/scene/define_component.h"
#include "engine/scene/scenes.h"
#include "engine/scene/tree_changes.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/layout/frame.h"

DEFINE_COMPONENT(engine::Collider)

namespace engine {
namespace {

// More than the edge value 1, so Contains fails and NearestCollider passes over it.
constexpr float kOutside = 2;
constexpr float kFinger = 0.15f;  // the width of a finger
// The order matters: TouchPoint and ColliderBeside return the first hit, so upper points win. With
// 0.7, the diagonal points lie nearly as far out as the others.
constexpr Vector2 kAround[] = {{0, 1},  {0.7f, 0.7f},  {-0.7f, 0.7f},  {1, 0},
                               {-1, 0}, {0.7f, -0.7f}, {-0.7f, -0.7f}, {0, -1}};

Rect AreaAround(Vector2 point, float reach) {
    return Rect::FromCorners(point - Vector2(reach, reach), point + Vector2(reach, reach));
}

// The position of the point in the area, from -1 to 1.
Vector2 Within(const Rect& area, Vector2 point) {
    Vector2 way = point - area.Center();
    return {way.X / area.Width * 2, way.Y / area.Height * 2};
}

// Counts the edges that cross the point's height to the right of it; an odd number means inside.
// For 0 0; 1 0; 0.5 2 and the point 0.5 1, the crossings are at 0.75 and 0.25. Only the first is
// to the right, so the point is inside.
bool IsInPolygon(const std::vector<Vector2>& corners, Vector2 point) {
    bool isInside = false;
    for (size_t i = 0; i < corners.size(); ++i) {
        Vector2 a = corners[i], b = corners[(i + 1) % corners.size()];
        // This also keeps horizontal edges out of the division below.
        if ((a.Y > point.Y) == (b.Y > point.Y)) continue;
        if (point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X)) isInside = !isInside;
    }
    return isInside;
}

// The drawing order of the outermost group around the object. Without one, that of its Drawable or of its position.
DrawOrder PlaceInPicture(const Object& object) {
    if (object.GetAbove<Canvas>()) return Canvas::OrderAt(object);
    const Drawable* drawn = nullptr;
    for (const Object* above = &object; above; above = above->Parent()) {
        const SortingGroup* group = above->Get<SortingGroup>();
        // The walk goes on up to the root, so the outermost working group wins.
        if (group && group->IsWorking()) drawn = group;
    }
    if (!drawn) drawn = object.GetBelow<Drawable>();
    return drawn ? drawn->Place() : OrderOf(SortingLayer::Default, 0, object.Position().Y);
}

// All active colliders, in the order of the trees: of two at the same place, the later one is in front.
const std::vector<Collider*>& AllColliders() {
    static std::vector<Collider*> colliders;
    static uint64_t asOf = UINT64_MAX;
    // The pointers and the result of the filter are kept between calls, so they hold only as long
    // as TreeChanges stays the same.
    if (asOf != TreeChanges()) {
        asOf = TreeChanges();
        colliders = Scenes::Current().AllComponents<Collider>();
        std::erase_if(colliders, [](const Collider* collider) { return !collider->IsWorking(); });
    }
    return colliders;
}

// Whether the collider hides what is behind it. A picture doesn't at its transparent pixels, like the hole in a wreath.
bool Covers(const Collider& collider, Vector2 point) {
    const SpriteRenderer* picture = collider.Picture();
    if (!picture || !picture->Sprite || picture->Mode != SpriteMode::Natural) return collider.Contains(point);
    if (picture->Owner().ToWorld().Determinant() == 0) return false;
    Vector2 units = picture->Owner().FromWorld(point) - collider.Offset;
    if (picture->FlipX) units.X = -units.X;
    if (picture->FlipY) units.Y = -units.Y;
    const Sprite& sprite = *picture->Sprite;
    // From units around the pivot to pixels of the sprite: 0.5 units to the right, at 100 pixels
    // per unit and with the pivot at 40, is pixel 90.
    return Graphics::Current().Sprites().IsOpaqueAt(sprite, units * sprite.PixelsPerUnit + sprite.Pivot);
}

using Placed = std::pair<uint64_t, Collider*>;

// The colliders that may be visible in that area, from back to front.
std::vector<Placed> CollidersNear(const Rect& area) {
    std::vector<Placed> near;
    for (Collider* collider : AllColliders()) {
        // Polygons skip the test, since Bounds doesn't follow their Points.
        if (collider->Shape == ColliderShape::Polygon || collider->Bounds().Overlaps(area))
            near.emplace_back(PlaceInPicture(collider->Owner()).Key(), collider);
    }
    // Stable, so that of equal keys the later collider in the tree stays in front.
    std::ranges::stable_sort(near, {}, &Placed::first);
    return near;
}

Collider* SeenAt(Vector2 point, const std::vector<Placed>& near) {
    auto front = std::ranges::find_if(near.rbegin(), near.rend(),
                                      [point](const Placed& one) { return Covers(*one.second, point); });
    return front == near.rend() ? nullptr : front->second;
}

// The size of its picture. Other shapes have none, so that pictures never take precedence over them.
float SizeOf(const Collider& collider) {
    const Rect area = collider.Picture() ? collider.Picture()->Bounds() : Rect();
    return area.Width * area.Height;
}

// Looks a finger's width away in eight directions and takes a picture seen there if it is strictly
// smaller. A shape without a picture has size 0 and is kept at once. Where nothing is seen at the
// point itself, the result is null, even with a picture beside it.
Collider* PickAmong(const std::vector<Placed>& near, Vector2 point) {
    Collider* smallest = SeenAt(point, near);
    if (!smallest) return nullptr;
    float size = SizeOf(*smallest);
    for (Vector2 way : kAround) {
        Collider* beside = size > 0 ? SeenAt(point + way * kFinger, near) : nullptr;
        if (!beside || !beside->Picture() || SizeOf(*beside) >= size) continue;
        smallest = beside;
        size = SizeOf(*beside);
    }
    return smallest;
}

}  // namespace

const SpriteRenderer* Collider::Picture() const {
    if (Shape != ColliderShape::Picture || !Owner().IsActive()) return nullptr;
    // A changed tree may have lost the renderer or gained an earlier one, so the pointer is used
    // only for the version it was found in.
    if (_treeVersion != Owner().TreeVersion()) {
        _picture = Owner().GetBelow<SpriteRenderer>();
        _treeVersion = Owner().TreeVersion();
    }
    return _picture;
}

Collider::Extent Collider::Outline() const {
    if (Shape == ColliderShape::Frame) {
        // An invisible group leaves an empty area, which OffCenter reports as outside.
        const auto* group = Owner().GetAbove<CanvasGroup>();
        return {&Owner(), group && group->Alpha <= 0 ? Rect{} : Frame::Of(Owner()).LastArea()};
    }
    if (Shape != ColliderShape::Picture) return {&Owner(), Rect::FromCorners(Size / -2, Size / 2)};
    const SpriteRenderer* picture = Picture();
    if (!picture) return {&Owner(), {}};
    Rect shown = picture->LocalBounds();
    // Size scales the bounds around their centre: a picture of 2 by 1 units with Size 0.5 1 gives
    // an area of 1 by 1.
    Vector2 reach = shown.Size() * Size / 2;
    return {&picture->Owner(), Rect::FromCorners(shown.Center() - reach, shown.Center() + reach)};
}

Rect Collider::Bounds() const {
    if (Picture()) return Picture()->Bounds();
    const auto [space, area] = Outline();
    return space->ToWorld().Around({area.X + Offset.X, area.Y + Offset.Y, area.Width, area.Height});
}

bool Collider::IsShownBy(const Collider* seen) const {
    return seen == this || (seen && seen->Shape == ColliderShape::Picture && seen->Owner().IsBelow(Owner()));
}

Vector2 Collider::TouchPoint() const {
    const auto [space, area] = Outline();
    const Vector2 middle = space->ToWorld(area.Center() + Offset);
    constexpr float kFarthest = 2, kStep = 0.1f;
    // One list serves the whole search. The extra kFinger is for PickAmong, which looks that far
    // beyond each tested point.
    const std::vector<Placed> near = CollidersNear(AreaAround(middle, kFarthest + kFinger));
    for (float reach = 0; reach < kFarthest; reach += kStep) {
        for (Vector2 way : kAround) {
            if (IsShownBy(PickAmong(near, middle + way * reach))) return middle + way * reach;
        }
    }
    return middle;
}

float Collider::SeenPart() const {
    const auto [space, area] = Outline();
    const std::vector<Placed> near = CollidersNear(Bounds());
    constexpr int kRows = 5;
    int all = 0, seen = 0;
    for (int i = 0; i < kRows * kRows; ++i) {
        // Five by five samples from edge to edge, as fractions of the area: i = 7 gives 0.25 0.5,
        // and so -0.25 0 from the centre.
        const Vector2 part =
            Vector2(static_cast<float>(i / kRows), static_cast<float>(i % kRows)) / (kRows - 1) - Vector2(0.5f, 0.5f);
        const Vector2 point = space->ToWorld(area.Center() + Offset + part * area.Size());
        // Samples that miss the shape itself, such as the corners around an ellipse, don't count
        // as hidden.
        if (!Covers(*this, point)) continue;
        ++all;
        seen += IsShownBy(SeenAt(point, near));
    }
    return all == 0 ? 0 : static_cast<float>(seen) / static_cast<float>(all);
}

float Collider::OffCenter(Vector2 worldPoint) const {
    const auto [space, area] = Outline();
    if (space->ToWorld().Determinant() == 0) return kOutside;
    Vector2 point = space->FromWorld(worldPoint) - Offset;
    if (Shape == ColliderShape::Polygon) return IsInPolygon(Points, point) ? 1 : kOutside;
    if (area.Empty()) return kOutside;
    // For a part of 0.5 0.75, a diamond gives 1.25 and is missed, while an ellipse gives about 0.9
    // and a box 0.75.
    Vector2 part = Within(area, point);
    if (Shape == ColliderShape::Diamond) return std::abs(part.X) + std::abs(part.Y);
    if (Shape == ColliderShape::Ellipse || Shape == ColliderShape::Picture) return std::sqrt(part.SquaredLength());
    return std::max(std::abs(part.X), std::abs(part.Y));
}

Collider* PickCollider(Vector2 worldPoint) {
    return PickAmong(CollidersNear(AreaAround(worldPoint, kFinger)), worldPoint);
}

Collider* NearestCollider(Vector2 worldPoint) {
    Collider* nearest = nullptr;
    float least = 1;
    for (Collider* collider : AllColliders()) {
        const float offCenter = collider->OffCenter(worldPoint);
        // As `least` starts at 1, only colliders that contain the point get through; of equal
        // ones, the later wins. A polygon yields to a shape that gives less than 1.
        if (offCenter > least) continue;
        nearest = collider;
        least = offCenter;
    }
    return nearest;
}

Collider* ColliderBeside(Vector2 worldPoint) {
    constexpr float kThumb = 0.3f;
    const std::vector<Placed> near = CollidersNear(AreaAround(worldPoint, kThumb));
    for (Vector2 way : kAround) {
        if (Collider* touched = SeenAt(worldPoint + way * kThumb, near)) return touched;
    }
    return nullptr;
}

}  // namespace engine
