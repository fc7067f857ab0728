/*
 * Declares the service that tells whether a sorting tool can be used and that carries out its use.
 * The const queries can be asked at any time, while UseSort is a task that changes the game
 * through commands.
 */
#pragma once

#include "board/sorting/i_entity_sorting_service.h"

namespace game {

class AuxiliaryToolsService;
class EntityChainService;
class EntitySortingServiceLocker;
class GameState;
class ICommandsProcessor;
class IEventProvider;
class IWallet;
struct SortSettings;

class EntitySortingService final : public IEntitySortingService {
public:
    EntitySortingService(IWallet& wallet, IEventProvider& events, ICommandsProcessor& commands, GameState& state,
                         const SortSettings& settings, EntityChainService& chains, EntitySortingServiceLocker& locker,
                         AuxiliaryToolsService& tools)
        : _wallet(wallet),
          _events(events),
          _commands(commands),
          _state(state),
          _settings(settings),
          _chains(chains),
          _locker(locker),
          _tools(tools) {}

    bool IsActive() const override;
    bool IsEntitySortable(const GameEntity& entity) const override;
    // A result other than Ok names the first check that failed.
    SortUseResult CanSort(const GameEntity& entity, SortType type) const override;
    // Repeats the checks itself, so an earlier Ok may be out of date. The response holds the
    // reason for a refusal, or the number of other entities in the sort.
    engine::Task<SortUseResponse> UseSort(EntityPtr entity, SortType type) override;

private:
    Entities OthersOfItsKind(const GameEntity& target, SortType type) const;

    const IWallet& _wallet;
    IEventProvider& _events;
    ICommandsProcessor& _commands;
    // Const, because the board is changed through commands and not from here.
    const GameState& _state;
    const SortSettings& _settings;
    const EntityChainService& _chains;
    const EntitySortingServiceLocker& _locker;
    const AuxiliaryToolsService& _tools;
};

}  // namespace game
