#include "content_sources.h"

#include <algorithm>
#include <set>

#include "engine/files/files.h"
#include "engine/json/json.h"
#include "engine/json/record_json.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "save/config/config_class.h"
#include "ui/localization/localization_serializer.h"

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kClassMember = "$type";

std::vector<std::filesystem::path> JsonFilesIn(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        if (entry.path().extension() == ".json") files.push_back(entry.path());
    }
    std::ranges::sort(files);
    return files;
}

// Stricter than the game's own reader, which ignores unknown fields: with it a misspelt field would stay empty
// unnoticed.
void ReadAuthoredRecord(JsonReader& reader, std::shared_ptr<EntityWithId>& record) {
    std::string_view name;
    reader.EnterObject();
    if (!reader.NextMember(name) || name != kClassMember) reader.Fail("a record must begin with \"$type\"");
    name = reader.ReadText();
    const RecordType* type = ConfigSerializer::Classes().Find(name);
    if (!type) reader.Fail(Format("there is no config class {0}", name));
    void* made = type->New();
    record.reset(static_cast<EntityWithId*>(type->Cast(made, RecordOf<EntityWithId>::Get())));
    std::set<const Member*> given;
    while (reader.NextMember(name)) {
        const Member* member = type->Find(name);
        if (!member) reader.Fail(Format("{0} has no such field", type->Name));
        if (!given.insert(member).second) reader.Fail("the field stands here twice");
        ReadJson(reader, member->Type(), member->In(made));
    }
    if (record->Id.empty()) reader.Fail("the record has no Id");
}

void NameEnumerations(const ValueType& type, Json& value) {
    if (type.Kind == ValueKind::Optional)
        return NameEnumerations(static_cast<const OptionalType&>(type).Element(), value);
    if (type.Kind == ValueKind::List) {
        for (Json& item : value.AsList()) NameEnumerations(static_cast<const ListType&>(type).Element(), item);
    } else if (type.Kind == ValueKind::Enum) {
        std::string_view name = static_cast<const EnumType&>(type).NameOf(value.AsInteger());
        if (!name.empty()) value = name;
    }
}

std::string PrintRecord(const EntityWithId& record) {
    const RecordType& type = ClassOf(record);
    JsonWriter writer;
    WriteJson(writer, type.AsValue(), dynamic_cast<const void*>(&record), {.LeavesOutEmpty = true});
    Json fields = Json::Parse(writer.Take());
    std::string line = Format("\"{0}\": \"{1}\"", kClassMember, type.Name);
    for (auto& [name, value] : fields.AsObject()) {
        NameEnumerations(type.Find(name)->Type(), value);
        line += Format(", \"{0}\": {1}", name, value.ToText());
    }
    return "{" + line + "}";
}

}  // namespace

ContentSources ContentSources::Read(const std::filesystem::path& contentFolder, Faults& faults) {
    ContentSources sources;
    for (const auto& file : JsonFilesIn(contentFolder / "config")) {
        sources.AddRecords(file.lexically_relative(contentFolder).generic_string(), ReadFile(file).value(), faults);
    }
    try {
        sources.Texts = ReadAuthoredTexts(contentFolder / "texts");
    } catch (const DataError& error) {
        faults.push_back(error.what());
    }
    return sources;
}

void ContentSources::AddRecords(const std::string& file, std::string_view json, Faults& faults) {
    std::shared_ptr<EntityWithId> record;
    try {
        JsonReader reader(json);
        reader.EnterList();
        while (reader.NextElement()) {
            ReadAuthoredRecord(reader, record);
            if (FileById.TryAdd(record->Id, file)) {
                ById[record->Id] = record.get();
                Records.push_back(record);
            } else {
                faults.push_back(Format("{0}: {1}.Id: {2} has this id too", file, record->Id, FileById.At(record->Id)));
            }
            record = nullptr;
        }
        reader.ExpectEnd();
    } catch (const DataError& error) {
        std::string place = record && !record->Id.empty() ? file + ": " + record->Id : file;
        faults.push_back(Format("{0}: {1}", place, error.what()));
    }
}

std::string ContentSources::PlaceOf(const EntityWithId& record, std::string_view field) const {
    return Format("{0}: {1}{2}{3}", FileById.At(record.Id), record.Id, field.empty() ? "" : ".", field);
}

std::string PrintRecords(const ConfigRecords& records) {
    std::vector<std::string> lines;
    for (const auto& record : records) lines.push_back(record ? PrintRecord(*record) : "null");
    return "[\n  " + Join(lines, ",\n  ") + "\n]\n";
}

}  // namespace game
