/*
 * Keeps the device's id in a small text file. The data folder is read first, because its id is
 * either the answer or the one to carry over to the state folder. A new id is made only if neither
 * folder in use holds a valid one.
 */
#include "engine/device/device_id.h"

#include <random>

#include "engine/files/data_folder.h"

namespace engine {
namespace {

constexpr std::string_view kIdFile = "device_id.txt";
constexpr std::string_view kIdDigits = "0123456789abcdef";
constexpr size_t kIdLength = 32;

std::optional<std::string> IdIn(const DataFolder& folder) {
    std::optional<std::string> id = folder.Read(kIdFile);
    // Anything but exactly 32 lowercase digits counts as no id: even a line break at the end makes
    // 33 characters.
    return id && id->size() == kIdLength && id->find_first_not_of(kIdDigits) == std::string::npos ? id : std::nullopt;
}

// Doesn't use the game's random numbers: two devices with the same seed need different ids.
std::string NewId() {
    std::random_device chance;
    std::string id;
    while (id.size() < kIdLength) id += kIdDigits[chance() % kIdDigits.size()];
    return id;
}

// Errors are ignored, since not every file system has permissions.
void KeepFromOthers(const std::filesystem::path& path) {
    using std::filesystem::perms;
    std::error_code ignored;
    // Takes away only the rights of the group and of others: 0644 becomes 0600.
    permissions(path, perms::group_all | perms::others_all, std::filesystem::perm_options::remove, ignored);
}

std::string Written(DataFolder& folder, std::string id) {
    folder.Replace(kIdFile, id);
    KeepFromOthers(folder.Path() / kIdFile);
    return id;
}

}  // namespace

std::string KeepDeviceId(DataFolder& data, const std::filesystem::path& stateFolder) {
    std::optional<std::string> besideSave = IdIn(data);
    // If both folders are the same, the move below would delete the id that it has just written.
    if (stateFolder.empty() || stateFolder == data.Path()) return besideSave ? *besideSave : Written(data, NewId());

    DataFolder state(stateFolder);
    KeepFromOthers(stateFolder);
    if (std::optional<std::string> kept = IdIn(state)) return *kept;
    // Written before the old file is deleted, so an interruption between the two leaves two
    // copies, not none.
    std::string id = Written(state, besideSave ? *besideSave : NewId());
    data.Delete(kIdFile);
    return id;
}

}  // namespace engine
