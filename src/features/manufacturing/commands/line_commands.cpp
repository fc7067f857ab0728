/*
 * Carries out the commands that change a house's production line. Goods pass from QueuedGoods to
 * GoodsInProgress to CompletedGoods, moved by the add, start and complete handlers in that order;
 * the other two add a slot or pay to end the present production early. The handlers keep no timer:
 * they store a start time. Each change marks the house as dirty so that it is updated.
 */
#include "features/manufacturing/commands/line_commands.h"

#include <utility>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "save/config/entities/item_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/time/i_time_service.h"

DEFINE_RECORD(game::AddManufacturingSlotCommand)
DEFINE_RECORD(game::ManufacturingAddToQueueCommand)
DEFINE_RECORD(game::ManufacturingStartProducingCommand)
DEFINE_RECORD(game::ManufacturingCompleteProducingCommand)
DEFINE_RECORD(game::ManufacturingSkipProducingTimeCommand)

namespace game {

using namespace engine;

Task<> AddManufacturingSlotCommandHandler::Process(AddManufacturingSlotCommand& command, const CommandContext&) {
    int& slots = command.House->Get<ManufacturingComponent>().ProductionSlotCount;
    const int rank = command.House->Get<HouseComponent>().Rank;
    // The count may exceed the rank by one. At rank 2, a house with 2 slots gets a third, while
    // one with 3 is refused and stays as it was.
    if (slots > rank) {
        LogError(Format("Trying to open slot {0}, but rank is {1}. House {2}", slots, rank, command.House->Id()));
        co_return;
    }
    ++slots;
    _state.DirtyStates.Add(command.House, EntityDirtyState::Update);
}

Task<> ManufacturingAddToQueueCommandHandler::Process(ManufacturingAddToQueueCommand& command, const CommandContext&) {
    const GoodsConfig& goods = _catalogue.GetGoodsConfig(command.GoodsId);
    // Ids and amounts are parallel lists; at() throws if an id has no amount.
    for (size_t i = 0; i < goods.ResourcesIds.size(); ++i)
        _wallet.RemoveCurrency(goods.ResourcesIds[i], goods.ResourcesValues.at(i));
    command.House->Get<ManufacturingComponent>().QueuedGoods.push_back(command.GoodsId);
    _state.DirtyStates.Add(command.House, EntityDirtyState::Update);
    co_return;
}

Task<> ManufacturingStartProducingCommandHandler::Process(ManufacturingStartProducingCommand& command,
                                                          const CommandContext&) {
    auto& line = command.House->Get<ManufacturingComponent>();
    const DateTime previousEnd = command.PreviousManufacturingEndTime;
    // The queue must not be empty, or at() throws before anything has changed. The id is copied
    // out before erase removes it.
    line.GoodsInProgress = line.QueuedGoods.at(0);
    line.QueuedGoods.erase(line.QueuedGoods.begin());
    // A default date means that there is no earlier production to follow, so the start is now.
    // Otherwise production continues without a gap: if the last goods ended at 10:00 and this runs
    // at 10:07, 7 minutes are already done.
    line.ProductionStartTime = previousEnd.Date() == DateTime() ? _time.Current() : previousEnd;
    _state.DirtyStates.Add(command.House, EntityDirtyState::Update);
    co_return;
}

Task<> ManufacturingCompleteProducingCommandHandler::Process(ManufacturingCompleteProducingCommand& command,
                                                             const CommandContext&) {
    auto& line = command.House->Get<ManufacturingComponent>();
    // The progress is looked up by GoodsInProgress, so it must be added before the next line
    // empties that field.
    line.CurrentProgress += _catalogue.GetGoodsConfig(line.GoodsInProgress).ManufacturingProgress;
    line.CompletedGoods.push_back(std::exchange(line.GoodsInProgress, {}));
    _state.DirtyStates.Add(command.House, EntityDirtyState::Update);
    RefreshVisual(*command.House);
    co_return;
}

Task<> ManufacturingSkipProducingTimeCommandHandler::Process(ManufacturingSkipProducingTimeCommand& command,
                                                             const CommandContext&) {
    auto& line = command.House->Get<ManufacturingComponent>();
    _wallet.RemoveCurrency(Constants::kHardCurrencyId, command.SkipPrice);
    _analytics.SendCurrency(Constants::kHardCurrencyId, command.SkipPrice,
                            {.IsAdded = false,
                             .ItemId = line.GoodsInProgress,
                             .Action = "manufacturing_skip_producing_time",
                             .Source = "manufacturing_popup"});
    // Moves the start back by the whole production time, so that the end falls on the present: at
    // 12:00, goods that take 30 minutes get a start of 11:30. The goods stay in progress until the
    // complete command moves them on.
    line.ProductionStartTime = _time.Current() - _catalogue.GetGoodsProductionTime(line.GoodsInProgress);
    _state.DirtyStates.Add(command.House, EntityDirtyState::Update);
    co_return;
}

}  // namespace game
