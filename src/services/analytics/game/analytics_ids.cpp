/*
 * Builds lookup tables from the configs once, in the constructor, and answers questions about ids
 * from them. The chains give the names and generator levels, and the resource sources give the
 * rewritten ids. An unknown id is no error: it comes back unchanged, or with an empty result.
 */
#include "services/analytics/game/analytics_ids.h"

#include "engine/log/log.h"
#include "engine/strings/strings.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"

using namespace engine;

namespace game {

AnalyticsIds::AnalyticsIds(const IConfigManager& configs) {
    std::vector<const EntityChainConfig*> chains = configs.Get<EntityChainConfig>();
    for (const EntityChainConfig* chain : chains) {
        // If an id is in several chains, the first one gives the name.
        for (const std::string& id : chain->Entities) _chainNames.TryAdd(id, chain->Id);
        if (chain->Type == EntityType::ProductResourceSource) AddGeneratorParts(*chain, 2);
    }
    // Added after the others, so that resource sources win if an id is in chains of both kinds.
    for (const EntityChainConfig* chain : chains) {
        if (chain->Type == EntityType::ResourceSource) AddGeneratorParts(*chain, 0);
    }
    for (const ToolConfig* tool : configs.Get<ToolConfig>()) _toolsIDs[tool->Id] = true;
    CreateIdOverrides(configs);
}

// With five entities and leftOutAtEnd 2, i runs from 0 to 2, which gives levels 1 to 3. The sum
// stands on the left because size() - 2 would wrap around for a chain of one entity. A later call
// overwrites the entries of an earlier one.
void AnalyticsIds::AddGeneratorParts(const EntityChainConfig& chain, size_t leftOutAtEnd) {
    for (size_t i = 0; i + leftOutAtEnd < chain.Entities.size(); ++i) {
        _generatorParts[chain.Entities[i]] = {chain.Type, static_cast<int>(i) + 1};
    }
}

void AnalyticsIds::CreateIdOverrides(const IConfigManager& configs) {
    for (const ResourceSourceConfig* source : configs.Get<ResourceSourceConfig>()) {
        if (dynamic_cast<const StaticResourceSourceConfig*>(source)) continue;
        if (dynamic_cast<const TwistedGeneratorConfig*>(source)) continue;
        std::vector<std::string> pieces = Split(source->Id, '_');
        // An id such as "tree_apple_2" has only three pieces, so it is logged and reported
        // unchanged.
        if (pieces.size() <= 3) {
            LogError("Can't pre parse " + source->Id);
            continue;
        }
        pieces.insert(pieces.end() - 2, "m");
        _idOverrides.TryAdd(source->Id, Join(pieces, "_"));
    }
}

// The view points into the table or to the caller's own text, so it must not outlive them.
std::string_view AnalyticsIds::PreprocessEntityID(std::string_view id) const {
    const std::string* rewritten = _idOverrides.Find(id);
    return rewritten ? std::string_view(*rewritten) : id;
}

std::string_view AnalyticsIds::ChainNameOf(std::string_view id) const {
    const std::string* name = _chainNames.Find(id);
    return name ? std::string_view(*name) : std::string_view();
}

std::optional<AnalyticsIds::GeneratorPart> AnalyticsIds::GeneratorPartOf(std::string_view id) const {
    const GeneratorPart* part = _generatorParts.Find(id);
    return part ? std::optional(*part) : std::nullopt;
}

}  // namespace game
