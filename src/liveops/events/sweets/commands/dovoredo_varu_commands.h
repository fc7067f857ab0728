/*
 * Declares three commands as plain records, each with a handler that carries it out. The commands
 * hold ids rather than pointers, so a handler finds its target only when it processes the command.
 * The handlers get what they work on through their constructors.
 */
#pragma once

#include <string>

#include "engine/container/injected.h"
#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class ITutorialController;
class LiveOpsDataProvider;
struct CommandContext;

// The next reward of the track has been paid.
struct RegisterDovoredoVaruAdditionalReward {
    std::string ID;
    RECORD(RegisterDovoredoVaruAdditionalReward, ID)
};

// Both fields are ids: the first picks the saved event, the second replaces the multiplier stored
// in it.
struct SetBrindleMultiplierCommand {
    std::string LiveOpsID;
    std::string MultiplierID;
    RECORD(SetBrindleMultiplierCommand, LiveOpsID, MultiplierID)
};

class RegisterDovoredoVaruAdditionalRewardCommandHandler final
    : public ICommandHandler<RegisterDovoredoVaruAdditionalReward> {
public:
    explicit RegisterDovoredoVaruAdditionalRewardCommandHandler(const LiveOpsDataProvider& save) : _save(save) {}
    engine::Task<> Process(RegisterDovoredoVaruAdditionalReward& command, const CommandContext&) override;

private:
    // Held by reference, so the provider has to outlive the handler. Const covers only the
    // provider: the records behind its Data pointer can still be changed.
    const LiveOpsDataProvider& _save;
};

class SetBrindleMultiplierCommandHandler final : public ICommandHandler<SetBrindleMultiplierCommand> {
public:
    explicit SetBrindleMultiplierCommandHandler(const LiveOpsDataProvider& save) : _save(save) {}
    engine::Task<> Process(SetBrindleMultiplierCommand& command, const CommandContext&) override;

private:
    const LiveOpsDataProvider& _save;
};

// Carries no id, since the tutorial is fixed in the handler.
struct StartDovoredoVaruTutorialCommand {
    RECORD(StartDovoredoVaruTutorialCommand)
};

class StartDovoredoVaruTutorialCommandHandler final : public ICommandHandler<StartDovoredoVaruTutorialCommand> {
public:
    explicit StartDovoredoVaruTutorialCommandHandler(engine::Lazy<ITutorialController> tutorials)
        : _tutorials(tutorials) {}
    engine::Task<> Process(StartDovoredoVaruTutorialCommand&, const CommandContext&) override;

private:
    // The constructor only stores this; the controller is first used in Process.
    engine::Lazy<ITutorialController> _tutorials;
};

}  // namespace game
