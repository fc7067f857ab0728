#pragma once

#include <memory>

#include "engine/scene/template.h"
#include "save/sections/ship_state.h"
#include "simulation/views/level_object_view.h"

namespace engine {
class Container;
}

namespace game {

class AirShipServiceAdapter;
class AirShipView;
class Area;
class CameraRoot;
class GameState;
class PaidIslandLevelObjectAnimator;
class PaidIslandViewUI;

// The mooring beside a paid area. It rises when the area is unlocked, and has an airship from then on.
class PaidIslandLevelObjectView final : public LevelObjectView {
public:
    void Construct(AirShipServiceAdapter& airShips, CameraRoot& camera, GameState& state, engine::Container& container);
    using LevelObjectView::Init;
    void Init(game::Area& area);
    // Follows the area and its airship.
    void UpdateView() override;

    std::string Id() const override;
    const game::Area& Area() const { return *_area; }

    RECORD_FROM(LevelObjectView, PaidIslandLevelObjectView, _airShipTemplate, _airShipAnchor, _animator, _ui)

private:
    void OnCleanup() override;
    void OnDestroyed() override { OnCleanup(); }
    void UpdateAirShip();

    engine::TemplateRef _airShipTemplate;
    engine::Ref<engine::Object> _airShipAnchor;
    engine::Ref<PaidIslandLevelObjectAnimator> _animator;
    engine::Ref<PaidIslandViewUI> _ui;

    AirShipServiceAdapter* _airShips = nullptr;
    CameraRoot* _camera = nullptr;
    GameState* _state = nullptr;
    engine::Container* _container = nullptr;
    std::shared_ptr<game::Area> _area;
    engine::Ref<AirShipView> _airShip;
    ShipState _lastState = ShipState::Closed;
};

}  // namespace game
