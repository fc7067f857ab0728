#pragma once

#include <vector>

#include "engine/scene/ref.h"
#include "features/floating/i_floating_lessons.h"
#include "features/floating/views/floating_view.h"

namespace engine {
class Container;
class TemplateRef;
}  // namespace engine

namespace game {

class CameraRoot;
class IMap;
struct FloatingGiftsSettings;
struct RectangleIntersections;

// What floats over the loaded map, and the ways that it takes. None of it is saved.
class FloatingViews final : public IFloatingLessons {
public:
    FloatingViews(const FloatingGiftsSettings& settings, CameraRoot& camera, IMap& map, engine::Container& container)
        : _settings(settings), _camera(camera), _map(map), _container(container) {}

    // Starts at the camera's border, and flies to one of the areas that the config names. Null when the map lacks that
    // area.
    FloatingView* Spawn(const engine::TemplateRef& source, const FloatingGiftsByLevelConfig& row);
    // Lets a floating go on from where the player dropped it.
    void DriftOn(FloatingView& view) const;
    void Clear();

    engine::Vector3 GroundUnder(engine::Vector2 pointer) const;
    // The oldest floating near this point that still takes taps, or null.
    FloatingView* FindAt(engine::Vector3 ground) const;

    std::vector<FloatingView*> Views() const override;
    engine::Object* GiftObjectOf(FloatingView& view) const override;
    bool IsGiftInSight() const override;

private:
    RectangleIntersections WayThrough(engine::Vector2 point) const;

    const FloatingGiftsSettings& _settings;
    CameraRoot& _camera;
    IMap& _map;
    engine::Container& _container;
    std::vector<engine::Ref<FloatingView>> _views;
};

}  // namespace game
