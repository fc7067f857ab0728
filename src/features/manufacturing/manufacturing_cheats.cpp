#include "features/manufacturing/manufacturing_cheats.h"

#include <algorithm>

#include "features/manufacturing/commands/progress_commands.h"
#include "features/manufacturing/manufacturing_service.h"
#include "framework/commands/i_commands_processor.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

void ManufacturingCheats::Describe(CheatPage<ManufacturingCheats>& page) {
    page.Operation("Add progress", &ManufacturingCheats::AddManufacturingProgress, {{"amount"}});
}

void ManufacturingCheats::AddManufacturingProgress(int amount) {
    const Entities houses = Service<ManufacturingService>().Houses();
    for (const EntityPtr& house : houses) {
        if (std::ranges::count(Service<GameState>().Entities, house) == 0) continue;  // another cheat has removed it
        int progress = std::max(0, house->Get<ManufacturingComponent>().CurrentProgress + amount);
        Service<ICommandsProcessor>().Execute(ManufacturingSetProgressCommand{house, progress}).Forget();
    }
}

}  // namespace game
