#include "engine/audio/audio_library.h"

#include <fstream>
#include <sstream>

#include "engine/log/log.h"

namespace engine {
namespace {

AudioClip Load(const std::filesystem::path& folder, const std::string& name) {
    std::filesystem::path file = folder / (name + ".ogg");
    try {
        std::ifstream in(file, std::ios::binary);
        if (!in) throw std::runtime_error("add content/sounds/" + name + ".sound and build the target \"sounds\"");
        std::stringstream bytes;
        bytes << in.rdbuf();
        return DecodeClip(name, std::move(bytes).str());
    } catch (const std::exception& error) {
        LogWarning("Sound \"" + name + "\" is silent, " + file.string() + " can't be played: " + error.what());
        return {.Name = name};
    }
}

}  // namespace

const AudioClip* AudioLibrary::Find(std::string_view name) {
    auto found = _clips.find(name);
    if (found == _clips.end()) found = _clips.emplace(name, Load(_folder, std::string(name))).first;
    return &found->second;
}

}  // namespace engine
