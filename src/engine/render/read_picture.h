#pragma once

#include <string_view>

#include "engine/render/bitmap.h"

namespace engine {

class SpriteLibrary;

// The visible part of a picture, for uses outside of the renderer. Throws std::runtime_error if its file can't be read.
Bitmap ReadPicture(const SpriteLibrary& library, std::string_view name);

}  // namespace engine
