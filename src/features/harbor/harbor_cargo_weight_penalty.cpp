#include "features/harbor/harbor_cargo_weight_penalty.h"

#include <cmath>
#include <vector>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "framework/utils/random_choice.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/constants.h"
#include "save/sections/harbor_data.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

namespace {

int CountRequests(const HarborData& harbor, const std::string& productId, const HarborShipData& drawn,
                  size_t slotIndex) {
    int count = 0;
    for (const auto& ship : harbor.HarborShips) {
        if (ship->State != ShipState::Loading) continue;
        const size_t end = ship.get() == &drawn ? slotIndex : ship->Cargo.size();
        for (size_t i = 0; i < end; ++i) count += ship->Cargo[i].IsOpened && ship->Cargo[i].ProductID == productId;
    }
    return count;
}

}  // namespace

HarborCargoWeightPenalty::HarborCargoWeightPenalty(const IConfigManager& configs, const IWallet& wallet,
                                                   const ManufacturingHelperService& goods)
    : _wallet(wallet),
      _goods(goods),
      _repeat(Parse(configs, Constants::kHarborRepeatCargoWeightControlKey)),
      _notEnough(Parse(configs, Constants::kHarborNotEnoughCargoWeightControlKey)) {}

HarborCargoWeightPenalty::Penalty HarborCargoWeightPenalty::Parse(const IConfigManager& configs, std::string_view key) {
    const auto* meta = configs.Get<MetaConfig>(key);
    const std::vector<std::string> parts = Split(meta ? meta->Value : "", ';');
    if (parts.size() < 2) {
        LogError(Format("Can't parse {0}. Value: {1}", key, meta ? meta->Value : "NULL"));
        return {};
    }
    return {Lowered(Trimmed(parts[0])) == "true", ParseNumber<float>(parts[1]).value_or(0) / 100};
}

bool HarborCargoWeightPenalty::HasEnough(const std::string& productId) const {
    if (_goods.IsGoods(productId))
        return _wallet.HasEnough(productId, 1) || _goods.HasEnoughResourcesForManufacturing(productId);
    LogError("Mock impl of non-goods cargo calculation. Update GDD");
    return _wallet.HasEnough(productId, 1);
}

const CargoLoadData& HarborCargoWeightPenalty::GetRandomWithWeightPenalty(const HarborData& harbor,
                                                                          std::span<CargoLoadData> candidates,
                                                                          const HarborShipData& ship,
                                                                          size_t slotIndex) const {
    std::vector<std::string> weights;
    for (CargoLoadData& cargo : candidates) {
        if (_notEnough.IsOn) cargo.NotEnoughPenalty = HasEnough(cargo.ProductID) ? 0 : _notEnough.Fraction;
        if (_repeat.IsOn)
            cargo.RepeatPenalty =
                std::pow(1 - _repeat.Fraction, CountRequests(harbor, cargo.ProductID, ship, slotIndex));
        weights.push_back(Format("<color=green>{0}</color>:{1} -  NotEnough penalty/Repeat penalty: {2}/{3};",
                                 cargo.ProductID, cargo.ProductWeight(), cargo.NotEnoughPenalty,
                                 1 - cargo.RepeatPenalty));
    }
    LogInfo("Cargo weights: " + Join(weights, " "));

    const CargoLoadData* picked = PickByWeight(candidates, &CargoLoadData::ProductWeight);
    if (!picked) picked = &candidates.back();
    LogInfo(Format("Cargo selected: {0} - <color=green>{1}</color>:{2}", static_cast<int>(picked - candidates.data()),
                   picked->ProductID, picked->ProductWeight()));
    return *picked;
}

}  // namespace game
