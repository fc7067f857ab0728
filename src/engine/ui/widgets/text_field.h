#pragma once

#include <string>

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "engine/ui/control.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/label.h"

namespace engine {

enum class TextContent : uint8_t { Any, Integer, Decimal, LettersAndDigits, Password };
ENUM_NAMES(TextContent, Any, Integer, Decimal, LettersAndDigits, Password)

// A line of text that the player can type. Enter or a press elsewhere ends the editing; Escape also restores the old
// text. The template ui/text_field has one.
class TextField : public Control, public IPointerDownHandler, public ISelectHandler, public ILateUpdated {
public:
    std::string Text;
    // How many characters may be typed. If 0, there is no limit.
    int CharacterLimit = 0;
    TextContent Content = TextContent::Any;
    // The text and the mark at the caret. Both must be anchored to the left side of the same clipped frame.
    Ref<Label> Shown;
    Ref<Frame> Caret;
    // Shown while there is no text.
    Ref<Object> Placeholder;
    RECORD_FROM(Control, TextField, Text, CharacterLimit, Content, Shown, Caret, Placeholder)
    BOUND(Text, TextChanged, EditEnded)

    // Raised in the late update of the frame in which the player or the code has changed the text, and before the
    // editing ends.
    Event<const std::string&> TextChanged;
    Event<const std::string&> EditEnded;

    // Starts the editing, as a press does.
    void Activate();

    void OnPointerDown(const PointerEvent& event) override;
    void OnSelect() override;
    void OnDeselect() override;
    void OnLateUpdate() override;

protected:
    void OnCreated() override;
    void OnDisabled() override;

private:
    void TellChange();
    void Press(Key key);
    void Type(std::string_view typed);
    bool Allows(char32_t character) const;
    std::string Displayed(std::string_view text) const;
    void PlaceCaret();

    bool _isEditing = false;
    size_t _caret = 0;  // the number of bytes before it
    std::string _beforeEditing;
    std::string _reported;
    double _movedAt = 0;
    bool _isCaretPlaced = false;
};

}  // namespace engine
