/*
 * Copies a picture of art out of its sheet and undoes the multiplication by opacity. Pictures on
 * running pages give an empty bitmap.
 */
#include "engine/render/read_picture.h"

#include <algorithm>

#include "engine/render/art_file.h"
#include "engine/render/sprite_library.h"

namespace engine {

Bitmap ReadPicture(const SpriteLibrary& library, std::string_view name) {
    // The library must know the name, as the result is used unchecked.
    const Sprite& sprite = *library.Find(name);
    if (sprite.Sheet < kRunningPages) return {};
    const SpriteLibrary::ArtSheet& sheet = library.Sheets()[sprite.Sheet - kRunningPages];
    const std::vector<uint8_t> pixels = ReadSheet(library.Folder() / sheet.File, sheet.Size, 0);
    Bitmap picture(static_cast<int>(sprite.Rectangle.Width), static_cast<int>(sprite.Rectangle.Height));
    for (int y = 0; y < picture.Height; ++y) {
        // Rows are as wide as the sheet, not the picture.
        const uint8_t* row = &pixels[(size_t(sprite.SheetY + y) * sheet.Size.X + sprite.SheetX) * 4];
        std::copy_n(row, size_t(picture.Width) * 4, picture.At(0, y));
    }
    // Sheets contain colours that are multiplied by the opacity.
    for (size_t i = 0; i < picture.Pixels.size(); ++i) {
        // Every fourth byte is the opacity and stays unchanged. A colour of 64 at opacity 128
        // becomes 127.
        const int opacity = picture.Pixels[i | 3];
        if (i % 4 != 3 && opacity > 0) picture.Pixels[i] = static_cast<uint8_t>(picture.Pixels[i] * 255 / opacity);
    }
    return picture;
}

}  // namespace engine
