#include "engine/space/collider.h"

#include <algorithm>
#include <cmath>

#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "engine/scene/scenes.h"
#include "engine/scene/tree_changes.h"

DEFINE_COMPONENT(engine::Collider)

namespace engine {
namespace {

constexpr float kMiddle = 0.6f;
constexpr float kOutside = 2;

// From -1 to 1 across the area.
Vector2 Within(const Rect& area, Vector2 point) {
    Vector2 way = point - area.Center();
    return {way.X / area.Width * 2, way.Y / area.Height * 2};
}

bool IsInPolygon(const std::vector<Vector2>& corners, Vector2 point) {
    bool isInside = false;
    for (size_t i = 0; i < corners.size(); ++i) {
        Vector2 a = corners[i], b = corners[(i + 1) % corners.size()];
        if ((a.Y > point.Y) == (b.Y > point.Y)) continue;
        if (point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X)) isInside = !isInside;
    }
    return isInside;
}

// The place of the outermost group around the object, else of what it shows, else its own.
DrawOrder PlaceInPicture(const Object& object) {
    const Drawable* drawn = nullptr;
    for (const Object* above = &object; above; above = above->Parent()) {
        const SortingGroup* group = above->Get<SortingGroup>();
        if (group && group->IsWorking()) drawn = group;
    }
    if (!drawn) drawn = object.GetBelow<Drawable>();
    return drawn ? drawn->Place() : OrderOf(SortingLayer::Default, 0, object.Position().Y);
}

struct Picker {
    Vector2 Point;
    Collider* Front = nullptr;
    uint64_t FrontKey = 0;
    Collider* Nearest = nullptr;  // the picture whose middle the point is in
    float NearestOffCenter = kMiddle;

    void Test(Collider& collider) {
        float offCenter = collider.OffCenter(Point);
        if (offCenter > 1) return;
        if (collider.Shape == ColliderShape::Picture && offCenter <= NearestOffCenter) {
            Nearest = &collider;
            NearestOffCenter = offCenter;
        }
        if (uint64_t key = PlaceInPicture(collider.Owner()).Key(); key >= FrontKey) {
            Front = &collider;
            FrontKey = key;
        }
    }
};

// The working ones, in the trees' order: of two at the same place, the later one is in front.
const std::vector<Collider*>& AllColliders() {
    static std::vector<Collider*> colliders;
    static uint64_t asOf = UINT64_MAX;
    if (asOf != TreeChanges()) {
        asOf = TreeChanges();
        colliders = Scenes::Current().AllComponents<Collider>();
        std::erase_if(colliders, [](const Collider* collider) { return !collider->IsWorking(); });
    }
    return colliders;
}

}  // namespace

float Collider::OffCenter(Vector2 worldPoint) const {
    const Object* space = &Owner();
    Rect area = Rect::FromCorners(Size / -2, Size / 2);
    if (Shape == ColliderShape::Picture) {
        const SpriteRenderer* picture = Owner().GetBelow<SpriteRenderer>();
        if (!picture) return kOutside;
        space = &picture->Owner();
        Rect shown = picture->LocalBounds();
        Vector2 reach = shown.Size() * Size / 2;
        area = Rect::FromCorners(shown.Center() - reach, shown.Center() + reach);
    }
    if (space->ToWorld().Determinant() == 0) return kOutside;
    Vector2 point = space->FromWorld(worldPoint) - Offset;
    if (Shape == ColliderShape::Polygon) return IsInPolygon(Points, point) ? 1 : kOutside;
    if (area.Empty()) return kOutside;
    Vector2 part = Within(area, point);
    if (Shape == ColliderShape::Box) return std::max(std::abs(part.X), std::abs(part.Y));
    if (Shape == ColliderShape::Diamond) return std::abs(part.X) + std::abs(part.Y);
    return std::sqrt(part.SquaredLength());
}

Collider* PickCollider(Vector2 worldPoint) {
    Picker picker{worldPoint};
    for (Collider* collider : AllColliders()) picker.Test(*collider);
    return picker.Nearest && picker.Front->Shape == ColliderShape::Picture ? picker.Nearest : picker.Front;
}

}  // namespace engine
