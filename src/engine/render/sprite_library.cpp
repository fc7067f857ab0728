/*
 * Holds the pictures by name and, for those from art files, a sheet with its file, size and coarse
 * map of opaque pixels. The default constructor adds the built-in pictures, and the one with a
 * folder runs it first and then reads a table, one picture from each row. A sprite's Sheet minus
 * kRunningPages is its index in _sheets, so ReadRow has to add both together.
 */
#include "engine/render/sprite_library.h"

#include <charconv>
#include <stdexcept>

#include "engine/files/files.h"
#include "engine/log/log.h"
#include "engine/render/art_file.h"
#include "engine/strings/strings.h"

namespace engine {

static constexpr int kSmallestLevel = kPageLevels - 1;

SpriteLibrary::SpriteLibrary() {
    // The white picture is the middle of a larger white square, so that its edges stay white when it is smoothed.
    Add({.Name = "white",
         .TextureSize = {1, 1},
         .Rectangle = {0, 0, 1, 1},
         .Pivot = {0.5f, 0.5f},
         .PixelsPerUnit = 1,
         .SheetX = kWhiteSize / 2,
         .SheetY = kWhiteSize / 2});
    Add({.Name = "transparent", .TextureSize = {1, 1}, .Pivot = {0.5f, 0.5f}, .PixelsPerUnit = 1});
    constexpr float kSize = kMissingSize;
    // Sheet stays 0 for the built-in pictures, and their positions have to match what
    // RunningPages::AddBuiltIns draws on the first page.
    Add({.Name = "ui/missing",
         .TextureSize = {kMissingSize, kMissingSize},
         .Rectangle = {0, 0, kSize, kSize},
         .Pivot = {kSize / 2, kSize / 2},
         .PixelsPerUnit = kSize,
         .SheetX = kMissingX});
}

SpriteLibrary::SpriteLibrary(std::filesystem::path folder) : SpriteLibrary() {
    _folder = std::move(folder);
    const std::filesystem::path file = _folder / "pictures.txt";
    const std::optional<std::string> table = ReadFile(file);
    if (!table) throw std::runtime_error("No table of pictures in " + file.string() + ": build the target \"art\"");
    for (const std::string& row : Split(*table, '\n', EmptyPieces::Drop)) {
        if (!ReadRow(row)) throw std::runtime_error("The table of pictures " + file.string() + " is damaged: " + row);
    }
}

const Sprite& SpriteLibrary::Add(Sprite sprite) {
    // Copied first, since the sprite itself is moved in the same call. The map keeps its elements
    // in place when it grows, so references to sprites stay valid.
    std::string name = sprite.Name;
    return _sprites.insert_or_assign(std::move(name), std::move(sprite)).first->second;
}

// Reads a name, a file and sizes, in the format of art_builder.
bool SpriteLibrary::ReadRow(std::string_view row) {
    // Cuts off the text up to the next space. At the end of the row it gives empty words, which
    // aren't numbers and so make the row unsound.
    auto word = [&row] {
        std::string_view first = row.substr(0, row.find(' '));
        row.remove_prefix(std::min(first.size() + 1, row.size()));
        return first;
    };
    auto read = [&word](auto&... numbers) {
        auto readOne = [](std::string_view text, auto& number) {
            return std::from_chars(text.data(), text.data() + text.size(), number).ec == std::errc();
        };
        // && goes from left to right, so the words are read in the order of the arguments, up to
        // the first failure.
        return (readOne(word(), numbers) && ...);
    };
    Sprite s{.Name = std::string(word()),
             .Sheet = static_cast<uint16_t>(kRunningPages + _sheets.size()),
             .SheetX = kSheetRim,
             .SheetY = kSheetRim};
    std::string file(word());
    Rect& r = s.Rectangle;
    bool isSound = read(r.X, r.Y, r.Width, r.Height, s.TextureSize.X, s.TextureSize.Y, s.Pivot.X, s.Pivot.Y,
                        s.PixelsPerUnit, s.Border.Left, s.Border.Bottom, s.Border.Right, s.Border.Top);
    for (Vector2& corner : s.EmptyCorners) isSound &= read(corner.X, corner.Y);
    Vector2Int size{SheetSide(static_cast<int>(r.Width)), SheetSide(static_cast<int>(r.Height))};
    if (!isSound || std::min(size.X, size.Y) <= 0 || std::max(size.X, size.Y) > kPageSize) return false;
    std::string opacity(word());
    // One digit for four pixels, rounded up: 10 pixels at the smallest level need 3 digits.
    // IsOpaqueAt indexes the text without a check and relies on this.
    if (opacity.size() != (SheetBytes(size, kSmallestLevel) / 4 + 3) / 4) return false;
    // The sheet's name is a view of the string in the stored sprite, not of the local one that is
    // moved away.
    _sheets.push_back({Add(std::move(s)).Name, std::move(file), size, std::move(opacity)});
    return true;
}

const Sprite* SpriteLibrary::TryFind(std::string_view name) const {
    auto found = _sprites.find(name);
    return found == _sprites.end() ? nullptr : &found->second;
}

const Sprite* SpriteLibrary::Find(std::string_view name) const {
    if (const Sprite* sprite = TryFind(name)) return sprite;
    if (_reported.emplace(name).second)
        LogError("Missing picture \"" + std::string(name) + "\": add content/art/" + std::string(name) + ".svg");
    // Both constructors add this picture, so the result isn't null.
    return TryFind("ui/missing");
}

bool SpriteLibrary::IsOpaqueAt(const Sprite& sprite, Vector2 pixel) const {
    if (!sprite.Rectangle.Contains(pixel)) return false;
    if (sprite.Sheet < kRunningPages) return true;
    const int x = sprite.SheetX + static_cast<int>(pixel.X - sprite.Rectangle.Left());
    // Pixels count upwards from the bottom of the picture, rows of the sheet downwards from its
    // top.
    const int y = sprite.SheetY + static_cast<int>(sprite.Rectangle.Top() - pixel.Y);
    const ArtSheet& sheet = _sheets[sprite.Sheet - kRunningPages];
    const int at = (y >> kSmallestLevel) * (sheet.Size.X >> kSmallestLevel) + (x >> kSmallestLevel);
    const char digit = sheet.Opacity[static_cast<size_t>(at / 4)];
    // The lowest bit is the first of the four pixels. For pixel 6, the second digit is shifted by
    // 2: a "c" is binary 1100 and gives 1, so the pixel is opaque.
    return (digit > '9' ? digit - 'a' + 10 : digit - '0') >> at % 4 & 1;
}

}  // namespace engine
