/*
 * Declares two avatar commands and their handlers. A command is a plain record with the values to
 * apply, while its handler holds references to what it changes, which must outlive it.
 */
#pragma once

#include <string>

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class AvatarsDataProvider;
class IEventProvider;
struct CommandContext;

// Enabled is written as it is, so the same command both raises and clears the mark.
struct SetAvatarNotificationEnabledCommand {
    bool Enabled = false;

    RECORD(SetAvatarNotificationEnabledCommand, Enabled)
};

class SetAvatarNotificationEnabledCommandHandler final : public ICommandHandler<SetAvatarNotificationEnabledCommand> {
public:
    explicit SetAvatarNotificationEnabledCommandHandler(AvatarsDataProvider& avatars) : _avatars(avatars) {}

    engine::Task<> Process(SetAvatarNotificationEnabledCommand& command, const CommandContext&) override;

private:
    AvatarsDataProvider& _avatars;
};

struct UnlockAvatarCommand {
    std::string Id;

    RECORD(UnlockAvatarCommand, Id)
};

// Needs the event provider too, because an unlock is announced while a change of the mark is not.
class UnlockAvatarCommandHandler final : public ICommandHandler<UnlockAvatarCommand> {
public:
    UnlockAvatarCommandHandler(AvatarsDataProvider& avatars, IEventProvider& events)
        : _avatars(avatars), _events(events) {}

    engine::Task<> Process(UnlockAvatarCommand& command, const CommandContext&) override;

private:
    AvatarsDataProvider& _avatars;
    IEventProvider& _events;
};

}  // namespace game
