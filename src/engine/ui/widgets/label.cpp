#include "engine/ui/widgets/label.h"

#include <cmath>

#include "engine/graphics/graphics.h"
#include "engine/scene/define_component.h"
#include "engine/text/text_block.h"
#include "engine/ui/differs.h"

DEFINE_COMPONENT(engine::Label)

namespace engine {

Label::Label() { TakesPointers = false; }
Label::~Label() = default;

TextStyle Label::ChosenStyle() const {
    TextStyle style = *(Style.Get() ? Style : StyleRef<TextStyle>("body")).Get();
    if (Size > 0) {
        float scale = Size / style.Size;
        for (float* length : {&style.Size, &style.SmallestSize, &style.Outline, &style.ShadowBlur}) *length *= scale;
        style.ShadowOffset *= scale;
    }
    if (Color.A > 0) style.Color = Color;
    style.Align = Align.value_or(style.Align);
    style.Anchor = Anchor.value_or(style.Anchor);
    style.Wrap = Wrap.value_or(style.Wrap);
    style.Rich &= Rich;
    return style;
}

TextBlock& Label::Block() {
    if (!_block) _block = std::make_unique<TextBlock>(Graphics::Current().Fonts(), Graphics::Current().Sprites());
    bool hasNewStyle = Differs(_choices, {Choices{Style.Get(), Size, Color, Align, Anchor, Wrap, Rich}});
    if (hasNewStyle) _block->SetStyle(ChosenStyle());
    if (hasNewStyle || _block->Text() != Text) {
        _block->SetText(Text);
        _hasSizeChanged = true;
        _naturalWidth.reset();
        _wrapped.reset();
    }
    return *_block;
}

int Label::CharacterCount() { return static_cast<int>(Block().Characters().size()); }

bool Label::TakeSizeChange() {
    Block();
    return std::exchange(_hasSizeChanged, false);
}

float Label::NaturalWidth(float) {
    constexpr float kEndless = 1e6f;
    TextBlock& block = Block();
    // Rounded up, or the text might wrap in a frame of just this width.
    if (!_naturalWidth) _naturalWidth = Text.empty() ? 0 : std::ceil(block.PreferredSize(kEndless).X + 0.1f);
    return *_naturalWidth;
}

float Label::NaturalHeight(float width) {
    TextBlock& block = Block();
    if (!_wrapped || _wrapped->X != width) _wrapped = {width, std::ceil(block.PreferredSize(width).Y)};
    return _wrapped->Y;
}

void Label::Draw(const Brush& brush) {
    TextBlock& block = Block();
    block.SetArea(brush.Area.Size());
    block.ShowCharacters(VisibleCharacters);
    Affine toScreen = brush.ToScreen * Affine{.Origin = brush.Area.Position()};
    block.Draw(brush.List, brush.Order, toScreen, Graphics::Current().Glyphs(), brush.Tint, brush.Material);
}

}  // namespace engine
