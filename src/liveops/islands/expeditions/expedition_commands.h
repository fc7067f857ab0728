#pragma once

#include <string>

#include "engine/container/injected.h"
#include "framework/commands/i_command_handler.h"
#include "save/sections/expeditions_data.h"

namespace game {

class ITutorialController;
class LiveOpsIslandsService;

// Commands that change the records of the expeditions. If there is no such record, they do nothing.

struct AddExpeditionCommand {
    std::string Id;
    void Apply(ExpeditionsData& data) const;
    RECORD(AddExpeditionCommand, Id)
};

struct SetIslandWasPlayedCommand {
    std::string Id;
    void Apply(ExpeditionsData& data) const;
    RECORD(SetIslandWasPlayedCommand, Id)
};

struct SetIslandUseAlternativeMainRewardCommand {
    std::string Id;
    void Apply(ExpeditionsData& data) const;
    RECORD(SetIslandUseAlternativeMainRewardCommand, Id)
};

struct AddIslandExploredMainChainEntityCommand {
    std::string ExpeditionID;
    std::string EntityID;
    void Apply(ExpeditionsData& data) const;
    RECORD(AddIslandExploredMainChainEntityCommand, ExpeditionID, EntityID)
};

// The book has shown this milestone to the player.
struct ShowFlagReachedCommand {
    std::string ExpeditionId;
    void Apply(ExpeditionsData& data) const;
    RECORD(ShowFlagReachedCommand, ExpeditionId)
};

struct ShowFinalRewardCollectedCommand {
    std::string ExpeditionId;
    void Apply(ExpeditionsData& data) const;
    RECORD(ShowFinalRewardCollectedCommand, ExpeditionId)
};

// The handler of all commands above.
template <class T>
class ExpeditionsCommandHandler final : public ICommandHandler<T> {
public:
    explicit ExpeditionsCommandHandler(ExpeditionsDataProvider& section) : _section(section) {}

    engine::Task<> Process(T& command, const CommandContext&) override {
        command.Apply(*_section.Data);
        return engine::DoneTask();
    }

private:
    ExpeditionsDataProvider& _section;
};

// These two are for the event island that runs.

struct ExpeditionFlagReachedCommand {
    RECORD(ExpeditionFlagReachedCommand)
};

class ExpeditionFlagReachedCommandHandler final : public ICommandHandler<ExpeditionFlagReachedCommand> {
public:
    ExpeditionFlagReachedCommandHandler(ExpeditionsDataProvider& section, engine::Lazy<LiveOpsIslandsService> islands)
        : _section(section), _islands(islands) {}

    engine::Task<> Process(ExpeditionFlagReachedCommand&, const CommandContext&) override;

private:
    ExpeditionsDataProvider& _section;
    engine::Lazy<LiveOpsIslandsService> _islands;
};

struct ExpeditionCompletedCommand {
    RECORD(ExpeditionCompletedCommand)
};

class ExpeditionCompletedCommandHandler final : public ICommandHandler<ExpeditionCompletedCommand> {
public:
    ExpeditionCompletedCommandHandler(ExpeditionsDataProvider& section, engine::Lazy<LiveOpsIslandsService> islands)
        : _section(section), _islands(islands) {}

    engine::Task<> Process(ExpeditionCompletedCommand&, const CommandContext&) override;

private:
    ExpeditionsDataProvider& _section;
    engine::Lazy<LiveOpsIslandsService> _islands;
};

// Each run of the event starts with its lessons.
struct StartLiveOpsIslandTutorialCommand {
    RECORD(StartLiveOpsIslandTutorialCommand)
};

class StartLiveOpsIslandTutorialCommandHandler final : public ICommandHandler<StartLiveOpsIslandTutorialCommand> {
public:
    explicit StartLiveOpsIslandTutorialCommandHandler(engine::Lazy<ITutorialController> tutorials)
        : _tutorials(tutorials) {}

    engine::Task<> Process(StartLiveOpsIslandTutorialCommand&, const CommandContext&) override;

private:
    engine::Lazy<ITutorialController> _tutorials;
};

}  // namespace game
