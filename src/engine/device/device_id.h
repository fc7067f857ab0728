#pragma once

#include <filesystem>
#include <string>

namespace engine {

class DataFolder;

// Reads the device's id, or creates one. If there is a state folder, the id is kept there, and an id in the data folder
// is moved there.
std::string KeepDeviceId(DataFolder& data, const std::filesystem::path& stateFolder);

}  // namespace engine
