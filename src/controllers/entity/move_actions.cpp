#include "controllers/entity/move_actions.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "board/moving/move_command.h"
#include "features/animals/aviaries/i_aviary_actions.h"
#include "features/buildings/houses/house_rank.h"
#include "features/buildings/i_house_actions.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/buildings/workers/worker_service.h"
#include "framework/commands/i_commands_processor.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entity_type.h"
#include "simulation/boosters/booster.h"
#include "simulation/boosters/i_entity_booster_service.h"
#include "simulation/components/building_components.h"
#include "simulation/components/item_components.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

namespace {

// Returns the target if it is a house that could take the item, else null.
const HouseComponent* HouseFor(const GameEntity& item, const GameEntity& target) {
    return target.IsAvailable() && item.IsActive ? target.Find<HouseComponent>() : nullptr;
}

bool IsMissingPartOf(const GameEntity& item, const GameEntity& target) {
    const HouseComponent* house = HouseFor(item, target);
    return house && !house->IsBuilt && item.Id() == target.ConfigAs<HouseConfig>().PartID;
}

bool IsUpgradeOf(const GameEntity& item, const GameEntity& target) {
    return HouseFor(item, target) && IsSparePartFor(target, item);
}

bool IsTargetBooster(const GameEntity& item) {
    const auto* component = item.Find<BoosterComponent>();
    return component && component->Booster && component->Booster->Usage() == BoosterUsage::Target;
}

}  // namespace

// When MovingEntity is cleared, the drag knows that the drop was accepted, and that the view must not go back.
Task<> MoveActions::Move(int oldX, int oldY, int x, int y) {
    // The dragged entity may only be waiting for room on its cell, and another one stand there.
    bool isHeld = _state.MovingEntity && _state.MovingEntity->Position() == Vector2Int{oldX, oldY};
    EntityPtr dragged = isHeld ? _state.MovingEntity : _map.GetEntityOnCell({oldX, oldY});
    if (!dragged || !_map.IsCellExist({x, y}) || !_map.GetCell({x, y}).IsAccessible) co_return;

    EntityPtr target = _map.GetEntityOnCell({x, y});
    // The operations that use an item up look for it on its cell.
    bool isUsable = target && _map.GetEntityOnCell({oldX, oldY}) == dragged;
    if (isUsable && IsMissingPartOf(*dragged, *target)) {
        _state.MovingEntity = nullptr;
        co_await _houses.AddPartToHouse(oldX, oldY);
    } else if (isUsable && IsUpgradeOf(*dragged, *target)) {
        _state.MovingEntity = nullptr;
        co_await _houses.UpgradeHouse(oldX, oldY, x, y);
    } else if (isUsable && target->Has<AviaryComponent>()) {
        co_await _aviaries.AddEntityToAviary(oldX, oldY, target->X(), target->Y(), true, true);
    } else if (target && dragged->Type == EntityType::Builder && _workers.TakesSuperWorker(*target)) {
        _state.MovingEntity = nullptr;
        _workers.HighlightAvailableEntities(false);
        co_await _assignment.AssignSuperWorker(target, dragged);
    } else if (isUsable && IsTargetBooster(*dragged)) {
        _boosters.UseBooster(dragged->Position(), target->Position());
    } else {
        MoveCommand move{dragged, x, y};
        co_await _commands.Execute(std::move(move));
        if (target && dragged->Position() == Vector2Int{oldX, oldY}) SayWhatIsMissing(*dragged, *target);
    }
}

// Tells the player why he can't use the item here: a piece that its own house doesn't take yet, or a helper on a mine
// that isn't resting.
void MoveActions::SayWhatIsMissing(const GameEntity& item, const GameEntity& target) {
    if (item.Type == EntityType::Builder &&
        (target.Has<SourceGeneratorComponent>() || target.Type == EntityType::House))
        return _toasts->ShowProductSourceBoosterErrorBubble();
    if (item.Type != EntityType::Stub || target.Type != EntityType::House || !target.IsAvailable()) return;
    if (const EntityChain* chain = _chains.GetChainOfEntity(target.Id()); !chain || !chain->Holds(item.Id())) return;
    if (item.Id() != target.ConfigAs<HouseConfig>().PartID) {
        _toasts->ShowCurrencyPieceBubble(item.Id());
    } else if (!item.IsActive) {
        _toasts->ShowUnfinishedPartBubble();
    } else {
        _toasts->ShowHouseNeedsNothingBubble();
    }
}

}  // namespace game
