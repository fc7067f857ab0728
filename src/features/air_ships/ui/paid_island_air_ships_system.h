#pragma once

#include <string>

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class AirShipServiceAdapter;
class AnalyticsService;
class CameraRoot;
class GameState;
class IEventHandler;
class IPurchaseWindows;
class IToasts;
class PaidAreaService;
class RewardsPopupHelper;
class SelectionService;
class UIService;
struct LevelAreaConfig;

// Brings airships home in time, and answers taps on them and on their moorings.
class PaidIslandAirShipsSystem final : public ElapsedTimeSystem<ExecutionOrder::Click> {
public:
    PaidIslandAirShipsSystem(GameState& state, IEventHandler& input, CameraRoot& camera, SelectionService& selection,
                             AirShipServiceAdapter& airShips, PaidAreaService& areas, IPurchaseWindows& purchases,
                             UIService& ui, RewardsPopupHelper& rewardWindows, engine::Lazy<IToasts> toasts,
                             AnalyticsService& analytics)
        : _state(state),
          _input(input),
          _camera(camera),
          _selection(selection),
          _airShips(airShips),
          _areas(areas),
          _purchases(purchases),
          _ui(ui),
          _rewardWindows(rewardWindows),
          _toasts(toasts),
          _analytics(analytics) {}

    void DoUpdate(float elapsed) override;

    // The tutorial's hold: no tap counts, and the trips stand still.
    void LockInput() { _isInputLocked = true; }
    void UnlockInput() { _isInputLocked = false; }

private:
    engine::Task<> OnTap();
    engine::Task<> OnIslandTapped(std::string areaId);
    engine::Task<> CollectRewards(std::string areaId);
    void OfferArea(const LevelAreaConfig& area);

    GameState& _state;
    const IEventHandler& _input;
    const CameraRoot& _camera;
    const SelectionService& _selection;
    AirShipServiceAdapter& _airShips;
    const PaidAreaService& _areas;
    IPurchaseWindows& _purchases;
    UIService& _ui;
    RewardsPopupHelper& _rewardWindows;
    engine::Lazy<IToasts> _toasts;
    AnalyticsService& _analytics;
    bool _isInputLocked = false;
};

}  // namespace game
