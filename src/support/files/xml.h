#pragma once

#include <filesystem>
#include <pugixml.hpp>

namespace game::support::Xml {

// The file's document. Throws a DataError for a broken file. Without a file, creates its folder and returns an empty
// document.
pugi::xml_document GetOrCreate(const std::filesystem::path& filePath);

}  // namespace game::support::Xml
