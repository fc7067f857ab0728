/*
 * Declares the decorating commands and a handler for each. A command is plain recorded data that
 * names its target, while the handler keeps references to the services it needs. Those services
 * are not owned and must outlive the handlers.
 */
#pragma once

#include <string>

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "features/buildings/decorating/decoration.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class DecoratingDataProvider;
class DecoratingUIService;
class IDecoratingService;
class IEventProvider;
struct CommandContext;

// Has no fields, since the feature is opened as a whole and not per group.
struct OpenDecorationFeatureCommand {
    RECORD(OpenDecorationFeatureCommand)
};

// Makes a decoration available and marks it as new, but doesn't activate it.
struct OpenDecorationCommand {
    std::string GroupId;
    // The type needs its namespace because the member has the same name; a plain Decoration would
    // change its meaning within the struct.
    game::Decoration Decoration;

    RECORD(OpenDecorationCommand, GroupId, Decoration)
};

// Makes one decoration the active one of its group. It also opens it and clears its new mark, so
// no OpenDecorationCommand has to come first.
struct ActivateDecorationCommand {
    std::string GroupId;
    game::Decoration Decoration;

    RECORD(ActivateDecorationCommand, GroupId, Decoration)
};

class OpenDecorationFeatureCommandHandler final : public ICommandHandler<OpenDecorationFeatureCommand> {
public:
    OpenDecorationFeatureCommandHandler(DecoratingDataProvider& section, IEventProvider& events)
        : _section(section), _events(events) {}

    engine::Task<> Process(OpenDecorationFeatureCommand&, const CommandContext&) override;

private:
    DecoratingDataProvider& _section;
    IEventProvider& _events;
};

class OpenDecorationCommandHandler final : public ICommandHandler<OpenDecorationCommand> {
public:
    OpenDecorationCommandHandler(DecoratingDataProvider& section, DecoratingUIService& marks, IEventProvider& events)
        : _section(section), _marks(marks), _events(events) {}

    engine::Task<> Process(OpenDecorationCommand& command, const CommandContext&) override;

private:
    DecoratingDataProvider& _section;
    DecoratingUIService& _marks;
    IEventProvider& _events;
};

class ActivateDecorationCommandHandler final : public ICommandHandler<ActivateDecorationCommand> {
public:
    ActivateDecorationCommandHandler(DecoratingDataProvider& section, IDecoratingService& decorating,
                                     IEventProvider& events)
        : _section(section), _decorating(decorating), _events(events) {}

    engine::Task<> Process(ActivateDecorationCommand& command, const CommandContext&) override;

private:
    DecoratingDataProvider& _section;
    // Used to find the group's other decorations, which have to be switched off.
    IDecoratingService& _decorating;
    IEventProvider& _events;
};

}  // namespace game
