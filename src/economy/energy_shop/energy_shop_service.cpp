/*
 * Keeps a shop processor for each configured map and answers for the one of the current level.
 * Initialize builds them from the configs, and the queries find theirs through Actual().
 */
#include "economy/energy_shop/energy_shop_service.h"

#include "engine/log/log.h"
#include "map/levels/map_level_service.h"
#include "save/config/i_config_manager.h"

namespace game {

using namespace engine;

void EnergyShopService::Initialize() {
    for (const EnergyShopConfig* config : _context.Configs.Get<EnergyShopConfig>()) {
        auto& processor = _processorsMap[config->MapID];
        // If two configs have the same MapID, the first one wins and the second is ignored.
        if (!processor) processor = std::make_unique<EnergyShopProcessor>(_context, *config);
    }
}

EnergyShopProcessor* EnergyShopService::Actual() const {
    auto found = _processorsMap.find(_context.MapLevels.GetLevelType());
    if (found != _processorsMap.end()) return found->second.get();
    // Callers must expect null: for them it means that nothing is available and no lottery exists.
    LogError("No processor found for level " + _context.MapLevels.CurrentConfig().LevelId);
    return nullptr;
}

void EnergyShopService::MakeTutorialBundleAvailable() {
    if (EnergyShopProcessor* processor = Actual()) processor->EnergyShopTutorialItemHandler().SetBundleAvailable(true);
}

bool EnergyShopService::IsTutorialBundleAvailable() const {
    EnergyShopProcessor* processor = Actual();
    return processor && processor->EnergyShopTutorialItemHandler().IsAvailable();
}

std::optional<LotteryStatus> EnergyShopService::Lottery() const {
    EnergyShopProcessor* processor = Actual();
    if (!processor || !processor->Lottery()) return std::nullopt;
    return processor->EnergyShopLotteryItemHandler().LotteryStatus();
}

}  // namespace game
