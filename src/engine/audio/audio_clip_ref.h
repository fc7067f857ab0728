#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/records/text_form.h"

namespace engine {

struct AudioClip;

// For members that name a sound. The sound is loaded when it is first needed.
class AudioClipRef {
public:
    AudioClipRef() = default;
    AudioClipRef(std::string name) : _name(std::move(name)) {}

    const std::string& Name() const { return _name; }
    // Null only when no sound is named.
    std::shared_ptr<const AudioClip> Get() const;
    bool operator==(const AudioClipRef& other) const { return _name == other._name; }

private:
    std::string _name;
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
