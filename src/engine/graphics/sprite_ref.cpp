/*
 * Looks a picture up by name in the current Graphics, which must exist by then unless the name is
 * empty.
 */
#include "engine/graphics/sprite_ref.h"

#include <stdexcept>

#include "engine/graphics/graphics.h"
#include "engine/render/sprite_library.h"

namespace engine {

SpriteRef::SpriteRef(std::string_view name) {
    if (!name.empty()) _sprite = Graphics::Current().Sprites().Find(name);
}

const Sprite& SpriteRef::operator*() const {
    if (!_sprite) throw std::logic_error("no picture is named here");
    return *_sprite;
}

}  // namespace engine
