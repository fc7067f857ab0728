/*
 * One object serves both the readers and the loader of configs. Readers get raw pointers, which
 * stay valid as long as the manager lives, because a load adds owners to _everLoaded and removes
 * none. The two tables don't own records and are replaced together, so they describe the same
 * load.
 */
#pragma once

#include <unordered_map>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/container/injected.h"
#include "framework/loggers/i_simple_logger.h"
#include "save/config/config_serializer.h"
#include "save/config/i_config_editor.h"
#include "save/config/i_config_manager.h"

namespace engine {
class RecordType;
}

namespace game {

class ConfigManager final : public IConfigManager, public IConfigEditor {
public:
    explicit ConfigManager(engine::Named<ISimpleLogger, "ConfigManager"> logger);

    using IConfigManager::Get;
    const EntityWithId* Get(std::string_view id) const override;
    // A reference to the live table: after the next successful Load it shows the new records.
    const ConfigsById& GetAll() const override { return _configs; }

    void Load(std::string_view bytes, std::string_view hash) override;
    // The same without a blob, for tools and tests.
    void Load(const ConfigRecords& records);

private:
    std::span<const EntityWithId* const> OfClass(const std::type_info& type) const override;
    void WarnOfWrongClass(const EntityWithId& record, const std::type_info& requested) const override;

    ConfigRecords _everLoaded;  // also those of earlier loads: their readers may still hold them
    ConfigsById _configs;
    // A record is in several of these lists, one for its class and one for each base. Within a
    // list the records keep the order of the load.
    std::unordered_map<const engine::RecordType*, std::vector<const EntityWithId*>> _getAllCache;
    ISimpleLogger& _logger;
};

}  // namespace game
