#pragma once

#include <string>

#include "framework/commands/i_command_handler.h"

namespace game {

class IEventProvider;
class RecordDataProvider;

// Stores a best result of the player.
struct SetRecordCommand {
    std::string RecordKey;
    int CurrentRecord = 0;
    int PreviousRecord = 0;

    RECORD(SetRecordCommand, RecordKey, CurrentRecord, PreviousRecord)
};

class SetRecordCommandHandler final : public ICommandHandler<SetRecordCommand> {
public:
    SetRecordCommandHandler(RecordDataProvider& records, IEventProvider& events) : _records(records), _events(events) {}
    engine::Task<> Process(SetRecordCommand& command, const CommandContext&) override;

private:
    RecordDataProvider& _records;
    IEventProvider& _events;
};

}  // namespace game
