/*
 * Declares the service that picks the next area to unlock or heal and runs the commands for it.
 * The progress lives in the park's saved data; besides its references, the service holds just the
 * config list and one flag.
 */
#pragma once

#include "liveops/twisted_park/i_twisted_area_service.h"
#include "save/config/i_config_requester.h"

namespace game {

class GameState;
class ICommandsProcessor;
class IConfigManager;
class ITwistedParkVariantService;
class TwistedParkDataProvider;
struct TwistedLevelAreaConfig;

class TwistedAreaService final : public ITwistedAreaService, public IConfigRequester {
public:
    TwistedAreaService(IConfigManager& configs, GameState& state, ICommandsProcessor& commands,
                       TwistedParkDataProvider& park, const ITwistedParkVariantService& variants)
        : _configs(configs), _state(state), _commands(commands), _park(park), _variants(variants) {}

    void LoadConfigs() override;

    std::vector<std::shared_ptr<Area>> Areas() const override;
    bool IsAllAreasHealed() const override { return _isAllHealed; }
    void SetAllAreasHealed(bool isHealed) override { _isAllHealed = isHealed; }

    UnlockResult TryUnlockNextArea() override;
    // Returns the config ids of the areas it has locked, and an empty list when no area was both
    // unlocked and unhealed.
    engine::Task<std::vector<std::string>> LockUnhealedAreas() override;
    // Starts the heal and returns without waiting for its commands.
    void HealNextArea() override;

    std::shared_ptr<Area> GetNextAreaToUnlock() const override;
    std::shared_ptr<Area> TryGetNextAreaToHeal() const override;
    std::shared_ptr<Area> GetNextUnhealedArea() const override;

private:
    std::shared_ptr<Area> FirstNotIn(const std::vector<int>& indices) const;
    engine::Task<> UnlockArea(std::shared_ptr<Area> area);
    engine::Task<> LockArea(int index);
    engine::Task<> HealArea(int index);

    const IConfigManager& _configs;
    GameState& _state;
    ICommandsProcessor& _commands;
    TwistedParkDataProvider& _park;
    const ITwistedParkVariantService& _variants;
    // Filled by LoadConfigs and empty before it, in which case a lookup of the next area gives
    // null.
    std::vector<const TwistedLevelAreaConfig*> _areaConfigs;
    // Holds the last value passed to SetAllAreasHealed; it isn't worked out from the saved list
    // here.
    bool _isAllHealed = false;
};

}  // namespace game
