/*
 * Fills the icon paths from the active expedition: five come from the first entities of its main
 * chain, three from ids built out of the expedition's own id, and the view is told once at the
 * end.
 */
#include "ui/help/help_entity_icons_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::HelpEntityIconsViewModel)

namespace game {

using namespace engine;

namespace {

constexpr const char* kChest1Postfix = "_chest_1_3";
constexpr const char* kChest2Postfix = "_chest_2_2";
constexpr const char* kGenerator1Postfix = "_generator_1_1";

}  // namespace

void HelpEntityIconsViewModel::Construct(IConfigManager& configManager, ILiveOpsIslandsService& liveOpsIslandsService) {
    _configManager = &configManager;
    _liveOpsIslandsService = &liveOpsIslandsService;
}

void HelpEntityIconsViewModel::UpdateData() {
    const ExpeditionConfig* expedition = _liveOpsIslandsService->ActiveExpedition();
    // Without an expedition the old paths stay and no change is raised.
    if (!expedition) return;

    const auto* chain = _configManager->Get<EntityChainConfig>(expedition->MainChainID);
    size_t level = 0;
    for (std::string* icon : {&Object1, &Object2, &Object3, &Object4, &Object5}) {
        // A chain of 3 entities sets Object1 to Object3 and logs items 4 and 5, whose icons keep
        // what they had. A missing chain logs all five.
        if (chain && level < chain->Entities.size()) {
            *icon = IconPathOf(*_configManager, chain->Entities[level]);
        } else {
            LogError(Format("The chain {0} has no item {1} for the help", expedition->MainChainID, level + 1));
        }
        ++level;
    }
    Chest1 = IconPathOf(*_configManager, expedition->Id + kChest1Postfix);
    Chest2 = IconPathOf(*_configManager, expedition->Id + kChest2Postfix);
    Generator1 = IconPathOf(*_configManager, expedition->Id + kGenerator1Postfix);
    // The strings are assigned without a notice of their own, so a new icon has to be named here
    // as well.
    OnPropertyChanged("Object1", "Object2", "Object3", "Object4", "Object5", "Chest1", "Chest2", "Generator1");
}

}  // namespace game
