#include "board/entities/set_record_command.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_provider.h"
#include "save/sections/records_data.h"

DEFINE_RECORD(game::SetRecordCommand)

namespace game {

using namespace engine;

Task<> SetRecordCommandHandler::Process(SetRecordCommand& command, const CommandContext&) {
    if (!_records.Data) {
        LogError("Record's data doesn't init!");
        co_return;
    }
    std::vector<RecordData>& records = _records.Data->Records;
    auto found = std::ranges::find(records, command.RecordKey, &RecordData::Key);
    RecordData& record = found == records.end() ? records.emplace_back() : *found;
    record = {command.RecordKey, command.CurrentRecord, command.PreviousRecord};
    _events.Trigger<RecordChangedEvent>(command.RecordKey);
}

}  // namespace game
