/*
 * Declares three commands that change a battle pass, each with the handler that executes it. The
 * commands are plain data: an id, with a new value where one is needed. The progress and level
 * handlers work through BattlePassService and so need the pass to be loaded, while the final
 * reward handler works on the saved section.
 */
#pragma once

#include <string>

#include "engine/container/injected.h"
#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"

namespace game {

// Forward declarations are enough here, since the handlers hold only a Lazy or a reference and use
// the types in the source file.
class BattlePassService;
class LiveOpsDataProvider;

// Carries the resulting total, not the difference, so running it twice has the same effect as
// once.
struct SetBattlePassProgressCommand {
    std::string ID;
    int NewValue = 0;  // points towards the next level
    RECORD(SetBattlePassProgressCommand, ID, NewValue)
};

// Logs an error and changes nothing when no pass with that id is loaded.
class SetBattlePassProgressCommandHandler final : public ICommandHandler<SetBattlePassProgressCommand> {
public:
    explicit SetBattlePassProgressCommandHandler(engine::Lazy<BattlePassService> passes) : _passes(passes) {}
    engine::Task<> Process(SetBattlePassProgressCommand& command, const CommandContext&) override;

private:
    engine::Lazy<BattlePassService> _passes;
};

struct SetBattlePassLevelCommand {
    std::string ID;
    int Level = 0;  // the index of the level that was reached
    RECORD(SetBattlePassLevelCommand, ID, Level)
};

// Writes the level alone. Progress towards the next level stays as it was, so a change to both
// takes two commands.
class SetBattlePassLevelCommandHandler final : public ICommandHandler<SetBattlePassLevelCommand> {
public:
    explicit SetBattlePassLevelCommandHandler(engine::Lazy<BattlePassService> passes) : _passes(passes) {}
    engine::Task<> Process(SetBattlePassLevelCommand& command, const CommandContext&) override;

private:
    engine::Lazy<BattlePassService> _passes;
};

// Marks the saved record, whether or not the pass is loaded.
struct ClaimBattlePassFinalRewardCommand {
    std::string Id;
    RECORD(ClaimBattlePassFinalRewardCommand, Id)
};

class ClaimBattlePassFinalRewardCommandHandler final : public ICommandHandler<ClaimBattlePassFinalRewardCommand> {
public:
    explicit ClaimBattlePassFinalRewardCommandHandler(LiveOpsDataProvider& section) : _section(section) {}
    engine::Task<> Process(ClaimBattlePassFinalRewardCommand& command, const CommandContext&) override;

private:
    // Not const, because Process sets a flag in one of the section's records.
    LiveOpsDataProvider& _section;
};

}  // namespace game
