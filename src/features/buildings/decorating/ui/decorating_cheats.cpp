/*
 * Adds decorating entries to the debug menu and passes them on to the same commands and services
 * that the game uses.
 */
#include "features/buildings/decorating/ui/decorating_cheats.h"

#include "features/buildings/decorating/decorating_commands.h"
#include "features/buildings/decorating/ui/decorating_windows.h"
#include "features/buildings/i_decorating_service.h"
#include "framework/commands/i_commands_processor.h"

namespace game {

void DecoratingCheats::Describe(CheatPage<DecoratingCheats>& page) {
    page.SortingOrder = 16;
    page.Operation("OpenDecorationFeature", &DecoratingCheats::OpenDecorationFeature);
    page.Operation("Show window", &DecoratingCheats::ShowWindow);
    page.Operation("Open decoration", &DecoratingCheats::OpenDecoration, {{"decorationId"}});
    page.Operation("Activate decoration", &DecoratingCheats::ActivateDecoration, {{"decorationId"}});
}

void DecoratingCheats::OpenDecorationFeature() {
    // Sent straight to the processor, so the level limit in DecoratingService isn't checked.
    Service<ICommandsProcessor>().Execute(OpenDecorationFeatureCommand{}).Forget();
}

// The empty id opens the window without a particular group.
void DecoratingCheats::ShowWindow() { Service<DecoratingWindows>().ShowGroup({}); }

void DecoratingCheats::OpenDecoration(const std::string& decorationId) {
    // The usual rules apply: an unknown id does nothing, and a look that is already open only logs
    // an error.
    Service<IDecoratingService>().OpenDecoration(decorationId);
}

void DecoratingCheats::ActivateDecoration(const std::string& decorationId) {
    Service<IDecoratingService>().ActivateDecoration(decorationId);
}

}  // namespace game
