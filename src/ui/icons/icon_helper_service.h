#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace game {

class EntityChainService;
class IConfigManager;
struct ChainIconSettings;
struct VisualSystemSettings;

enum class IconType { Normal, Stack };

// Finds the picture for an id in a window, and its size: the higher an item is in its chain, the larger.
class IconHelperService {
public:
    IconHelperService(IConfigManager& configs, EntityChainService& chains, const ChainIconSettings& settings,
                      const VisualSystemSettings& visuals);

    std::string GetIconPath(const std::string& id, IconType iconType) const;
    float GetScale(std::string_view entityId) const;

private:
    const IConfigManager& _configs;
    const EntityChainService& _chains;
    const ChainIconSettings& _settings;
    const VisualSystemSettings& _visuals;
    std::map<std::string, std::vector<float>> _scalesByChain;
};

}  // namespace game
