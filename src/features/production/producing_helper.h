#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "engine/tasks/task.h"
#include "features/production/drop_request.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class CurrencyService;
class GameEntity;
class GameState;
class IToasts;
class ICommandsProcessor;
class IConfigManager;
class IEnergyService;
class IEntitySearchService;
class IEntityMap;
class IEventProvider;
class ILiveOpsIslandsService;
class IRewardObjectService;
class IUIAnimationsManager;
class IWallet;

// The steps that all producers share: their cost, the drop of their rewards and their reports, each in a source file.
class ProducingHelper {
public:
    ProducingHelper(AnalyticsService& analytics, IEntityMap& map, engine::Lazy<IToasts> toasts,
                    engine::Lazy<IUIAnimationsManager> flights, GameState& state, ICommandsProcessor& commands,
                    IEnergyService& energy, IWallet& wallet, IEventProvider& events, CurrencyService& currencies,
                    IConfigManager& configs, ILiveOpsIslandsService& islands,
                    engine::Lazy<IRewardObjectService> rewardObjects, engine::Lazy<IEntitySearchService> search)
        : _analytics(analytics),
          _map(map),
          _toasts(toasts),
          _flights(flights),
          _state(state),
          _commands(commands),
          _energy(energy),
          _wallet(wallet),
          _events(events),
          _currencies(currencies),
          _configs(configs),
          _islands(islands),
          _rewardObjects(rewardObjects),
          _search(search) {}

    // ---- the cost
    bool CanPayFor(const GameEntity& entity) const { return !FindLacking(entity); }
    // The same, but it tells the player what he lacks.
    bool HasEnoughResources(const GameEntity& entity);
    // Takes items on the board first, then those in the wallet.
    void SpendResources(const EntityPtr& entity);

    // ---- the drop
    // Finds cells near the position, or else near the entity. When only some units fit, it creates those and takes them
    // out of the list, which must outlive the task.
    engine::Task<DropRequest> TryToDropRewards(RewardEntries& rewards, EntityPtr entity,
                                               CreateEntitiesBehaviour createMethod, std::string analyticsAction,
                                               std::string analyticsSource = {},
                                               std::optional<engine::Vector2> pos = {});
    // Executes the command. The source is used up by then, so when creating fails, the missing items go into a reward
    // object.
    engine::Task<> CreateRewards(CreateEntitiesCommand command);
    // Puts the finished product of a source whose time has run out onto the board, in the source's place: the player
    // has paid for it.
    engine::Task<> LeaveProduct(EntityPtr gone);
    // Tells the player that nothing fits, and shows him what could make room.
    void TellOfFullBoard();

    // ---- the reports
    void SendGeneratorAnalytics(const GameEntity& entity, std::string_view useType,
                                std::string_view workersCombination = "free_worker",
                                std::string_view workersCount = "1");
    // For the sources of a main event, which take neither time nor workers.
    void SendEventSourceAnalytics(const GameEntity& entity, std::string_view useType);
    void SendTotemStartAnalytics(const GameEntity& entity);
    void SendTotemFinishAnalytics(const GameEntity& entity);

private:
    // The first cost that the player can't pay, or null.
    const RewardEntry* FindLacking(const GameEntity& entity) const;
    bool CanPay(const RewardEntry& cost) const;
    Entities FindOnBoard(std::string_view id) const;
    void RemoveEntitiesFromMap(const EntityPtr& entity, int count, const Entities& items);
    void RemoveEntitiesFromInventory(const EntityPtr& entity, int count, const std::string& resource);

    engine::Vector2Int DefaultCellOf(const EntityPtr& entity, std::optional<engine::Vector2> pos) const;
    bool LiesBesideItsLike(const GameEntity& dropped) const;
    void KeepUncreated(RewardEntries rewards, int firstEntityIndex, std::string_view analyticsAction);

    AnalyticsService& _analytics;
    IEntityMap& _map;
    engine::Lazy<IToasts> _toasts;
    engine::Lazy<IUIAnimationsManager> _flights;
    GameState& _state;
    ICommandsProcessor& _commands;
    IEnergyService& _energy;
    IWallet& _wallet;
    IEventProvider& _events;
    CurrencyService& _currencies;
    IConfigManager& _configs;
    ILiveOpsIslandsService& _islands;
    engine::Lazy<IRewardObjectService> _rewardObjects;
    engine::Lazy<IEntitySearchService> _search;
};

}  // namespace game
