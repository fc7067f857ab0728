#include "features/harbor/commands/harbor_commands.h"

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "features/harbor/harbor_service.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/i_event_provider.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"

DEFINE_RECORD(game::UnlockHarborCommand)
DEFINE_RECORD(game::OpenCargoSlotCommand)
DEFINE_RECORD(game::AddCargoCommand)
DEFINE_RECORD(game::SendShipCommand)
DEFINE_RECORD(game::ReceiveShipCommand)
DEFINE_RECORD(game::CalculateShipRewardsCommand)
DEFINE_RECORD(game::SetShipLoadingStateCommand)

namespace game {

using namespace engine;

namespace {

void DrawRewards(HarborService& harbor, HarborShipData& ship) {
    std::vector<ExtendedRewardEntry> rewards;
    for (const ShipCargoData& slot : ship.Cargo) {
        if (slot.IsOpened) rewards.push_back(harbor.CalculateRewards(slot.ProductID, slot.Count));
    }
    ship.Rewards = std::move(rewards);
    ship.State = ShipState::Rewards;
}

}  // namespace

template <>
void HarborCommandHandler<UnlockHarborCommand>::Apply(UnlockHarborCommand& command) {
    command.Harbor->Get<HarborComponent>().IsOpened = true;
    _state.DirtyStates.Add(command.Harbor, EntityDirtyState::Update);
    RefreshVisual(*command.Harbor);
}

template <>
void HarborCommandHandler<OpenCargoSlotCommand>::Apply(OpenCargoSlotCommand& command) {
    command.CargoData->IsOpened = true;
}

template <>
void HarborCommandHandler<AddCargoCommand>::Apply(AddCargoCommand& command) {
    ShipCargoData& slot = *command.CargoData;
    if (!_harbor->CanAddCargo(slot, command.Amount))
        return LogError(Format("Can't add {0}:{1} cargo", slot.ProductID, command.Amount));
    _wallet.RemoveCurrency(slot.ProductID, command.Amount);
    slot.Count += command.Amount;
    _analytics.SendItemFlow(slot.ProductID, -command.Amount, "harbor_cargo_add", true, {});
}

template <>
void HarborCommandHandler<SendShipCommand>::Apply(SendShipCommand& command) {
    HarborShipData& ship = *command.ShipData;
    ship.IsActive = true;
    ship.TotalTime = ship.TimeLeft = static_cast<float>(command.Duration);
    ship.State = ShipState::InProgress;
    _events.Trigger<ShipSentEvent>(ship);
}

template <>
void HarborCommandHandler<ReceiveShipCommand>::Apply(ReceiveShipCommand& command) {
    DrawRewards(*_harbor, *command.ShipData);
    _events.Trigger<ShipStateChangedEvent>(*command.ShipData);
}

template <>
void HarborCommandHandler<CalculateShipRewardsCommand>::Apply(CalculateShipRewardsCommand& command) {
    DrawRewards(*_harbor, *command.ShipData);
}

template <>
void HarborCommandHandler<SetShipLoadingStateCommand>::Apply(SetShipLoadingStateCommand& command) {
    HarborShipData& ship = *command.ShipData;
    ship.IsFinished = ship.IsActive = false;
    ship.TimeLeft = ship.TotalTime;
    ship.State = ShipState::Loading;
    _harbor->CalculateCargo(ship);
    _events.Trigger<ShipStateChangedEvent>(ship);
}

}  // namespace game
