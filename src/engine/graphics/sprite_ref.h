#pragma once

#include <string>
#include <string_view>

#include "engine/records/text_form.h"
#include "engine/render/sprite.h"

namespace engine {

// For members that name a picture: "items/berry_1". An unknown name is logged and shows the picture for missing ones.
class SpriteRef {
public:
    SpriteRef() = default;
    SpriteRef(const Sprite* sprite) : _sprite(sprite) {}
    // With an empty name, there is no picture.
    explicit SpriteRef(std::string_view name);

    std::string_view Name() const { return _sprite ? std::string_view(_sprite->Name) : std::string_view(); }
    // Null only when no picture is named.
    const Sprite* Get() const { return _sprite; }
    // Throws when no picture is named.
    const Sprite& operator*() const;
    const Sprite* operator->() const { return &**this; }
    explicit operator bool() const { return _sprite != nullptr; }
    bool operator==(const SpriteRef&) const = default;

private:
    const Sprite* _sprite = nullptr;
};

template <>
struct TextForm<SpriteRef> {
    static std::string_view Write(const SpriteRef& ref) { return ref.Name(); }
    static bool Read(SpriteRef& ref, std::string_view text) {
        ref = SpriteRef(text);
        return true;
    }
};

}  // namespace engine
