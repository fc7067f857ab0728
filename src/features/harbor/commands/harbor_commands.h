#pragma once

#include "engine/container/injected.h"
#include "features/harbor/harbor_ships.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameState;
class HarborService;
class IEventProvider;
class IWallet;

struct UnlockHarborCommand {
    EntityPtr Harbor;
    RECORD(UnlockHarborCommand, Harbor)
};

struct OpenCargoSlotCommand {
    ShipCargoData* CargoData = nullptr;
    RECORD(OpenCargoSlotCommand)
};

struct AddCargoCommand {
    ShipCargoData* CargoData = nullptr;
    int Amount = 0;
    RECORD(AddCargoCommand, Amount)
};

struct SendShipCommand {
    ShipPtr ShipData;
    int Duration = 0;  // seconds
    RECORD(SendShipCommand, ShipData, Duration)
};

struct ReceiveShipCommand {
    ShipPtr ShipData;
    RECORD(ReceiveShipCommand, ShipData)
};

// Receives a ship without telling anyone.
struct CalculateShipRewardsCommand {
    ShipPtr ShipData;
    RECORD(CalculateShipRewardsCommand, ShipData)
};

struct SetShipLoadingStateCommand {
    ShipPtr ShipData;
    RECORD(SetShipLoadingStateCommand, ShipData)
};

// The handler of each command above.
template <class Command>
class HarborCommandHandler final : public ICommandHandler<Command> {
public:
    HarborCommandHandler(engine::Lazy<HarborService> harbor, GameState& state, IWallet& wallet, IEventProvider& events,
                         AnalyticsService& analytics)
        : _harbor(harbor), _state(state), _wallet(wallet), _events(events), _analytics(analytics) {}

    engine::Task<> Process(Command& command, const CommandContext&) override {
        Apply(command);
        co_return;
    }

private:
    void Apply(Command& command);

    engine::Lazy<HarborService> _harbor;
    GameState& _state;
    IWallet& _wallet;
    IEventProvider& _events;
    AnalyticsService& _analytics;
};

template <>
void HarborCommandHandler<UnlockHarborCommand>::Apply(UnlockHarborCommand& command);
template <>
void HarborCommandHandler<OpenCargoSlotCommand>::Apply(OpenCargoSlotCommand& command);
template <>
void HarborCommandHandler<AddCargoCommand>::Apply(AddCargoCommand& command);
template <>
void HarborCommandHandler<SendShipCommand>::Apply(SendShipCommand& command);
template <>
void HarborCommandHandler<ReceiveShipCommand>::Apply(ReceiveShipCommand& command);
template <>
void HarborCommandHandler<CalculateShipRewardsCommand>::Apply(CalculateShipRewardsCommand& command);
template <>
void HarborCommandHandler<SetShipLoadingStateCommand>::Apply(SetShipLoadingStateCommand& command);

}  // namespace game
