#include "features/manufacturing/manufacturing_helper_service.h"

#include <algorithm>
#include <iterator>
#include <stdexcept>

#include "board/entities/entity_lists.h"
#include "engine/strings/format.h"
#include "features/buildings/houses/house_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void ManufacturingHelperService::LoadConfigs() {
    _goods = {};
    for (const GoodsConfig* goods : _configs.Get<GoodsConfig>()) _goods[goods->Id] = goods;
}

const GoodsConfig& ManufacturingHelperService::GetGoodsConfig(std::string_view goodsId) const {
    if (const GoodsConfig* const* goods = _goods.Find(goodsId)) return **goods;
    throw std::out_of_range(Format("\"{0}\" is no GoodsConfig.", goodsId));
}

TimeSpan ManufacturingHelperService::GetGoodsProductionTime(std::string_view goodsId) const {
    return TimeSpan::FromSeconds(GetGoodsConfig(goodsId).ProductionTime);
}

const HouseConfig* ManufacturingHelperService::GetHouseByGoods(std::string_view goodsId) const {
    for (const HouseConfig* house : _houses.HouseConfigs()) {
        if (std::ranges::count(house->Goods, goodsId) > 0) return house;
    }
    return nullptr;
}

std::vector<const GoodsConfig*> ManufacturingHelperService::GetAllHouseGoods(const GameEntity& house) const {
    std::vector<const GoodsConfig*> goods;
    if (const HouseConfig* config = _houses.GetHouseConfig(house.Id())) {
        for (const std::string& id : config->Goods) goods.push_back(&GetGoodsConfig(id));
    }
    return goods;
}

std::vector<std::string> ManufacturingHelperService::GetAvailableGoods() const {
    std::vector<std::string> available;
    for (const std::string& houseId : _houses.GetBuiltHouses()) {
        const EntityPtr house = FirstWithId(_state, houseId);
        if (!house) continue;
        const std::vector<std::string>& unlocked = house->Get<ManufacturingComponent>().UnlockedGoods;
        // A house keeps a recipe whose goods were withdrawn, since they may come back.
        std::ranges::copy_if(unlocked, std::back_inserter(available), [this](const auto& id) { return IsGoods(id); });
    }
    return available;
}

bool ManufacturingHelperService::IsGoodsAvailable(std::string_view goodsId) const {
    return std::ranges::count(GetAvailableGoods(), goodsId) > 0;
}

std::vector<const GoodsConfig*> ManufacturingHelperService::GetAvailableGoodsForHouse(const GameEntity& house) const {
    std::vector<const GoodsConfig*> makeable;
    const HouseConfig* config = _houses.GetHouseConfig(house.Id());
    if (!config) return makeable;
    const std::vector<std::string> available = GetAvailableGoods();
    for (const auto& [id, goods] : _goods) {
        if (std::ranges::count(available, id) > 0 && std::ranges::count(config->Goods, id) > 0 &&
            HasEnoughResourcesForManufacturing(id)) {
            makeable.push_back(goods);
        }
    }
    return makeable;
}

bool ManufacturingHelperService::HasEnoughResourcesForManufacturing(std::string_view goodsId) const {
    const GoodsConfig& goods = GetGoodsConfig(goodsId);
    for (size_t i = 0; i < goods.ResourcesIds.size(); ++i) {
        if (!_wallet.HasEnough(goods.ResourcesIds[i], goods.ResourcesValues.at(i))) return false;
    }
    return true;
}

void ManufacturingHelperService::UnlockNewGoods(std::string_view goodsId) {
    const HouseConfig* config = GetHouseByGoods(goodsId);
    const EntityPtr house = config ? FirstWithId(_state, config->Id) : nullptr;
    if (!house) throw std::invalid_argument(Format("No house of this level makes \"{0}\".", goodsId));
    auto& line = house->Get<ManufacturingComponent>();
    line.UnlockedGoods.emplace_back(goodsId);
    line.NewGoods.emplace_back(goodsId);
    _state.DirtyStates.Add(house, EntityDirtyState::Update);
}

}  // namespace game
