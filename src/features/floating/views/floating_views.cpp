#include "features/floating/views/floating_views.h"

#include <algorithm>

#include "engine/graphics/camera.h"
#include "engine/random/random.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "features/floating/floating_gifts_settings.h"
#include "framework/utils/geometry.h"
#include "map/areas/area.h"
#include "map/camera/camera_border_processor.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_root.h"
#include "map/i_map.h"
#include "map/view/areas/level_area_view.h"
#include "save/config/world/transport_configs.h"

namespace game {

using namespace engine;

RectangleIntersections FloatingViews::WayThrough(Vector2 point) const {
    const std::vector<Vector2>& border = _camera.BorderProcessor->SoftBorderPoints();
    return GetRectangleIntersections({border.at(0), border.at(1), border.at(2), border.at(3)}, point,
                                     {_settings.MovementDirection.X, _settings.MovementDirection.Y});
}

FloatingView* FloatingViews::Spawn(const TemplateRef& source, const FloatingGiftsByLevelConfig& row) {
    const std::shared_ptr<Area> area =
        _map.GetArea(row.AreaIndexes.at(Random::Shared().Below(0, static_cast<int>(row.AreaIndexes.size()))));
    if (!area || !area->AreaView) return nullptr;
    const Vector3 middle = area->AreaView->Owner().Position();
    const RectangleIntersections way =
        WayThrough(Vector2{middle.X, middle.Y} + Random::Shared().InUnitCircle() * _settings.SpawnSpread);

    auto& view = source->CopyAs<FloatingView>({.Injector = &_container});
    view.Init({way.Point1.X, way.Point1.Y, 0}, {way.Point2.X, way.Point2.Y, 0}, _settings.MovementDirection,
              _settings.MovementSpeed);
    std::erase_if(_views, [](const auto& older) { return !older; });
    _views.push_back(view);
    return &view;
}

void FloatingViews::DriftOn(FloatingView& view) const {
    const Vector3 position = view.Owner().Position();
    const Vector2 end = WayThrough({position.X, position.Y}).Point2;
    view.SetEndPoint({end.X, end.Y, 0});
    view.StartMovement();
}

void FloatingViews::Clear() {
    for (FloatingView* view : Views()) view->FinishMovement();
    _views.clear();
}

Vector3 FloatingViews::GroundUnder(Vector2 pointer) const { return _camera.CameraRaycaster->GetWorldPosition(pointer); }

FloatingView* FloatingViews::FindAt(Vector3 ground) const {
    for (const auto& view : _views) {
        if (view && !view->IsReleased &&
            Vector3::Distance(view->Owner().Position(), ground) <= _settings.InputDetectDistance)
            return view.Get();
    }
    return nullptr;
}

std::vector<FloatingView*> FloatingViews::Views() const {
    std::vector<FloatingView*> views;
    for (const auto& view : _views) {
        if (view) views.push_back(view.Get());
    }
    return views;
}

Object* FloatingViews::GiftObjectOf(FloatingView& view) const {
    return dynamic_cast<FloatingGiftView*>(&view) ? &view.Owner() : nullptr;
}

bool FloatingViews::IsGiftInSight() const {
    // A part of the screen: gifts come in from the left, and the HUD covers the top and the bottom.
    constexpr Rect kSeen{0.08f, 0.4f, 0.5f, 0.4f};
    return std::ranges::any_of(Views(), [this, kSeen](FloatingView* view) {
        const Object* gift = GiftObjectOf(*view);
        return gift && !view->IsReleased && kSeen.Contains(_camera.Camera->WorldToViewport(gift->Position()));
    });
}

}  // namespace game
