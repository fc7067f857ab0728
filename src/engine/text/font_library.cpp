/*
 * Loads the .ttf files of a folder once and hands out pointers that stay valid as long as the
 * library, because _fonts doesn't change afterwards. The map sorts by name, so the replacement for
 * an unknown name doesn't depend on the order of the folder's entries.
 */
#include "engine/text/font_library.h"

#include <stdexcept>

#include "engine/log/log.h"

namespace engine {

FontLibrary::FontLibrary(const std::filesystem::path& folder) {
    // With an error code, a missing folder gives an empty range instead of an exception and so
    // ends in the error below.
    std::error_code noFolder;
    for (const auto& entry : std::filesystem::directory_iterator(folder, noFolder))
        if (entry.path().extension() == ".ttf")
            _fonts.emplace(entry.path().stem().string(), std::make_unique<Font>(entry.path()));
    if (_fonts.empty()) throw std::runtime_error("No fonts (*.ttf) in " + folder.string());
}

const Font* FontLibrary::Find(std::string_view name) const {
    if (auto found = _fonts.find(name); found != _fonts.end()) return found->second.get();
    auto [replaced, isNew] = _replaced.try_emplace(std::string(name), _fonts.begin()->second.get());
    if (isNew) LogError("No font \"" + std::string(name) + "\", using \"" + _fonts.begin()->first + "\"");
    return replaced->second;
}

const Font* FontLibrary::WithGlyph(const Font* font, char32_t character) const {
    if (font->HasGlyph(character)) return font;
    for (const auto& [name, other] : _fonts)
        if (other->HasGlyph(character)) return other.get();
    return font;
}

}  // namespace engine
