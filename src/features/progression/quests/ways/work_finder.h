#pragma once

#include <span>
#include <string>

#include "engine/container/injected.h"
#include "features/progression/quests/ways/quest_lead.h"
#include "framework/rewards/reward_entry.h"

namespace game {

class GameState;
class HarborService;
class ICharacterOrdersAmountControlService;
class IConfigManager;
class IEnergyService;
class IEntityMap;
class IProducingService;
class IWallet;
class IWorkerAssignmentService;
class ManufacturingService;
class TargetGate;
class WayFinder;
class WorkerService;
struct HarborShipData;

// What the player can do now, without gems, so that something goes on that works for him: a source, a house, a
// neighbour, a ship, the beaver. That is a tap on it, the way to what it lacks, or the wait for it.
class WorkFinder {
public:
    WorkFinder(const GameState& state, const IConfigManager& configs, const IWallet& wallet, IEnergyService& energy,
               const IEntityMap& map, const TargetGate& gate, engine::Lazy<IProducingService> producing,
               engine::Lazy<IWorkerAssignmentService> workers, engine::Lazy<WorkerService> beavers,
               engine::Lazy<ICharacterOrdersAmountControlService> orders, engine::Lazy<ManufacturingService> goods,
               engine::Lazy<HarborService> harbor, engine::Lazy<WayFinder> ways)
        : _state(state),
          _configs(configs),
          _wallet(wallet),
          _energy(energy),
          _map(map),
          _gate(gate),
          _producing(producing),
          _workers(workers),
          _beavers(beavers),
          _orders(orders),
          _goods(goods),
          _harbor(harbor),
          _ways(ways) {}

    QuestLead With(const EntityPtr& thing) const;
    // To the first of them that the wallet lacks; nowhere when it has them all.
    QuestLead ToAfford(std::span<const RewardEntry> price) const { return ToLacking(price, nullptr); }
    // To so many of these goods; without ids, of any. Nowhere for what is no goods.
    QuestLead ToMake(int count, std::span<const std::string> goodsIds) const;

private:
    QuestLead WithSleeper(const EntityPtr& thing) const;
    QuestLead WithSite(const EntityPtr& house) const;
    QuestLead WithNeighbour(const EntityPtr& neighbour) const;
    // He is dragged onto the slowest work, if there is any.
    QuestLead WithBeaver(const EntityPtr& beaver) const;
    QuestLead WithQuay(const EntityPtr& quay) const;
    // So that it sails, or can be loaded again.
    QuestLead WithShip(const HarborShipData& ship, const EntityPtr& quay) const;
    QuestLead MakeIn(const EntityPtr& house, int count, std::span<const std::string> goodsIds) const;
    // The same for one who may take it from the island, too.
    QuestLead ToLacking(std::span<const RewardEntry> price, const EntityPtr& payee) const;
    // A fox starts there, or he waits for the one that is done first.
    QuestLead WithFox(const EntityPtr& job) const;

    const GameState& _state;
    const IConfigManager& _configs;
    const IWallet& _wallet;
    IEnergyService& _energy;
    const IEntityMap& _map;
    const TargetGate& _gate;
    engine::Lazy<IProducingService> _producing;
    engine::Lazy<IWorkerAssignmentService> _workers;
    engine::Lazy<WorkerService> _beavers;
    engine::Lazy<ICharacterOrdersAmountControlService> _orders;
    engine::Lazy<ManufacturingService> _goods;
    engine::Lazy<HarborService> _harbor;
    engine::Lazy<WayFinder> _ways;
};

}  // namespace game
