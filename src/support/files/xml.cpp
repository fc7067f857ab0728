/*
 * Loads an XML document, or prepares for a new one: without a regular file at the path, it makes
 * sure that the parent folder exists and returns an empty document, but writes no file.
 */
#include "support/files/xml.h"

#include "engine/records/data_error.h"
#include "support/files/files.h"

namespace game::support {

pugi::xml_document Xml::GetOrCreate(const std::filesystem::path& filePath) {
    pugi::xml_document document;
    if (is_regular_file(filePath)) {
        pugi::xml_parse_result parsed = document.load_file(filePath.c_str());
        if (!parsed) throw engine::DataError(filePath, parsed.description());
    } else {
        // An empty path or a bare root such as "/" can't name a file.
        if (!filePath.has_relative_path()) throw Files::DirectoryNotFoundException(filePath);
        create_directories(filePath.parent_path());
    }
    return document;
}

}  // namespace game::support
