#pragma once

#include <string>
#include <string_view>

#include "engine/records/text_form.h"

namespace engine {

struct AudioClip;

// A member that names a sound. The sound itself is loaded on first use.
class AudioClipRef {
public:
    AudioClipRef() = default;
    AudioClipRef(std::string name) : _name(std::move(name)) {}

    const std::string& Name() const { return _name; }
    // Null only when no sound is named.
    const AudioClip* Get() const;
    bool operator==(const AudioClipRef& other) const { return _name == other._name; }

private:
    std::string _name;
    mutable const AudioClip* _clip = nullptr;
};

template <>
struct TextForm<AudioClipRef> {
    static std::string_view Write(const AudioClipRef& ref) { return ref.Name(); }
    static bool Read(AudioClipRef& ref, std::string_view text) {
        ref = AudioClipRef(std::string(text));
        return true;
    }
};

}  // namespace engine
