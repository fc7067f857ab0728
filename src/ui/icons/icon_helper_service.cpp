/*
 * Looks up the icon path and the icon scale for an id. The constructor indexes the scale lists by
 * chain, and GetScale picks from that index or from the default list by the item's distance from
 * the top of its chain. The settings are held by reference, so they must outlive the service.
 */
#include "ui/icons/icon_helper_service.h"

#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "save/config/world/chain_configs.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/icons/icon_settings.h"
#include "ui/view_models/icon_path.h"

DEFINE_RECORD(game::ChainIconScaleSettings)
DEFINE_RECORD(game::ChainIconSettings)
DEFINE_RECORD(game::EntityScaleEntry)
DEFINE_RECORD(game::CustomIconScaleSettings)
DEFINE_RECORD(game::RowIconSettings)

namespace game {

using namespace engine;

IconHelperService::IconHelperService(IConfigManager& configs, EntityChainService& chains,
                                     const ChainIconSettings& settings, const VisualSystemSettings& visuals)
    : _configs(configs), _chains(chains), _settings(settings), _visuals(visuals) {
    for (const ChainIconScaleSettings& chain : settings.ChainScaleSettings) {
        // The map keeps one list per chain, so a second entry for the same chain is refused here
        // instead of being dropped silently.
        if (!_scalesByChain.emplace(chain.ID, chain.ScaleValues).second)
            throw std::invalid_argument("ChainIconSettings lists the chain " + chain.ID + " twice");
    }
}

std::string IconHelperService::GetIconPath(const std::string& id, IconType iconType) const {
    switch (iconType) {
        case IconType::Stack:
            // An id without a stack icon falls through to its normal one.
            if (auto stack = _visuals.TryGetStackIconPath(id)) return *stack;
            [[fallthrough]];
        case IconType::Normal: return IconPathOf(_configs, id);
    }
    throw std::out_of_range("iconType is no IconType");
}

float IconHelperService::GetScale(std::string_view entityId) const {
    const EntityChain* chain = _chains.GetChainOfEntity(entityId);
    // An item outside any chain keeps its natural size, and that is no error.
    if (!chain) return 1;
    int level = chain->LevelOf(entityId);
    if (level < 0) {
        LogError(Format("Not found index of entity {0}. Chain id {1}", entityId, chain->Config->Id));
        return 1;
    }
    auto own = _scalesByChain.find(chain->Config->Id);
    const std::vector<float>& scales = own == _scalesByChain.end() ? _settings.DefaultScaleValues : own->second;
    // Counts down from the top, and needs a level below the chain's size. In a chain of 5, level 4
    // gives 0 and so the first scale, and level 1 gives 3.
    size_t belowTop = chain->EntityConfigs.size() - 1 - level;
    // Items further down than the list reaches share its last scale: with 3 scales, a distance of
    // 3 takes index 2. An empty list gives 1.
    return scales.empty() ? 1 : scales[std::min(belowTop, scales.size() - 1)];
}

}  // namespace game
