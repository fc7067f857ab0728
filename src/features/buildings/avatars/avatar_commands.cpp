/*
 * Carries out the avatar commands by writing to the saved avatars' section, which is created if it
 * doesn't exist yet.
 */
#include "features/buildings/avatars/avatar_commands.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "save/sections/avatars_data.h"

DEFINE_RECORD(game::SetAvatarNotificationEnabledCommand)
DEFINE_RECORD(game::UnlockAvatarCommand)

namespace game {

using namespace engine;

Task<> SetAvatarNotificationEnabledCommandHandler::Process(SetAvatarNotificationEnabledCommand& command,
                                                           const CommandContext&) {
    _avatars.Data.GetOrCreate().HasNew = command.Enabled;
    co_return;
}

Task<> UnlockAvatarCommandHandler::Process(UnlockAvatarCommand& command, const CommandContext&) {
    // The id is appended as given, so the sender decides whether it is new. It is stored before
    // the event, so listeners already find it in the list.
    _avatars.Data.GetOrCreate().UnlockedAvatars.push_back(command.Id);
    _events.Trigger<AvatarUnlockedEvent>();
    co_return;
}

}  // namespace game
