#include "simulation/views/rewards/reward_object_drift.h"

#include <algorithm>
#include <limits>

#include "engine/input/input.h"
#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "map/areas/area.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_root.h"
#include "map/i_map.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/rewards/reward_object_view_base.h"

DEFINE_COMPONENT(game::RewardObjectDrift)

namespace game {

using namespace engine;

namespace {

// How many places are tried on each side of the screen's middle, along each axis.
constexpr int kDriftSteps = 6;
// The distance from the lower end of an item or a bubble to its middle.
constexpr Vector2 kFootToMiddle{0, 0.8f};
// On a full board a gift must cover something: best an item, else a bubble, and another gift only if there is no other
// way.
constexpr float kItemWeight = 15, kSignWeight = 20, kGiftWeight = 200;

}  // namespace

void RewardObjectDrift::Construct(GameState& state, IMap& map, CameraRoot& camera) {
    _state = &state;
    _map = &map;
    _camera = &camera;
}

void RewardObjectDrift::Begin() {
    _target = BestPlace();
    _flight = MoveTo(Owner(), {_target.X, _target.Y, 0}, _duration).OnComplete([this] { _state->IsDirty = true; });
}

Vector2 RewardObjectDrift::RestingPlace() const { return _flight.IsActive() ? _target : Owner().Position().XY(); }

std::vector<RewardObjectDrift::Obstacle> RewardObjectDrift::Obstacles() const {
    std::vector<Obstacle> obstacles;
    for (const EntityPtr& entity : _state->Entities) {
        if (std::optional<Vector3> foot = _map->GetWorldPositionByCellIndex(entity->Position()))
            obstacles.push_back({foot->XY() + kFootToMiddle, kItemWeight});
    }
    for (const auto& area : _state->Areas) {
        if (Object* sign = area->AreaView ? area->AreaView->CurrentBubble() : nullptr) {
            // A bubble is as wide as two items.
            for (float side : {-1.0f, 1.0f})
                obstacles.push_back({sign->Position().XY() + kFootToMiddle + Vector2{side, 0}, kSignWeight});
        }
    }
    for (const auto& gift : _state->SpawnedRewards) {
        const auto* other = gift ? gift->Owner().Get<RewardObjectDrift>() : nullptr;
        if (other && other != this) obstacles.push_back({other->RestingPlace(), kGiftWeight});
    }
    return obstacles;
}

Vector2 RewardObjectDrift::BestPlace() const {
    const std::vector<Obstacle> obstacles = Obstacles();
    const Vector2 screen(Input::Current().ScreenSize());
    const Vector2 start = Owner().Position().XY();

    Vector2 best = start;
    float leastCost = std::numeric_limits<float>::max();
    for (int x = -kDriftSteps; x <= kDriftSteps; ++x) {
        for (int y = -kDriftSteps; y <= kDriftSteps; ++y) {
            Vector2 step = Vector2{static_cast<float>(x), static_cast<float>(y)} / kDriftSteps;
            Vector2 place =
                _camera->CameraRaycaster->GetWorldPosition(screen * (Vector2{0.5f, 0.5f} + _reach * step)).XY();
            float cost = Vector2::Distance(place, start);
            for (const Obstacle& obstacle : obstacles)
                cost += obstacle.Weight * std::max(0.0f, _clearance - Vector2::Distance(place, obstacle.Position));
            if (cost >= leastCost) continue;
            leastCost = cost;
            best = place;
        }
    }
    return best;
}

}  // namespace game
