#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/records/describe.h"
#include "engine/text/text_style.h"

namespace engine {

// The look of a panel, button or bar.
struct Look {
    SpriteRef Sprite;
    Color Tint;
    // The scale of the borders that don't stretch.
    float BorderScale = 1;
    RECORD(Look, Sprite, Tint, BorderScale)
};

// The styles of all UI, from content/settings/UiStyles.xml. Their colours are known by name wherever a colour is
// written, in templates and in <color=…>.
struct UiStyles {
    OrderedMap<std::string, Color> Colors;
    OrderedMap<std::string, TextStyle> Texts;
    OrderedMap<std::string, Look> Looks;
    RECORD(UiStyles, Colors, Texts, Looks)

    static std::unique_ptr<UiStyles> Load();
};

// A member that refers to a style by its name. Loading fails for an unknown name.
template <class Style>
class StyleRef {
public:
    StyleRef() = default;
    // Throws for an unknown name.
    explicit StyleRef(std::string_view name);
    static const Style* Find(std::string_view name);

    const std::string& Name() const { return _name; }
    // Null if no style is named.
    const Style* Get() const { return _style; }
    bool operator==(const StyleRef& other) const { return _style == other._style; }

private:
    std::string _name;
    const Style* _style = nullptr;
};

template <class Style>
struct TextForm<StyleRef<Style>> {
    static std::string_view Write(const StyleRef<Style>& ref) { return ref.Name(); }
    static bool Read(StyleRef<Style>& ref, std::string_view text) {
        if (!text.empty() && !StyleRef<Style>::Find(text)) return false;
        ref = text.empty() ? StyleRef<Style>() : StyleRef<Style>(text);
        return true;
    }
};

}  // namespace engine
