/*
 * Defines commands that change the saved state of a show, and one that starts its tutorials. A
 * state command carries the id of the show and the new value, and its Apply writes that value. One
 * template handler serves them all: it finds the show's processor by id and applies the command to
 * its data. The tutorial command needs no show, so it has a handler of its own.
 */
#pragma once

#include <string>

#include "engine/container/injected.h"
#include "engine/log/log.h"
#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "liveops/events/tour/pelko_show_service.h"
#include "save/sections/live_ops_data.h"

namespace game {

class ITutorialController;
class TutorialDataProvider;
struct CommandContext;

struct CachePelkoShowSelectedNodeCommand {
    std::string ID;
    std::string NodeID;
    // Appends without looking for duplicates, so a command sent twice leaves the node in the list
    // twice.
    void Apply(PelkoShowData& data) const { data.SelectedNodes.push_back(NodeID); }
    RECORD(CachePelkoShowSelectedNodeCommand, ID, NodeID)
};

struct SetPelkoShowProgressCommand {
    std::string ID;
    int Progress = 0;
    // Replaces the value and does not add to it: 5 after 3 leaves 5.
    void Apply(PelkoShowData& data) const { data.CurrentProgress = Progress; }
    RECORD(SetPelkoShowProgressCommand, ID, Progress)
};

struct UpdatePelkoShowStageCommand {
    std::string ID;
    int Stage = 0;
    void Apply(PelkoShowData& data) const { data.CurrentStageIndex = Stage; }
    RECORD(UpdatePelkoShowStageCommand, ID, Stage)
};

struct UpdatePelkoShowStepCommand {
    std::string ID;
    std::string StepId;
    void Apply(PelkoShowData& data) const { data.CurrentStepID = StepId; }
    RECORD(UpdatePelkoShowStepCommand, ID, StepId)
};

// The handler of the four commands above. Each sets one field in the record of the show with that id.
template <class T>
class PelkoShowCommandHandler final : public ICommandHandler<T> {
public:
    explicit PelkoShowCommandHandler(engine::Lazy<PelkoShowService> shows) : _shows(shows) {}

    // T needs a string ID and an Apply that takes PelkoShowData.
    engine::Task<> Process(T& command, const CommandContext&) override {
        if (const auto* show = _shows->TryGetProcessor(command.ID)) {
            command.Apply(show->Data());
        } else {
            // An unknown id changes nothing and is only logged; the task still completes, so the
            // sender sees no failure.
            engine::LogError("Could not resolve pelko show processor: " + command.ID);
        }
        return engine::DoneTask();
    }

private:
    engine::Lazy<PelkoShowService> _shows;
};
struct StartPelkoShowTutorialCommand {
    RECORD(StartPelkoShowTutorialCommand)
};

class StartPelkoShowTutorialCommandHandler final : public ICommandHandler<StartPelkoShowTutorialCommand> {
public:
    StartPelkoShowTutorialCommandHandler(engine::Lazy<ITutorialController> tutorials, TutorialDataProvider& save)
        : _tutorials(tutorials), _save(save) {}

    engine::Task<> Process(StartPelkoShowTutorialCommand&, const CommandContext&) override;

private:
    engine::Lazy<ITutorialController> _tutorials;
    // Held by reference, so the provider must outlive the handler.
    TutorialDataProvider& _save;
};

}  // namespace game
