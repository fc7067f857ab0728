/*
 * Carries out the three decorating commands: opening the feature, opening one decoration and
 * choosing the active one. Each handler changes the save data first and triggers its event last,
 * so listeners that read the save find the new state. The handlers finish without awaiting
 * anything.
 */
#include "features/buildings/decorating/decorating_commands.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "features/buildings/decorating/decorating_ui_service.h"
#include "features/buildings/i_decorating_service.h"
#include "framework/commands/command_context.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "save/sections/decorating_data.h"

DEFINE_RECORD(game::Decoration)
DEFINE_RECORD(game::OpenDecorationFeatureCommand)
DEFINE_RECORD(game::OpenDecorationCommand)
DEFINE_RECORD(game::ActivateDecorationCommand)

namespace game {

using namespace engine;

Task<> OpenDecorationFeatureCommandHandler::Process(OpenDecorationFeatureCommand&, const CommandContext&) {
    _section.Data.GetOrCreate().IsOpen = true;
    _events.Trigger<DecorationFeatureOpenedEvent>();
    co_return;
}

Task<> OpenDecorationCommandHandler::Process(OpenDecorationCommand& command, const CommandContext&) {
    // The command must carry a decoration whose Data is set, as it is dereferenced unchecked.
    DecorationData& record = *command.Decoration.Data;
    record.IsNew = record.IsOpen = true;
    // Asked after the flags are set, so that the query can take this decoration into account.
    if (_marks.HasNewDecoration(command.GroupId)) _section.Data->NewDecorOrder.push_back(command.GroupId);
    _events.Trigger<DecorationStatusChangedEvent>(command.GroupId);
    co_return;
}

Task<> ActivateDecorationCommandHandler::Process(ActivateDecorationCommand& command, const CommandContext&) {
    DecorationData& record = *command.Decoration.Data;
    if (const DecorationGroup* group = _decorating.FindGroup(command.GroupId)) {
        for (const Decoration& other : group->Decorations) {
            // Clears the whole group, the chosen decoration included if it is listed, so IsActive
            // must be set after this loop. If the group isn't found, the choice still goes
            // through, but no other decoration is switched off.
            if (other.Data) other.Data->IsActive = false;
        }
    } else {
        LogError(Format("Unregistered decoration with id {0}!", record.Id));
    }
    record.IsNew = false;
    record.IsOpen = record.IsActive = true;

    std::vector<std::string>& news = _section.Data->NewDecorOrder;
    // Removes the first match only: from a, b, a, activating a leaves b, a.
    if (auto first = std::ranges::find(news, command.GroupId); first != news.end()) news.erase(first);
    _events.Trigger<DecorationStatusChangedEvent>(command.GroupId);
    co_return;
}

}  // namespace game
