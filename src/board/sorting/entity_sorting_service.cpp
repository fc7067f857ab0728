/*
 * Decides whether an entity can be sorted, then runs the sort and its payment. UseSort checks
 * again, gathers the other entities of the target's kind, executes the sort, pays unless the tool
 * is free, and triggers the event last. CanSort and UseSort both rely on OthersOfItsKind, so the
 * entities that are counted are chosen by the same rule as those that are moved.
 */
#include "board/sorting/entity_sorting_service.h"

#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "board/sorting/commands/sort_command.h"
#include "board/sorting/entity_sorting_service_locker.h"
#include "board/sorting/sort_settings.h"
#include "economy/commands/currency_commands.h"
#include "economy/currencies/auxiliary_tools_service.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

bool EntitySortingService::IsActive() const { return !_locker.IsLocked(); }

bool EntitySortingService::IsEntitySortable(const GameEntity& entity) const {
    using enum EntityType;
    if (!entity.IsAvailable() || !entity.IsActive) return false;
    if (entity.Type == Collectable) {
        // A collectable needs more than its own type: it must belong to a chain that is of the
        // Collectable type, too. The types below need no chain.
        const EntityChain* chain = _chains.GetChainOfEntity(entity.Id());
        return chain && chain->Type == Collectable;
    }
    return entity.Type == Stub || entity.Type == Collection || entity.Type == ChoiceCollection ||
           entity.Type == TwistedHealingItemCollection;
}

SortUseResult EntitySortingService::CanSort(const GameEntity& entity, SortType type) const {
    using enum SortUseResult;
    // The order decides which reason is reported. If sorting is locked and the currency is missing
    // as well, the answer is NotYetUnlocked.
    if (!IsActive()) return NotYetUnlocked;
    if (!IsEntityMovable(entity)) return WrongEntityType;
    if (!_tools.IsFreeTool() && !_wallet.HasEnough(GetCurrencyIdBySortType(type), 1)) return NotEnoughCurrency;
    // The target itself isn't counted, so a MinValue of 2 takes three such entities on the board.
    return std::ssize(OthersOfItsKind(entity, type)) < _settings.MinValue ? NotEnoughEntities : Ok;
}

Task<SortUseResponse> EntitySortingService::UseSort(EntityPtr entity, SortType type) {
    // The board may have changed while the player was asked.
    SortUseResult result = IsOnBoard(_state, entity) ? CanSort(*entity, type) : SortUseResult::WrongEntityType;
    if (result != SortUseResult::Ok) co_return SortUseResponse{false, result, 0};

    SortCommand sort{entity, OthersOfItsKind(*entity, type), type};
    // Counted now, because the command is moved away in the next step and its list can't be relied
    // on afterwards.
    SortUseResponse response{true, result, static_cast<int>(sort.RelevantEntities.size())};
    co_await _commands.Execute(std::move(sort));
    if (!_tools.IsFreeTool()) {
        // Paid only after the sort has completed, so an exception from the sort costs the player
        // nothing.
        RemoveCurrencyCommand spend(std::string(GetCurrencyIdBySortType(type)), 1, {false, entity->Id(), "", ""});
        co_await _commands.Execute(std::move(spend));
    }
    _events.Trigger<EntitiesSortedEvent>(entity);
    co_return response;
}

Entities EntitySortingService::OthersOfItsKind(const GameEntity& target, SortType type) const {
    Entities others;
    for (const EntityPtr& entity : _state.Entities) {
        // Only the small sort has an upper limit: with a MaxValue of 4 it takes the first four
        // matches in the order of the list. Other types go through the whole list.
        if (type == SortType::Small && std::ssize(others) >= _settings.MaxValue) break;
        // Entities of one kind share an Id, and the Index tells the target apart from the others.
        if (entity->Id() == target.Id() && entity->Index != target.Index && entity->IsActive && entity->IsAvailable())
            others.push_back(entity);
    }
    return others;
}

}  // namespace game
