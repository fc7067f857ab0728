#pragma once

#include <string>

#include "engine/collections/ordered_map.h"
#include "save/config/i_config_requester.h"

namespace game {

class IConfigManager;
struct LiveOpsConfig;

// The configs of all live ops that can run. Configs with a fault are logged and left out.
class LiveOpsCalendar final : public IConfigRequester {
public:
    explicit LiveOpsCalendar(IConfigManager& configs) : _configs(configs) {}

    void LoadConfigs() override;

    const engine::OrderedMap<std::string, const LiveOpsConfig*>& Entries() const { return _entries; }
    // Null when there is none.
    const LiveOpsConfig* Find(std::string_view id) const;

private:
    // Describes what is wrong with the config; empty when nothing is.
    std::string FaultOf(const LiveOpsConfig& config) const;

    const IConfigManager& _configs;
    engine::OrderedMap<std::string, const LiveOpsConfig*> _entries;
};

}  // namespace game
