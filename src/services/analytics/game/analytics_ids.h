#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"
#include "save/config/entity_type.h"

namespace game {

class IConfigManager;
struct EntityChainConfig;

// What the configs tell about the ids in events.
class AnalyticsIds {
public:
    struct GeneratorPart {
        EntityType ChainType{};
        int Level = 0;  // from 1
    };

    AnalyticsIds() = default;
    explicit AnalyticsIds(const IConfigManager& configs);

    // "tree_apple_2_1", a resource source, is reported as "tree_apple_m_2_1".
    std::string_view PreprocessEntityID(std::string_view id) const;
    // Empty for an item that is in no chain.
    std::string_view ChainNameOf(std::string_view id) const;
    std::optional<GeneratorPart> GeneratorPartOf(std::string_view id) const;
    bool IsTool(std::string_view id) const { return _toolsIDs.Contains(id); }

private:
    void AddGeneratorParts(const EntityChainConfig& chain, size_t leftOutAtEnd);
    void CreateIdOverrides(const IConfigManager& configs);

    engine::OrderedMap<std::string, std::string> _idOverrides;
    engine::OrderedMap<std::string, std::string> _chainNames;
    engine::OrderedMap<std::string, GeneratorPart> _generatorParts;
    engine::OrderedMap<std::string, bool> _toolsIDs;
};

}  // namespace game
