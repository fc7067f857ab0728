#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/binding/bound.h"
#include "engine/ui/graphic.h"
#include "engine/ui/ui_styles.h"

namespace engine {

class TextBlock;

// A text in a frame: <Label Style="title" Text="Shop"/>. It wraps at the frame's width, and shrinks to fit as far as
// its style allows. Tags: <b>, <color=…>, <sprite=…>.
class Label : public Graphic {
public:
    std::string Text;
    // If not set, "body".
    StyleRef<TextStyle> Style;

    // ---- these replace the style's values
    float Size = 0;                   // outline and shadow are scaled with it
    engine::Color Color{0, 0, 0, 0};  // of the letters; if clear, the style's. Set Tint to fade the text
    std::optional<TextAlign> Align;
    std::optional<TextAnchor> Anchor;
    std::optional<bool> Wrap;
    // If false, tags are shown as plain text: for texts that players have typed.
    bool Rich = true;

    // How many characters are drawn. If negative, all.
    int VisibleCharacters = -1;
    RECORD_FROM(Graphic, Label, Text, Style, Size, Color, Align, Anchor, Wrap, Rich, VisibleCharacters)
    BOUND(Text, Style, Color, VisibleCharacters)

    Label();
    ~Label() override;

    // The laid out text, to read or change its characters and their colours.
    TextBlock& Block();
    int CharacterCount();

    void Draw(const Brush& brush) override;
    float NaturalWidth(float height) override;
    float NaturalHeight(float width) override;
    bool TakeSizeChange() override;

private:
    struct Choices {
        const TextStyle* Style = nullptr;
        float Size = 0;
        engine::Color Color;
        std::optional<TextAlign> Align;
        std::optional<TextAnchor> Anchor;
        std::optional<bool> Wrap;
        bool Rich = true;
        bool operator==(const Choices&) const = default;
    };
    TextStyle ChosenStyle() const;

    std::unique_ptr<TextBlock> _block;
    std::optional<Choices> _choices;
    bool _hasSizeChanged = false;
    std::optional<float> _naturalWidth;
    std::optional<Vector2> _wrapped;  // the last width for which the height was calculated, and that height
};

}  // namespace engine
