/*
 * Builds two lookup tables from a list of records, one by id and one by class, and answers queries
 * from them. Both tables are filled in local variables and moved into place only once the whole
 * list has passed its checks, so a refused list leaves the earlier configs in use. PostParse comes
 * last, when a record can already find the others by id.
 */
#include "save/config/config_manager.h"

#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "save/config/config_class.h"

namespace game {

using namespace engine;

ConfigManager::ConfigManager(Named<ISimpleLogger, "ConfigManager"> logger) : _logger(*logger) {
    _logger.Info("manager created");
}

const EntityWithId* ConfigManager::Get(std::string_view id) const {
    if (const EntityWithId* const* found = _configs.Find(id)) return *found;
    _logger.Warning(Format("entity(id={0}) not found", id));
    return nullptr;
}

void ConfigManager::Load(std::string_view bytes, std::string_view) {
    Load(ConfigSerializer::Deserialize(bytes));
    _logger.Info(Format("Loaded config data with {0} bytes", bytes.size()));
}

void ConfigManager::Load(const ConfigRecords& records) {
    ConfigsById configs;
    decltype(_getAllCache) byClass;
    for (const auto& record : records) {
        // The map grows by one for each accepted record, so its size plus 1 is the position
        // counted from 1: with two accepted, the failing one is "config record 3".
        auto place = [&configs] { return Format("config record {0}", configs.Size() + 1); };
        if (!record || record->Id.empty()) throw DataError(place(), "it has no id");
        if (!configs.TryAdd(record->Id, record.get())) {
            throw DataError(place(), Format("an earlier record has the id \"{0}\" too", record->Id));
        }
        // Files the record under its own class and under its bases too, so a GoodsConfig is also
        // found by a query for CollectableConfig.
        for (const RecordType* type = &ClassOf(*record); type; type = type->Base) byClass[type].push_back(record.get());
    }
    // The tables hold raw pointers. Without this copy of the shared pointers, records read from a
    // blob would be freed when Load returns.
    _everLoaded.insert(_everLoaded.end(), records.begin(), records.end());
    _configs = std::move(configs);
    _getAllCache = std::move(byClass);
    for (const auto& record : records) record->PostParse(_configs);
}

std::span<const EntityWithId* const> ConfigManager::OfClass(const std::type_info& type) const {
    // A null type finds nothing, since the loop in Load stops before null. The span looks into the
    // table, so don't keep it across a Load.
    auto found = _getAllCache.find(RecordType::Of(type));
    if (found == _getAllCache.end()) return {};
    return found->second;
}

void ConfigManager::WarnOfWrongClass(const EntityWithId& record, const std::type_info& requested) const {
    const RecordType* type = RecordType::Of(requested);
    _logger.Warning(Format("entity(id={0}) is {1} but requested as {2}", record.Id, ClassOf(record).Name,
                           type ? type->Name : requested.name()));
}

}  // namespace game
