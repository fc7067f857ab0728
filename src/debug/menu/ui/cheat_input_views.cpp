/*
 * Implements the fields in which a tester enters a cheat's arguments. Initialize takes the name
 * and default value from the parameter, and for text it also picks the accepted characters and
 * whether an empty field counts as valid. Pressing an input selects its object, and the select
 * handlers then move and resize the name.
 */
#include "debug/menu/ui/cheat_input_views.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/strings.h"
#include "engine/ui/pointers.h"

DEFINE_COMPONENT(game::ACheatInputView)
DEFINE_COMPONENT(game::CheatBooleanInputView)
DEFINE_COMPONENT(game::CheatTextInputView)

namespace game {

using namespace engine;

void ACheatInputView::OnCreated() {
    if (!_cheatNameContainer) return;
    _defaultNameSize = _cheatNameContainer->Size;
    // Doubles the height and shifts the offset by half of the new height: height 30 at Y 10
    // becomes height 60 at Y 40.
    _selectedNameSize = {_defaultNameSize.X, _defaultNameSize.Y * 2};
    _defaultNamePos = _cheatNameContainer->Offset;
    _selectedNamePos = {_defaultNamePos.X, _defaultNamePos.Y + _selectedNameSize.Y / 2};
}

void ACheatInputView::Initialize(const CheatParameter& parameter) {
    _cheatNameText->Text = parameter.Name;
    Owner().Name = parameter.Name;
}

void ACheatInputView::OnPointerDown(const PointerEvent&) { Pointers::Current().Select(&Owner()); }

void ACheatInputView::PlaceName(Vector2 position, Vector2 size) {
    if (!_cheatNameContainer) return;
    _cheatNameContainer->Offset = position;
    _cheatNameContainer->Size = size;
}

void CheatBooleanInputView::OnCreated() {
    // Needed because this override replaces the base version, which measures the name container.
    ACheatInputView::OnCreated();
    _button->Clicked.Add(*this, [this] { SetOn(!_isOn); });
}

void CheatBooleanInputView::Initialize(const CheatParameter& parameter) {
    ACheatInputView::Initialize(parameter);
    // The case is ignored, so "True" gives on; other text, such as "1" or an empty default, gives
    // off.
    SetOn(Lowered(parameter.Default.ToText()) == "true");
}

void CheatBooleanInputView::SetOn(bool isOn) {
    _isOn = isOn;
    if (_toggleOn) _toggleOn->SetActive(isOn);
    if (_toggleOff) _toggleOff->SetActive(!isOn);
}

void CheatTextInputView::Initialize(const CheatParameter& parameter) {
    ACheatInputView::Initialize(parameter);
    _inputField->Text = parameter.Default.ToText();
    switch (parameter.Type.Kind) {
        case CheatType::Integer: _inputField->Content = TextContent::Integer; break;
        case CheatType::Real: _inputField->Content = TextContent::Decimal; break;
        case CheatType::Character:
        // Integer and Real leave this false, so an empty number field is invalid.
        case CheatType::Text: _canBeEmpty = true; break;
        default:
            // Makes IsValid false for good, which keeps the operation that owns this input from
            // running.
            _isTypeSupported = false;
            LogWarning("CheatTextInput: unsupported input type: " + parameter.Type.Key->Name());
    }
}

}  // namespace game
