#include "engine/render/sprite_library.h"

#include <fstream>
#include <sstream>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/render/texture_pages.h"

namespace engine {

SpriteLibrary::SpriteLibrary() {
    // The white picture is the middle of a larger white square, so that its edges stay white when smoothed.
    Add({.Name = "white",
         .TextureSize = {1, 1},
         .Rectangle = {0, 0, 1, 1},
         .Pivot = {0.5f, 0.5f},
         .PixelsPerUnit = 1,
         .PageX = kWhiteSize / 2,
         .PageY = kWhiteSize / 2});
    Add({.Name = "transparent", .TextureSize = {1, 1}, .Pivot = {0.5f, 0.5f}, .PixelsPerUnit = 1});
    constexpr float kSize = kMissingSize;
    Add({.Name = "ui/missing",
         .TextureSize = {kMissingSize, kMissingSize},
         .Rectangle = {0, 0, kSize, kSize},
         .Pivot = {kSize / 2, kSize / 2},
         .PixelsPerUnit = kSize,
         .PageX = kMissingX});
}

SpriteLibrary::SpriteLibrary(std::filesystem::path folder) : SpriteLibrary() { ReadTable(folder / "pictures.txt"); }

void SpriteLibrary::Add(Sprite sprite) {
    std::string name = sprite.Name;
    _sprites.insert_or_assign(std::move(name), std::move(sprite));
}

// A line "pages N", then one line a picture, as art_builder writes them.
void SpriteLibrary::ReadTable(const std::filesystem::path& file) {
    std::ifstream in(file);
    std::string word;
    int pages = 0;
    if (!(in >> word >> pages) || word != "pages")
        throw std::runtime_error("No table of pictures in " + file.string() + ": build the target \"art\"");
    for (int i = 0; i < pages; ++i) _pageFiles.push_back(file.parent_path() / ("page" + std::to_string(i) + ".zst"));
    Sprite s;
    while (in >> s.Name >> s.Page >> s.PageX >> s.PageY >> s.Rectangle.X >> s.Rectangle.Y >> s.Rectangle.Width >>
           s.Rectangle.Height >> s.TextureSize.X >> s.TextureSize.Y >> s.Pivot.X >> s.Pivot.Y >> s.PixelsPerUnit >>
           s.Border.Left >> s.Border.Bottom >> s.Border.Right >> s.Border.Top) {
        for (Vector2& corner : s.EmptyCorners) in >> corner.X >> corner.Y;
        s.Page += kRunningPages;
        Add(s);
    }
    if (!in.eof()) throw std::runtime_error("The table of pictures " + file.string() + " is damaged after " + s.Name);
}

const Sprite* SpriteLibrary::TryFind(std::string_view name) const {
    auto found = _sprites.find(name);
    return found == _sprites.end() ? nullptr : &found->second;
}

const Sprite* SpriteLibrary::Find(std::string_view name) const {
    if (const Sprite* sprite = TryFind(name)) return sprite;
    if (_reported.emplace(name).second)
        LogError("Missing picture \"" + std::string(name) + "\": add content/art/" + std::string(name) + ".svg");
    return TryFind("ui/missing");
}

}  // namespace engine
