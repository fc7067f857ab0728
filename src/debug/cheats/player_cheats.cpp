/*
 * Gives the player experience from the debug menu. Every entry ends in AddExp, which executes an
 * AddCurrencyCommand for "Experience" and doesn't touch the balance itself.
 */
#include "debug/cheats/player_cheats.h"

#include "debug/cheats/cheat_conventions.h"
#include "economy/commands/currency_commands.h"
#include "economy/experience/player_experience_service.h"
#include "framework/commands/i_commands_processor.h"

namespace game {

using namespace engine;

void PlayerCheats::Describe(CheatPage<PlayerCheats>& page) {
    page.Operation("Add 100 exp", &PlayerCheats::Add100Exp);
    page.Operation("Next level", &PlayerCheats::GetNextLevel);
    page.Operation("Add experience", &PlayerCheats::AddExp, {{"value", 1000}});
}

void PlayerCheats::GetNextLevel() { AddExp(Service<PlayerExperienceService>().GetExperienceForNextLevel()); }

void PlayerCheats::AddExp(int value) {
    // The task is let go with Forget, so AddExp can return before the command has finished.
    Service<ICommandsProcessor>().Execute(AddCurrencyCommand{value, "Experience", CheatEventData(true)}).Forget();
}

}  // namespace game
