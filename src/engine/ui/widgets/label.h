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
    // Without one, "body".
    StyleRef<TextStyle> Style;

    // ---- in place of the style's
    float Size = 0;                   // outline and shadow grow with it
    engine::Color Color{0, 0, 0, 0};  // of the letters, unless it is clear; fade with Tint
    std::optional<TextAlign> Align;
    std::optional<TextAnchor> Anchor;
    std::optional<bool> Wrap;
    // False shows tags as they are: for what players have typed.
    bool Rich = true;

    // Only so many characters are drawn; negative for all.
    int VisibleCharacters = -1;
    RECORD_FROM(Graphic, Label, Text, Style, Size, Color, Align, Anchor, Wrap, Rich, VisibleCharacters)
    BOUND(Text, Style, Color, VisibleCharacters)

    Label();
    ~Label() override;

    // The text as it stands now, for its characters and their colours.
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
    std::optional<Vector2> _wrapped;  // the last width asked for, and the height that it gave
};

}  // namespace engine
