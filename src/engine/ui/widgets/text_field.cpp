#include "engine/ui/widgets/text_field.h"

#include <algorithm>
#include <cmath>

#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/strings/strings.h"
#include "engine/text/text_block.h"
#include "engine/text/utf8.h"
#include "engine/ui/differs.h"
#include "engine/ui/pointers.h"

DEFINE_COMPONENT(engine::TextField)

namespace engine {
namespace {

bool BeginsCharacter(char byte) { return (static_cast<uint8_t>(byte) & 0xC0) != 0x80; }

size_t CharacterBefore(std::string_view text, size_t at) {
    while (at > 0 && !BeginsCharacter(text[--at])) continue;
    return at;
}

size_t CharacterAfter(std::string_view text, size_t at) {
    if (at < text.size()) NextCharacter(text, at);
    return at;
}

// Only for the alphabets that the game's fonts have: Latin and Cyrillic.
bool IsLetter(char32_t c) {
    if (c < 0x80) return (c | 0x20) >= 'a' && (c | 0x20) <= 'z';
    return (c >= 0xC0 && c <= 0x24F && c != U'×' && c != U'÷') || (c >= 0x400 && c <= 0x4FF);
}

}  // namespace

void TextField::OnCreated() {
    Control::OnCreated();
    _reported = Text;
    if (Shown) {
        Shown->Rich = false;
        Shown->Text = Displayed(Text);
    }
}

void TextField::OnDisabled() {
    if (Pointers::Current().Selected() == &Owner()) Pointers::Current().Select(nullptr);
    OnDeselect();
}

void TextField::Activate() {
    if (IsInteractable()) Pointers::Current().Select(&Owner());
}

void TextField::OnPointerDown(const PointerEvent&) {
    if (IsInteractable()) Activate();
}

void TextField::OnSelect() {
    _isEditing = Input::Current().WantsText = true;
    _beforeEditing = Text;
    _caret = Text.size();
    _isCaretPlaced = false;
}

void TextField::OnDeselect() {
    if (!std::exchange(_isEditing, false)) return;
    Input::Current().WantsText = false;
    if (Shown) Frame::Of(Shown->Owner()).Offset.X = 0;
    if (!IsAlive()) return;
    TellChange();
    EditEnded(std::string(Text));
}

void TextField::TellChange() {
    if (!Differs(_reported, Text)) return;
    if (Shown) Shown->Text = Displayed(Text);
    _isCaretPlaced = false;
    TextChanged(_reported);
}

void TextField::OnLateUpdate() {
    if (Text != _reported) _caret = Text.size();
    for (const Input::Stroke& stroke : Input::Current().Strokes()) {
        if (!_isEditing) break;
        stroke.Pressed == Key::None ? Type(stroke.Text) : Press(stroke.Pressed);
        _isCaretPlaced = false;
    }
    TellChange();
    // While it isn't edited, a text of nothing but spaces would look like an empty field.
    if (Placeholder) Placeholder->SetActive(_isEditing ? Text.empty() : Trimmed(Text).empty());
    if (!Caret || !Shown) return;
    if (_isEditing && !std::exchange(_isCaretPlaced, true)) PlaceCaret();
    // The caret doesn't blink while the player types.
    bool isLit = _isEditing && std::fmod(FrameLoop::Current().Clock().UnscaledTime - _movedAt, 1.0) < 0.6;
    if (Graphic* picture = Caret->Owner().Get<Graphic>()) picture->Tint.A = isLit ? 1 : 0;
}

void TextField::Press(Key key) {
    size_t before = CharacterBefore(Text, _caret), after = CharacterAfter(Text, _caret);
    switch (key) {
        case Key::Left: _caret = before; break;
        case Key::Right: _caret = after; break;
        case Key::Home: _caret = 0; break;
        case Key::End: _caret = Text.size(); break;
        case Key::Delete: Text.erase(_caret, after - _caret); break;
        case Key::Backspace:
            Text.erase(before, _caret - before);
            _caret = before;
            break;
        case Key::Escape: Text = _beforeEditing; [[fallthrough]];
        case Key::Enter: Pointers::Current().Select(nullptr); break;
        default: break;
    }
}

void TextField::Type(std::string_view typed) {
    for (size_t at = 0; at < typed.size();) {
        char32_t character = NextCharacter(typed, at);
        if (CharacterLimit > 0 && std::ranges::count_if(Text, BeginsCharacter) >= CharacterLimit) return;
        if (!Allows(character)) continue;
        std::string bytes;
        AppendUtf8(bytes, character);
        Text.insert(_caret, bytes);
        _caret += bytes.size();
    }
}

bool TextField::Allows(char32_t character) const {
    bool isDigit = character >= '0' && character <= '9';
    if (Content == TextContent::LettersAndDigits) return isDigit || IsLetter(character);
    if (Content != TextContent::Integer && Content != TextContent::Decimal)
        return character >= ' ' && character != 0x7F;
    if (_caret == 0 && Text.starts_with('-')) return false;
    if (character == '.') return Content == TextContent::Decimal && Text.find('.') == std::string::npos;
    return isDigit || (character == '-' && _caret == 0);
}

std::string TextField::Displayed(std::string_view text) const {
    if (Content != TextContent::Password) return std::string(text);
    return std::string(std::ranges::count_if(text, BeginsCharacter), '*');
}

void TextField::PlaceCaret() {
    // Spaces at the end of a text have no width. So a mark is measured behind them.
    TextBlock ruler = Shown->Block();
    auto widthOf = [&ruler](const std::string& text) {
        ruler.SetText(text + "|");
        return ruler.PreferredSize(1e6f).X;
    };
    const float mark = widthOf(""), width = widthOf(Displayed(Text)) - mark;
    float x = widthOf(Displayed(std::string_view(Text).substr(0, _caret))) - mark;
    float room = Frame::Of(*Caret->Owner().Parent()).ActualSize().X - Caret->Size.X;
    float& shift = Frame::Of(Shown->Owner()).Offset.X;
    // Hides no more of the text's start than necessary, also after it has become shorter.
    const float farthest = std::max(-x, std::min(0.f, room - width));
    shift = std::clamp(shift, farthest, std::max(farthest, std::min(0.f, room - x)));
    Caret->Offset.X = x + shift;
    _movedAt = FrameLoop::Current().Clock().UnscaledTime;
}

}  // namespace engine
