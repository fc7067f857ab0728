#pragma once

#include <string_view>

#include "engine/container/injected.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/flights/flight_point.h"

namespace engine {
class Object;
}  // namespace engine

namespace game {

class AudioService;
class IAssetsFactory;
class IUIAnimationsManager;
class MapLevelService;
class UIService;
struct BoosterConfig;
struct VisualSystemSettings;

// What the player sees and hears when a booster is used.
class BoosterAnimationHelper {
public:
    BoosterAnimationHelper(UIService& ui, engine::Lazy<IUIAnimationsManager> flights, AudioService& audio,
                           MapLevelService& mapLevels, const VisualSystemSettings& settings, IAssetsFactory& assets)
        : _ui(ui), _flights(flights), _audio(audio), _mapLevels(mapLevels), _settings(settings), _assets(assets) {}

    static bool IsInstantBooster(const BoosterConfig* config);
    // Keeps the target's present look until the effect releases it.
    static void HoldLookOf(const GameEntity& target);

    // For a booster in a window: plays its effect, or lets its icon fly off when it is meant for another kind of map.
    void PlayRewardClaimAnimation(const BoosterConfig& config, FlightPoint source, std::string_view rewardId);
    void PlayBoosterEffect(std::string_view className, FlightPoint source);
    void PlayTargetEffect(std::string_view className, const EntityPtr& target);
    // The same, but the camera first moves to the target.
    void PlayInstantTargetBoosterEffect(std::string_view className, const EntityPtr& target);

private:
    UIService& _ui;
    engine::Lazy<IUIAnimationsManager> _flights;
    AudioService& _audio;
    MapLevelService& _mapLevels;
    const VisualSystemSettings& _settings;
    IAssetsFactory& _assets;
};

}  // namespace game
