/*
 * Carries out three commands of the event: two change its saved record, one restarts a tutorial.
 * The first two look the record up by id through FindRecord and change one field. All the work is
 * done inside Process, which returns a finished task.
 */
#include "liveops/events/sweets/commands/dovoredo_varu_commands.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/commands/command_context.h"
#include "framework/utils/class_name.h"
#include "save/sections/live_ops_data.h"
#include "tutorial/i_tutorial_controller.h"

DEFINE_RECORD(game::RegisterDovoredoVaruAdditionalReward)
DEFINE_RECORD(game::SetBrindleMultiplierCommand)
DEFINE_RECORD(game::StartDovoredoVaruTutorialCommand)

namespace game {

using namespace engine;

namespace {

// The record with that id. Logs an error and returns null when there is none, or when it belongs to another kind of
// event.
DovoredoVaruData* FindRecord(const LiveOpsDataProvider& save, const std::string& id, std::string_view notFound,
                             std::string_view wrongKind) {
    // Compares the ID of each record by dereferencing it, so the list mustn't hold null entries.
    auto record = std::ranges::find(save.Data->LiveOpsesData, id, [](const auto& data) { return data->ID; });
    if (record == save.Data->LiveOpsesData.end()) {
        LogError(Format(notFound, id));
        return nullptr;
    }
    // The id may belong to another kind of event. The cast then gives null, and the log names the
    // class actually found.
    auto* luck = dynamic_cast<DovoredoVaruData*>(record->get());
    if (!luck) LogError(Format(wrongKind, id, ShortClassName(typeid(**record))));
    return luck;
}

}  // namespace

Task<> RegisterDovoredoVaruAdditionalRewardCommandHandler::Process(RegisterDovoredoVaruAdditionalReward& command,
                                                                   const CommandContext&) {
    // A missing record is logged and the task still completes, so the sender isn't told. The level
    // is the index of the last reward paid: going from 1 to 2 means that reward 2 has been paid.
    if (auto* luck = FindRecord(_save, command.ID, "Not found live ops with id {0}",
                                "Data {0} is not of type DovoredoVaruData. Found: {1}"))
        ++luck->ReceivedRewardLevel;
    return DoneTask();
}

Task<> SetBrindleMultiplierCommandHandler::Process(SetBrindleMultiplierCommand& command, const CommandContext&) {
    // Overwrites the earlier choice. The new id is stored as it comes, without a check that such a
    // multiplier exists.
    if (auto* luck = FindRecord(_save, command.LiveOpsID, "Not found LiveOps data with id {0}",
                                "LiveOps data with id {0} is not DovoredoVaruData. Found: {1}"))
        luck->MultiplierID = command.MultiplierID;
    return DoneTask();
}

Task<> StartDovoredoVaruTutorialCommandHandler::Process(StartDovoredoVaruTutorialCommand&, const CommandContext&) {
    constexpr std::string_view kFirstSpin = "TBLS";
    // The reset goes before the start, because afterwards it would hit the tutorial just started.
    _tutorials->ResetTutorial(kFirstSpin);
    _tutorials->StartTutorial(kFirstSpin);
    return DoneTask();
}

}  // namespace game
