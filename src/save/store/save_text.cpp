/*
 * Converts between the save's text and its sections. Each section is JSON stored as a JSON text,
 * so its quotes are escaped, as in {"Player":"{\"Level\":3}"}.
 */
#include "save/store/save_text.h"

#include "engine/json/json_reader.h"
#include "engine/json/json_writer.h"

using namespace engine;

namespace game {

SaveSections ReadSaveText(std::string_view text) {
    SaveSections sections;
    JsonReader reader(text);
    reader.EnterObject();
    for (std::string_view key; reader.NextMember(key);) {
        std::string& section = sections[key];
        // A key that comes twice keeps its last text.
        section = reader.ReadText();
    }
    reader.ExpectEnd();
    return sections;
}

std::string WriteSaveText(const SaveSections& sections) {
    // Keys and sections of 900 characters in all give a buffer of 1200.
    size_t size = 0;
    for (const auto& [key, section] : sections) size += key.size() + section.size();
    // Escaping the quotes adds about a fifth.
    JsonWriter writer(std::string(size + size / 3, '\0'));
    writer.BeginObject();
    for (const auto& [key, section] : sections) {
        writer.Name(key);
        writer.Text(section);
    }
    writer.EndObject();
    return writer.Take();
}

}  // namespace game
