#include "engine/audio/audio_library.h"

#include "engine/log/log.h"

namespace engine {
namespace {

AudioClip Load(const std::filesystem::path& folder, const std::string& name) {
    std::filesystem::path file = folder / (name + ".ogg");
    try {
        std::optional<ReadableFile> opened = ReadableFile::Open(file);
        if (!opened) throw std::runtime_error("add content/sounds/" + name + ".sound and build the target \"sounds\"");
        return DecodeClip(name, std::move(*opened));
    } catch (const std::exception& error) {
        LogWarning("Sound \"" + name + "\" is silent, " + file.string() + " can't be played: " + error.what());
        return {.Name = name};
    }
}

}  // namespace

std::shared_ptr<const AudioClip> AudioLibrary::Find(std::string_view name) {
    auto found = _clips.find(name);
    if (found == _clips.end()) found = _clips.try_emplace(std::string(name)).first;
    std::shared_ptr<const AudioClip> clip = found->second.lock();
    if (!clip) found->second = clip = std::make_shared<const AudioClip>(Load(_folder, found->first));
    if (!clip->IsStreamed()) Keep(clip);
    return clip;
}

void AudioLibrary::Keep(const std::shared_ptr<const AudioClip>& clip) {
    std::erase(_kept, clip);
    _kept.push_back(clip);
    size_t bytes = 0;
    for (const auto& kept : _kept) bytes += kept->Bytes();
    // Missing sounds use no memory. They are kept, so that each is logged only once.
    for (auto oldest = _kept.begin(); bytes > _keptBytes;) {
        const size_t freed = (*oldest)->Bytes();
        bytes -= freed;
        oldest = freed > 0 ? _kept.erase(oldest) : oldest + 1;
    }
}

}  // namespace engine
