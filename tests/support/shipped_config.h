/*
 * Reads the shipped records and appends further ones from JSON, each made as the class that its
 * "$type" names. Extras come last and replace nothing here, even if an id is already in use.
 */
#pragma once

#include <string_view>

#include "engine/json/json.h"
#include "engine/json/record_json.h"
#include "engine/resources/resources.h"
#include "save/config/config_serializer.h"

// For ConfigManager::Load: the game's records and further ones, written as in content/config. An engine must exist.
inline game::ConfigRecords ShippedConfigWith(std::string_view extraRecords) {
    using namespace game;
    auto records = ConfigSerializer::Deserialize(engine::Resources::Current().Read(kConfigBlobPath, ".bin").value());
    const engine::Json extras = engine::Json::Parse(extraRecords);
    for (const engine::Json& json : extras.AsList()) {
        const engine::RecordType* type = ConfigSerializer::Classes().Find(json.At("$type").AsText());
        // A misspelt class stops the test here with the whole record in the message.
        if (!type) throw std::invalid_argument("no config class: " + json.ToText());
        void* record = type->New();
        // The list takes the record over before it is filled, so it is not lost if reading throws.
        records.emplace_back(static_cast<EntityWithId*>(type->Cast(record, engine::RecordOf<EntityWithId>::Get())));
        const std::string text = json.ToText();
        engine::JsonReader reader(text);
        engine::ReadJson(reader, type->AsValue(), record);
    }
    return records;
}
