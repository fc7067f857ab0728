/*
 * Carries out the commands that write a pass's progress, level and claimed final reward. The first
 * two reach the data through the loaded processor, and the last searches the saved records itself.
 * None of them checks the new value against the old one or the config.
 */
#include "features/progression/battle_pass/commands/battle_pass_commands.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "features/progression/battle_pass/battle_pass_service.h"

DEFINE_RECORD(game::SetBattlePassProgressCommand)
DEFINE_RECORD(game::SetBattlePassLevelCommand)
DEFINE_RECORD(game::ClaimBattlePassFinalRewardCommand)

namespace game {

using namespace engine;

namespace {

// The pointer leads to the processor's own data, so a handler's write is at once visible to the
// pass.
BattlePassData* RecordOfPass(const BattlePassService& passes, const std::string& id) {
    if (const BattlePassProcessor* pass = passes.TryGetProcessor(id)) return &pass->Data();
    LogError("Could not resolve battle pass processor: " + id);
    return nullptr;
}

}  // namespace

Task<> SetBattlePassProgressCommandHandler::Process(SetBattlePassProgressCommand& command, const CommandContext&) {
    // The value replaces the old progress: with 5 stored, a NewValue of 8 leaves 8, not 13.
    if (BattlePassData* data = RecordOfPass(*_passes, command.ID)) data->CurrentProgress = command.NewValue;
    co_return;
}

Task<> SetBattlePassLevelCommandHandler::Process(SetBattlePassLevelCommand& command, const CommandContext&) {
    if (BattlePassData* data = RecordOfPass(*_passes, command.ID)) data->CurrentLevel = command.Level;
    co_return;
}

Task<> ClaimBattlePassFinalRewardCommandHandler::Process(ClaimBattlePassFinalRewardCommand& command,
                                                         const CommandContext&) {
    const auto& records = _section.Data->LiveOpsesData;
    // The projection reads ID through the smart pointer, and the search stops at the first match.
    auto record = std::ranges::find(records, command.Id, &BaseLiveOpsData::ID);
    if (record == records.end()) co_return;
    // A record of another type under this id is left alone.
    if (auto* pass = dynamic_cast<BattlePassData*>(record->get())) pass->FinalRewardCollected = true;
}

}  // namespace game
