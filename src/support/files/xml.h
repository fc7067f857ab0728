#pragma once

#include <filesystem>
#include <pugixml.hpp>

namespace game::support::Xml {

// The file's document; a broken one throws a DataError. Without the file: an empty one, and its folder is made.
pugi::xml_document GetOrCreate(const std::filesystem::path& filePath);

}  // namespace game::support::Xml
