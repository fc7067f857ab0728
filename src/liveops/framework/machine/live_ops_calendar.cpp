/*
 * Gathers the live ops configs that can be run and finds them by id. LoadConfigs passes each
 * config through FaultOf and keeps only those without a fault, so users of Find and Entries
 * needn't repeat these checks.
 */
#include "liveops/framework/machine/live_ops_calendar.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"

namespace game {

using namespace engine;

void LiveOpsCalendar::LoadConfigs() {
    for (const LiveOpsConfig* config : _configs.Get<LiveOpsConfig>()) {
        if (std::string fault = FaultOf(*config); !fault.empty()) {
            LogError(Format("LiveOps {0} is left out: {1}.", config->Id, fault));
        } else {
            _entries.TryAdd(config->Id, config);
        }
    }
}

const LiveOpsConfig* LiveOpsCalendar::Find(std::string_view id) const {
    const auto* entry = _entries.Find(id);
    return entry ? *entry : nullptr;
}

std::string LiveOpsCalendar::FaultOf(const LiveOpsConfig& config) const {
    // Such a config would expire as it launches and rest for no time. A limit of launches or a
    // wait for the trigger breaks that circle.
    if (config.Duration == 0 && config.Cooldown == 0 && config.MaxRepeatCount == -1 && !config.RepeatingByTrigger)
        return "with neither a Duration nor a Cooldown it would be launched without end";
    // Only island configs have links to follow: from the expedition to its main chain, which must
    // hold at least one entity. The first broken link is the one reported.
    const auto* island = dynamic_cast<const LiveOpsIslandConfig*>(&config);
    if (!island) return {};
    const auto* expedition = _configs.Get<ExpeditionConfig>(island->ExpeditionID);
    if (!expedition) return Format("its ExpeditionID \"{0}\" names no ExpeditionConfig", island->ExpeditionID);
    const auto* chain = _configs.Get<EntityChainConfig>(expedition->MainChainID);
    if (!chain || chain->Entities.empty())
        return Format("the MainChainID \"{0}\" of its expedition names no chain with items", expedition->MainChainID);
    return {};
}

}  // namespace game
