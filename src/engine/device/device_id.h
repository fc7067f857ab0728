#pragma once

#include <filesystem>
#include <string>

namespace engine {

class DataFolder;

// Reads the device's id, or makes one. With a state folder it lies there, and one in the data folder moves there.
std::string KeepDeviceId(DataFolder& data, const std::filesystem::path& stateFolder);

}  // namespace engine
