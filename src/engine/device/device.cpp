/*
 * Holds what the game knows about its device: the culture is worked out once from the locale, the
 * id is fetched on first use, and currentDevice leads to the single instance.
 */
#include "engine/device/device.h"

#include <algorithm>
#include <cstdlib>
#include <stdexcept>

#include "engine/device/device_id.h"

namespace engine {
namespace {

Device* currentDevice = nullptr;

constexpr std::string_view kUnknownLanguage = "Unknown";
constexpr std::pair<std::string_view, std::string_view> kLanguages[] = {
    {"be", "Belarusian"}, {"cs", "Czech"},     {"de", "German"},     {"en", "English"},   {"es", "Spanish"},
    {"fr", "French"},     {"hu", "Hungarian"}, {"it", "Italian"},    {"ja", "Japanese"},  {"ko", "Korean"},
    {"nl", "Dutch"},      {"pl", "Polish"},    {"pt", "Portuguese"}, {"ro", "Romanian"},  {"ru", "Russian"},
    {"sk", "Slovak"},     {"sv", "Swedish"},   {"tr", "Turkish"},    {"uk", "Ukrainian"}, {"zh", "Chinese"}};

// "de_DE.UTF-8" is cut at the dot and becomes "de-DE"; "C.UTF-8" leaves "C", which like an empty
// locale becomes "en-US".
std::string CultureOf(std::string_view locale) {
    std::string culture(locale.substr(0, locale.find_first_of(".@")));
    std::ranges::replace(culture, '_', '-');
    return culture.empty() || culture == "C" || culture == "POSIX" ? "en-US" : culture;
}

}  // namespace

Device::Device(DataFolder& folder, std::string_view locale, std::filesystem::path stateFolder)
    : _folder(folder), _stateFolder(std::move(stateFolder)), _culture(CultureOf(locale)) {
    // A second device throws before it touches currentDevice. Its destructor doesn't run then, so
    // the pointer still leads to the first.
    if (currentDevice) throw std::logic_error("the device exists already");
    currentDevice = this;
}

Device::~Device() { currentDevice = nullptr; }

Device& Device::Current() {
    if (!currentDevice) throw std::logic_error("no device exists");
    return *currentDevice;
}

std::string Device::SystemLocale() {
    // In the order in which POSIX ranks them. A variable that is set but empty counts as unset.
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        if (const char* value = std::getenv(name); value && *value) return value;
    }
    return {};
}

const std::string& Device::Id() {
    if (_id.empty()) _id = KeepDeviceId(_folder, _stateFolder);
    return _id;
}

std::string_view Device::Language() const {
    // "de-DE" gives "de". Without a hyphen, find returns npos and the whole culture is the code.
    std::string_view code = std::string_view(_culture).substr(0, _culture.find('-'));
    for (const auto& [knownCode, name] : kLanguages) {
        if (knownCode == code) return name;
    }
    return kUnknownLanguage;
}

bool Device::IsLanguage(std::string_view name) {
    // Tested separately, since the table doesn't contain the fallback name.
    return name == kUnknownLanguage ||
           std::ranges::any_of(kLanguages, [name](const auto& known) { return known.second == name; });
}

}  // namespace engine
