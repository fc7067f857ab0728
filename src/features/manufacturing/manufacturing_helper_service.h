#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/time/time_span.h"
#include "features/production/i_manufacturing_helper_service.h"
#include "save/config/i_config_requester.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class HouseService;
class IConfigManager;
class IWallet;
struct GoodsConfig;
struct HouseConfig;

// The catalogue of goods: who makes what, and what can be made now.
class ManufacturingHelperService final : public IManufacturingHelperService, public IConfigRequester {
public:
    ManufacturingHelperService(IWallet& wallet, IConfigManager& configs, GameState& state, HouseService& houses)
        : _wallet(wallet), _configs(configs), _state(state), _houses(houses) {}

    void LoadConfigs() override;

    const engine::OrderedMap<std::string, const GoodsConfig*>& GoodsConfigById() const { return _goods; }
    bool IsGoods(std::string_view id) const override { return _goods.Find(id) != nullptr; }
    // These two throw for an id that is no goods.
    const GoodsConfig& GetGoodsConfig(std::string_view goodsId) const;
    engine::TimeSpan GetGoodsProductionTime(std::string_view goodsId) const;
    // The first house that lists these goods; null when none does.
    const HouseConfig* GetHouseByGoods(std::string_view goodsId) const;
    std::vector<const GoodsConfig*> GetAllHouseGoods(const GameEntity& house) const;

    // Goods that the finished houses of the loaded level have unlocked.
    std::vector<std::string> GetAvailableGoods() const override;
    bool IsGoodsAvailable(std::string_view goodsId) const override;
    // Goods that are unlocked and whose ingredients the player holds, in the catalogue's order.
    std::vector<const GoodsConfig*> GetAvailableGoodsForHouse(const GameEntity& house) const;
    bool HasEnoughResourcesForManufacturing(std::string_view goodsId) const;

    // Throws unless the house that makes them stands on the loaded level.
    void UnlockNewGoods(std::string_view goodsId) override;

private:
    IWallet& _wallet;
    IConfigManager& _configs;
    GameState& _state;
    HouseService& _houses;
    engine::OrderedMap<std::string, const GoodsConfig*> _goods;
};

}  // namespace game
