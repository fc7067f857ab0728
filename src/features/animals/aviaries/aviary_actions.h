#pragma once

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "features/animals/aviaries/i_aviary_actions.h"
#include "save/config/entity_type.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class EntityChainService;
class GameEntity;
class GameState;
class ICommandsProcessor;
class IEntityMap;
class IEntitySearchService;
class IEntityProcessor;
class IEventProvider;
class IToasts;
class IWallet;
class IZooWindows;

// The player's operations on an aviary. Each looks up what stands on its cell, and does nothing when that doesn't fit.
class AviaryActions final : public IAviaryActions {
public:
    AviaryActions(GameState& state, IEntityMap& map, const IWallet& wallet, ICommandsProcessor& commands,
                  IEntityProcessor& entities, IEventProvider& events, AnalyticsService& analytics,
                  const EntityChainService& chains, engine::Lazy<IToasts> toasts,
                  engine::Lazy<IEntitySearchService> search, engine::Lazy<IZooWindows> windows)
        : _state(state),
          _map(map),
          _wallet(wallet),
          _commands(commands),
          _entities(entities),
          _events(events),
          _analytics(analytics),
          _chains(chains),
          _toasts(toasts),
          _search(search),
          _windows(windows) {}

    engine::Task<> StartUpgradeAviary(int x, int y);
    engine::Task<> FinishUpgradeAviary(int x, int y);
    engine::Task<> RepairAviary(int x, int y);

    // Puts the animal into the aviary that takes its kind.
    engine::Task<> AddEntityToItsAviary(int x, int y, bool openWindow, bool requestConfirm);
    // With a confirmation it ends before the player has answered.
    engine::Task<> AddEntityToAviary(int x, int y, int aviaryX, int aviaryY, bool openWindow,
                                     bool requestConfirm) override;

private:
    EntityPtr EntityAt(int x, int y, EntityType type) const;
    // Whether the animal can't move in. If so, it tells the player why.
    bool Refuses(const EntityPtr& entity, const GameEntity& animal);
    void AskToSettle(const EntityPtr& animal, const EntityPtr& aviary, bool openWindow);
    void PutBack(const EntityPtr& animal);
    engine::Task<> Settle(EntityPtr animal, EntityPtr aviary, bool openWindow);

    GameState& _state;
    IEntityMap& _map;
    const IWallet& _wallet;
    ICommandsProcessor& _commands;
    IEntityProcessor& _entities;
    IEventProvider& _events;
    AnalyticsService& _analytics;
    const EntityChainService& _chains;
    engine::Lazy<IToasts> _toasts;
    engine::Lazy<IEntitySearchService> _search;
    engine::Lazy<IZooWindows> _windows;
};

}  // namespace game
