/*
 * Launches flights from a landing and a plan, and looks up their icons and starting points. Launch
 * makes the plan, wraps it in a preprocessor, holds the landing and passes both processors to the
 * spline manager; Fly does the same for callers that need no handle. When a start fails, the
 * objects made so far are destroyed and the landing is ended before the error goes on.
 */
#include "ui/flights/ui_animations_manager.h"

#include "map/i_map.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "ui/flights/processors/flight_plan.h"
#include "ui/flights/processors/landing.h"
#include "ui/splines/ui_spline_manager.h"

namespace game {

using namespace engine;

namespace {

// Waiting for the flight here passes its errors on to the caller, while the handle is dropped.
Task<> WithoutHandle(Task<UIAnimationsManager::Handle> flight) { co_await flight; }

}  // namespace

UIAnimationsManager::UIAnimationsManager(const FlightSettings& settings, UISplineManager& splines,
                                         FlightTargets& targets, GameUIViewModel& hud, IHudCounters& counters,
                                         IConfigManager& configs, IMap& map, CameraRoot& camera,
                                         MapLevelService& mapLevels, EntityChainService& chains,
                                         const LiveOpsIconSettings& liveOpsIcons, Lazy<IEnergyService> energy)
    : _settings(settings),
      _splines(splines),
      _targets(targets),
      _hud(hud),
      _counters(counters),
      _configs(configs),
      _map(map),
      _camera(camera),
      _mapLevels(mapLevels),
      _chains(chains),
      _liveOpsIcons(liveOpsIcons),
      _energy(energy) {}

Task<UIAnimationsManager::Handle> UIAnimationsManager::Launch(Landing landing, FunctionRef<FlightPlan()> makePlan) {
    auto postprocessor = std::make_shared<LandingPostprocessor>(std::move(landing));
    std::shared_ptr<PlanPreprocessor> preprocessor;
    try {
        // The plan refers to the caller's values, so it must be made before the first wait.
        FlightPlan plan = makePlan();
        // The plan holds its settings by reference, so this address stays valid after the plan is
        // moved into the preprocessor.
        const UISplineSettings* settings = &plan.Settings;
        preprocessor = std::make_shared<PlanPreprocessor>(_splines.Owner(), std::move(plan));
        postprocessor->Hold();
        co_return co_await _splines.Use(settings, preprocessor, postprocessor);
    } catch (...) {
        // The preprocessor is still null if makePlan threw, and then no objects exist.
        if (preprocessor) preprocessor->DestroyObjects();
        postprocessor->OnEnded();
        throw;
    }
}

Task<> UIAnimationsManager::Fly(Landing landing, FunctionRef<FlightPlan()> makePlan) {
    return WithoutHandle(Launch(std::move(landing), makePlan));
}

void UIAnimationsManager::RemoveHandler(const Handle& handler) {
    if (!handler) return;
    _splines.RemoveHandler(handler);
    // The caller's handle still gives access to the list after the removal. Objects that have
    // already gone are skipped.
    for (const auto& object : handler->Objects) {
        if (object->Object) object->Object->Owner().Destroy();
    }
}

SpriteRef UIAnimationsManager::IconOf(std::string_view id) const {
    const auto* config = _configs.Get<BaseGameConfig>(id);
    // When this is thrown within makePlan, Launch catches it, ends the landing and throws it
    // again.
    if (!config) throw std::invalid_argument(std::string(id) + " can't fly: it has no config with an icon");
    return SpriteRef(config->IconPath);
}

FlightPoint UIAnimationsManager::PointOf(const EntityPtr& entity) const {
    if (!entity) return {};
    // An item's picture stands on its cell, so its middle lies higher.
    constexpr Vector3 kToItsMiddle{0, 0.7f};
    // The view's position is preferred; without a view, the map must have a position for the
    // entity's cell. A foot at height 2 gives a point at height 2.7.
    Vector3 foot =
        entity->View ? entity->View->Owner().Position() : _map.GetWorldPositionByCellIndex(entity->Position()).value();
    return FlightPoint::OnBoard(foot + kToItsMiddle);
}

}  // namespace game
