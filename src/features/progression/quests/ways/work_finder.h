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

// Finds what the player can do now, without gems, so that something works for him: a source, a house, a neighbour, a
// ship, the beaver. He taps it, gets what it lacks, or waits for it.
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
    // Leads to the first part of the price that the wallet lacks; empty when it has all.
    QuestLead ToAfford(std::span<const RewardEntry> price) const { return ToLacking(price, nullptr); }
    // Leads to making so many of these goods, or, without ids, of any goods. Empty when no house makes them.
    QuestLead ToMake(int count, std::span<const std::string> goodsIds) const;

private:
    QuestLead WithSleeper(const EntityPtr& thing) const;
    QuestLead WithSite(const EntityPtr& house) const;
    QuestLead WithNeighbour(const EntityPtr& neighbour) const;
    // Leads to dragging the beaver onto the work that takes the longest.
    QuestLead WithBeaver(const EntityPtr& beaver) const;
    QuestLead WithQuay(const EntityPtr& quay) const;
    // Leads to what the ship needs to sail, or to be loaded again.
    QuestLead WithShip(const HarborShipData& ship, const EntityPtr& quay) const;
    QuestLead MakeIn(const EntityPtr& house, int count, std::span<const std::string> goodsIds) const;
    // The same, but a source also takes items from the board as payment.
    QuestLead ToLacking(std::span<const RewardEntry> price, const EntityPtr& payee) const;
    // Leads to the job if a worker is free, else to the job that will be finished first.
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
