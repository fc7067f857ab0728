#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/text/font.h"

namespace engine {

// The fonts of a folder by their file names without ".ttf".
class FontLibrary {
public:
    // Throws std::runtime_error if the folder has no font.
    explicit FontLibrary(const std::filesystem::path& folder);

    // Never null: an unknown name gives the first font, and is logged once.
    const Font* Find(std::string_view name) const;
    // The given font, or another one that has the character.
    const Font* WithGlyph(const Font* font, char32_t character) const;

private:
    std::map<std::string, std::unique_ptr<Font>, std::less<>> _fonts;
    mutable std::map<std::string, const Font*, std::less<>> _replaced;
};

}  // namespace engine
