#pragma once

#include <cstdint>
#include <filesystem>

#include "engine/collections/function_ref.h"

namespace engine {

// Some whole rows of one level of a texture page.
struct PageStrip {
    int Top;
    int Width;
    int Height;
    const uint8_t* Pixels;
};

// Unpacks one level of a page of art strip by strip, so that start-up needs little memory. Throws std::runtime_error if
// the file is missing or damaged.
void ReadPage(const std::filesystem::path& page, int level, FunctionRef<void(const PageStrip&)> take);

}  // namespace engine
