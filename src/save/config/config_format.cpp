/*
 * Turns config records into JSON and back, and reads them from bytes, with ConfigSerializer
 * supplying the known classes and the binary reader. Both JSON readers put what they get through
 * the same check, so a single record without a class fails the whole list.
 */
#include "save/config/config_format.h"

#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "save/config/config_class.h"
#include "save/config/config_serializer.h"

namespace game {

using namespace engine;

namespace {

// The reader would accept null, and take an object without "$type" for one of the base class.
void RefuseClassless(const std::shared_ptr<EntityWithId>& record) {
    // Null is tested first, because ClassOf needs an object. Comparing addresses refuses only the
    // base class itself, and records of derived classes pass.
    if (!record || &ClassOf(*record) == &RecordOf<EntityWithId>::Get()) throw DataError("", "a record names no class");
}

}  // namespace

ConfigEntities ConfigFormat::ReadJson(std::string_view json) const {
    // The optional lets a JSON null be told apart from an empty list, which is accepted and
    // returns no records.
    auto records = FromJson<std::optional<ConfigRecords>>(json, &ConfigSerializer::Classes());
    if (!records) throw DataError("", "expected a list of records, not null");
    for (const auto& record : *records) RefuseClassless(record);
    return std::move(*records);
}

std::string ConfigFormat::WriteJson(const ConfigEntities& entities) const { return ToJson(entities, kConfigJson); }

ConfigEntities ConfigFormat::ReadBinary(std::string_view bytes) const { return ConfigSerializer::Deserialize(bytes); }

const std::string& ConfigFormat::IdOf(const IConfigEntity& entity) const { return entity.Id; }

std::shared_ptr<IConfigEntity> ConfigFormat::ReadRecord(std::string_view json) {
    auto record = FromJson<std::shared_ptr<EntityWithId>>(json, &ConfigSerializer::Classes());
    RefuseClassless(record);
    return record;
}

}  // namespace game
