/*
 * Shows what the first level of an aviary costs and starts its building. SetEntity must run before
 * Build, since it stores the aviary whose coordinates Build passes on. Build closes the window
 * only after that call has finished.
 */
#include "features/animals/ui/aviary/aviary_build_view_model.h"

#include "engine/scene/define_component.h"
#include "features/animals/aviaries/aviary_actions.h"
#include "features/animals/ui/price_list.h"
#include "features/animals/zoo_queries.h"
#include "save/config/entities/zoo_configs.h"
#include "save/wallet/i_wallet.h"
#include "save/wallet/lack.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"

DEFINE_COMPONENT(game::AviaryBuildViewModel)

namespace game {

using namespace engine;

void AviaryBuildViewModel::SetEntity(EntityPtr aviary) {
    _aviary = std::move(aviary);
    const AviaryLevelConfig& first = *_aviary->Get<AviaryComponent>().LevelConfigs.at(0);
    _resources->Show(first.UpgradeResourceIDs, first.UpgradeResourceValues);
    // Worked out once per SetEntity; a later change in the wallet does not reach it by itself.
    IsAvailable = !FirstLack(*_wallet, first.UpgradeResourceIDs, first.UpgradeResourceValues);
}

Task<> AviaryBuildViewModel::Build() {
    co_await _actions->StartUpgradeAviary(_aviary->X(), _aviary->Y());
    Close();
}

}  // namespace game
