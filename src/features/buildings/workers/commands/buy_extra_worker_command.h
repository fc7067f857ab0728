#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class GlobalWorkerDataProvider;
class ITimeService;

// Changes how long the extra worker stays. It costs nothing.
struct BuyExtraWorkerCommand {
    int Duration = 0;  // seconds from now
    RECORD(BuyExtraWorkerCommand, Duration)
};

class BuyExtraWorkerCommandHandler final : public ICommandHandler<BuyExtraWorkerCommand> {
public:
    BuyExtraWorkerCommandHandler(GlobalWorkerDataProvider& data, ITimeService& time) : _data(data), _time(time) {}

    engine::Task<> Process(BuyExtraWorkerCommand& command, const CommandContext&) override;

private:
    GlobalWorkerDataProvider& _data;
    ITimeService& _time;
};

}  // namespace game
