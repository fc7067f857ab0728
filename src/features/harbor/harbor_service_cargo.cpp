/*
 * Holds the harbor's config lookups, the random draws for cargo and rewards, and the queries about
 * what waits for the player. LoadConfigs has to come first, since the other methods read its maps
 * and CalculateCargo uses the penalty object it builds. A ship then starts in
 * UpdateAvailableShips, gets its wanted products in CalculateCargo, and both the length of its
 * voyage and its rewards are worked out from that cargo. A draw that finds nothing suitable logs
 * an error and falls back to the dummy product, while a lookup by an unknown id throws.
 */
#include <stdexcept>

#include "economy/rewards/reward_processor.h"
#include "engine/log/log.h"
#include "engine/random/random.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/buildings/houses/house_service.h"
#include "features/buildings/products/product_service.h"
#include "features/harbor/harbor_service.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "framework/utils/random_choice.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "save/config/world/transport_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void HarborService::LoadConfigs() {
    // Emptied first, so that a second load leaves no id behind whose config is gone. The maps hold
    // plain pointers to records that belong to the config manager.
    HarborShipConfigs = {};
    HarborCargoSlotConfigs = {};
    for (const auto* ship : _configs.Get<HarborShipConfig>()) HarborShipConfigs[ship->Id] = ship;
    for (const auto* slot : _configs.Get<HarborCargoSlotConfig>()) HarborCargoSlotConfigs[slot->Id] = slot;
    _penalty.emplace(_configs, _wallet, _goods);
}

void HarborService::ForgetWithdrawn() {
    std::vector<ShipPtr>& ships = _harbor.Data.GetOrCreate().HarborShips;
    // Needs the ship map filled by LoadConfigs: with an empty map each saved ship would count as
    // withdrawn and be erased.
    auto isWithdrawn = [this](const ShipPtr& ship) {
        if (HarborShipConfigs.Find(ship->ID)) return false;
        LogError(Format("The harbor's {0} has no record any more, and leaves", ship->ID));
        return true;
    };
    std::erase_if(ships, isWithdrawn);
    for (const ShipPtr& ship : ships) {
        for (ShipCargoData& cargo : ship->Cargo) {
            // An empty product is normal for a ship whose cargo has not been drawn yet, so it
            // stays. For a withdrawn one only the product changes; Count and Capacity keep their
            // saved values.
            if (cargo.ProductID.empty() || _configs.Get<AutoCollectableConfig>(cargo.ProductID)) continue;
            LogError(Format("{0} was to carry {1}, which has no record any more", ship->ID, cargo.ProductID));
            cargo.ProductID = DummyProduct;
        }
    }
}

const std::vector<ShipPtr>& HarborService::Ships() const { return _harbor.Data.GetOrCreate().HarborShips; }

int HarborService::PlayerLevel() const { return _mapLevel.Data->Level; }

const HarborShipConfig& HarborService::ConfigOf(const HarborShipData& ship) const {
    if (const auto* config = HarborShipConfigs.Find(ship.ID)) return **config;
    throw std::out_of_range(Format("There is no HarborShipConfig \"{0}\".", ship.ID));
}

const std::string& HarborService::RequiredHouseOf(const std::string& slotId) const {
    if (const auto* config = HarborCargoSlotConfigs.Find(slotId)) return (*config)->RequiredHouseID;
    throw std::out_of_range(Format("There is no HarborCargoSlotConfig \"{0}\".", slotId));
}

// GetVoyageLength and CalculateRewards rely on this lookup, so a product without a config stops
// them with an exception instead of counting as zero.
const AutoCollectableConfig& HarborService::ProductConfigOf(const std::string& productId) const {
    if (const auto* config = _configs.Get<AutoCollectableConfig>(productId)) return *config;
    throw std::out_of_range(Format("The cargo \"{0}\" has no AutoCollectableConfig.", productId));
}

bool HarborService::IsHouseBuiltFor(const ShipCargoData& slot) const {
    return std::ranges::count(_houses.GetBuiltHouses(), RequiredHouseOf(slot.SlotID)) > 0;
}

bool HarborService::IsLevelReachedFor(const HarborShipData& ship) const {
    return PlayerLevel() >= ConfigOf(ship).RequiredLevel;
}

void HarborService::UpdateAvailableShips(bool saveData) {
    for (const auto& [id, config] : HarborShipConfigs) {
        // Ships that are already in the save are skipped, so repeated calls add no duplicates and
        // keep their progress.
        if (std::ranges::count(Ships(), id, &HarborShipData::ID) > 0) continue;
        auto ship = std::make_shared<HarborShipData>();
        ship->ID = id;
        // Slots follow the order of the config's ids, and a slot's position here is the index by
        // which it is addressed later. One that requires no house is open from the start.
        for (const std::string& slotId : config->SlotIDs)
            ship->Cargo.push_back({.SlotID = slotId, .IsOpened = RequiredHouseOf(slotId).empty()});
        _harbor.Data->HarborShips.push_back(std::move(ship));
        if (saveData) _state.IsDirty = true;
    }
}

// ---- draws

std::vector<CargoLoadData> HarborService::CargoCandidates() const {
    const std::vector<std::string> ingredients = _products.GetCurrentIngredients(IngredientType::All);
    const std::vector<std::string> goods = _goods.GetAvailableGoods();
    const int level = PlayerLevel();
    std::vector<CargoLoadData> candidates;
    for (const auto* cargo : _configs.Get<HarborCargoConfig>()) {
        // Both limits are inclusive: with a range of 3 to 5, level 5 still gets the cargo and
        // level 6 does not.
        if (level < cargo->MinPlayerLevel || level > cargo->MaxPlayerLevel) continue;
        // The product must be among the player's current ingredients or available goods, so that a
        // ship does not ask for something out of reach.
        if (std::ranges::count(ingredients, cargo->ProductID) + std::ranges::count(goods, cargo->ProductID) == 0)
            continue;
        candidates.push_back({.ProductID = cargo->ProductID, .MinCount = cargo->MinCount, .MaxCount = cargo->MaxCount});
    }
    // The result is never empty, so the draw in CalculateCargo has at least one candidate to pick
    // from.
    if (!candidates.empty()) return candidates;
    LogError(Format("Not found cargo for level {0} and products/goods {1} {2}. Using dummy product ({3})", level,
                    Join(ingredients, ";"), Join(goods, ";"), DummyProduct));
    return {CargoLoadData{.ProductID = DummyProduct, .RepeatPenalty = 0, .MinCount = 1, .MaxCount = 1}};
}

void HarborService::CalculateCargo(HarborShipData& ship) {
    if (!HarborShipConfigs.Find(ship.ID))
        return LogError("Couldn't find ship config for id " + ship.ID + ". Check configs");
    std::vector<CargoLoadData> candidates = CargoCandidates();
    // Slots are drawn in order and written straight into the ship, which is passed to each draw,
    // so the draw for slot 1 can take account of the product just put in slot 0. Closed slots get
    // a cargo too.
    for (size_t i = 0; i < ship.Cargo.size(); ++i) {
        LogInfo(Format("<color=red>Cargo selection started: {0}</color>", i));
        const CargoLoadData& picked = _penalty->GetRandomWithWeightPenalty(*_harbor.Data, candidates, ship, i);
        ship.Cargo[i].ProductID = picked.ProductID;
        ship.Cargo[i].Count = 0;
        ship.Cargo[i].Capacity = Random::Shared().Between(picked.MinCount, picked.MaxCount);
    }
}

// Sums duration times capacity over the opened slots. Slots with 30 seconds times 4 and 20 seconds
// times 3 give 120 + 60 = 180. It goes by Capacity, not Count, so the result is the same before
// and after loading.
int HarborService::GetVoyageLength(const HarborShipData& ship) const {
    int seconds = 0;
    for (const ShipCargoData& slot : ship.Cargo) {
        if (slot.IsOpened) seconds += ProductConfigOf(slot.ProductID).CargoDuration * slot.Capacity;
    }
    return seconds;
}

ExtendedRewardEntry HarborService::CalculateRewards(const std::string& cargoItemID, int cargoCount) {
    auto dummy = [](const std::string& problem) {
        LogError(Format("{0}. Check configs. Using dummy reward ({1})", problem, DummyProduct));
        return ExtendedRewardEntry(DummyProduct, 1);
    };
    // The total weight selects the reward table: 5 items of weight 3 make 15, which fits a band
    // from 10 to 20. Both ends belong to the band, and the first match wins if bands overlap.
    const int weight = cargoCount * ProductConfigOf(cargoItemID).Weight;
    const auto tables = _configs.Get<HarborRewardsConfig>();
    auto table = std::ranges::find_if(
        tables, [weight](const auto* band) { return band->MinWeight <= weight && weight <= band->MaxWeight; });
    if (table == tables.end())
        return dummy(Format("Couldn't calculate reward for cargo with id {0} And count {1}", cargoItemID, cargoCount));

    const int index = RandomElementByWeight((*table)->RewardWeights, std::identity());
    // A negative index is raised to 0, which takes the first reward config. The call to at()
    // throws if the table has fewer configs than the index needs.
    const std::string& unitId = (*table)->RewardConfigs.at(std::max(index, 0));
    const auto* unit = _configs.Get<RewardUnitConfig>(unitId);
    if (!unit) return dummy("Couldn't find reward unit config " + unitId);
    const std::optional<RewardEntry> reward = _rewards.CalculateSingularRewards(*unit);
    return reward ? ExtendedRewardEntry(*reward) : dummy("Failed to calculate reward from unit config " + unitId);
}

const HarborLoadRewardConfig* HarborService::GetLoadRewardConfig() const {
    const auto rewards = _configs.Get<HarborLoadRewardConfig>();
    // The level must match exactly; there is no fallback to a lower level's reward, so callers
    // have to handle null.
    auto found = std::ranges::find(rewards, PlayerLevel(), &HarborLoadRewardConfig::PlayerLevel);
    return found == rewards.end() ? nullptr : *found;
}

// ---- what waits for the player

HarborService::ShipSlots HarborService::CollectUnfilledSlots(bool isInStock) const {
    ShipSlots slots;
    for (const ShipPtr& ship : Ships()) {
        if (ship->State != ShipState::Loading) continue;
        for (const ShipCargoData& slot : ship->Cargo) {
            if (!slot.IsOpened || MissingCount(slot) <= 0) continue;
            // Each slot is compared with the wallet on its own. If two slots each lack 3 of one
            // product and 4 are in stock, both count as ready, though only one can be filled. The
            // raw pointer leads into the ship's Cargo: the ShipPtr beside it keeps the ship alive,
            // but the pair must not be kept across a change to that vector.
            if (_wallet.HasEnough(slot.ProductID, MissingCount(slot)) == isInStock) slots.emplace_back(&slot, ship);
        }
    }
    return slots;
}

HarborService::ShipRewards HarborService::CollectShipsWithReward() const {
    ShipRewards waiting;
    for (const ShipPtr& ship : Ships()) {
        if (ship->State != ShipState::Rewards) continue;
        for (const RewardEntry& reward : ship->Rewards) {
            // An amount of zero means nothing waits in that place. The pointers lead into the
            // ship's Rewards and are valid only until that vector changes.
            if (reward.Amount > 0) waiting.emplace_back(&reward, ship);
        }
    }
    return waiting;
}

// Goods stop being wanted once the wallet covers the missing amount, even before they are loaded:
// a slot lacking 3 wants them at a stock of 2, but not at 3.
bool HarborService::IsWanted(std::string_view goodsId) const {
    return std::ranges::any_of(CollectCargoWaitingShips(),
                               [goodsId](const auto& slot) { return slot.first->ProductID == goodsId; });
}

}  // namespace game
