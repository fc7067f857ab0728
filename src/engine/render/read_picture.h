#pragma once

#include <string_view>

#include "engine/render/bitmap.h"

namespace engine {

class SpriteLibrary;

// A picture's visible part by itself, for what isn't drawn by us. Throws std::runtime_error if its file can't be read.
Bitmap ReadPicture(const SpriteLibrary& library, std::string_view name);

}  // namespace engine
