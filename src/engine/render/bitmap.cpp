/*
 * Reads and writes PNG files through libpng's simplified interface, which converts between the
 * file's format and the four bytes per pixel of a Bitmap.
 */
#include "engine/render/bitmap.h"

#include <png.h>

#include <cstring>
#include <stdexcept>

namespace engine {

Bitmap Bitmap::ReadPng(const std::filesystem::path& file) {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    Bitmap image;
    if (png_image_begin_read_from_file(&png, file.c_str())) {
        // Must be set between the two calls: the first fills in the file's own format, the second
        // converts to this one.
        png.format = PNG_FORMAT_RGBA;
        image = Bitmap(static_cast<int>(png.width), static_cast<int>(png.height));
        // A row stride of 0 means rows without padding.
        if (png_image_finish_read(&png, nullptr, image.Pixels.data(), 0, nullptr)) return image;
    }
    std::string reason = png.message;
    png_image_free(&png);
    throw std::runtime_error("Can't read the picture " + file.string() + ": " + reason);
}

void Bitmap::WritePng(const std::filesystem::path& file) const {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = static_cast<png_uint_32>(Width);
    png.height = static_cast<png_uint_32>(Height);
    png.format = PNG_FORMAT_RGBA;
    // Prefers speed to a small file.
    png.flags = PNG_IMAGE_FLAG_FAST;
    if (!png_image_write_to_file(&png, file.c_str(), 0, Pixels.data(), 0, nullptr))
        throw std::runtime_error("Can't write the picture " + file.string() + ": " + png.message);
}

}  // namespace engine
