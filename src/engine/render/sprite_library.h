#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <vector>

#include "engine/render/sprite.h"

namespace engine {

// All pictures by name. A picture's name is its path below content/art without ".svg": "items/berry_1".
class SpriteLibrary {
public:
    struct ArtSheet {
        std::string_view Name;
        std::string File;  // in Folder()
        Vector2Int Size;
        std::string Opacity;  // the opaque pixels of the smallest level, four in each hexadecimal digit
    };

    // A library without art: only the white picture and the one for missing pictures.
    SpriteLibrary();
    // `folder` holds what art_builder wrote. Throws std::runtime_error if its table can't be read.
    explicit SpriteLibrary(std::filesystem::path folder);
    SpriteLibrary(const SpriteLibrary&) = delete;

    // Never null: an unknown name is logged once and gives a very conspicuous picture.
    const Sprite* Find(std::string_view name) const;
    const Sprite* TryFind(std::string_view name) const;

    // One white pixel, for plain coloured rectangles.
    const Sprite* White() const { return TryFind("white"); }
    // Draws nothing.
    const Sprite* Transparent() const { return TryFind("transparent"); }

    // Whether the picture is opaque at this point, accurate to about an eighth of a unit. The point is in its pixels,
    // from the lower left corner.
    bool IsOpaqueAt(const Sprite& sprite, Vector2 pixel) const;

    // Sorted by name. The first one has the number kRunningPages.
    const std::vector<ArtSheet>& Sheets() const { return _sheets; }
    const std::filesystem::path& Folder() const { return _folder; }

private:
    struct NameHash {
        using is_transparent = void;
        size_t operator()(std::string_view name) const { return std::hash<std::string_view>()(name); }
    };
    using NameMap = std::unordered_map<std::string, Sprite, NameHash, std::equal_to<>>;

    const Sprite& Add(Sprite sprite);
    bool ReadRow(std::string_view row);

    NameMap _sprites;
    std::filesystem::path _folder;
    std::vector<ArtSheet> _sheets;
    mutable std::unordered_set<std::string> _reported;
};

}  // namespace engine
