/*
 * Declares the inputs for cheat parameters, which share one contract: the owner calls Initialize
 * with a parameter, then asks IsValid before it takes InputValue. They inherit from the entry view
 * for its name label, but aren't bound to a cheat of their own, so the inherited refresh and
 * subscription have nothing to do.
 */
#pragma once

#include "debug/menu/ui/cheat_entry_views.h"
#include "engine/ui/widgets/text_field.h"

namespace game {

// Lets the tester enter the value of one parameter. The name is shown larger while the input is selected.
class ACheatInputView : public CheatEntryView, public engine::ISelectHandler, public engine::IPointerDownHandler {
public:
    using CheatEntryView::Initialize;
    // This overload sets neither _cheatReference nor _viewBuilder, so both stay null in an input
    // that is initialized this way.
    virtual void Initialize(const CheatParameter& parameter);
    virtual CheatValue InputValue() const = 0;
    virtual bool IsValid() const = 0;

    void OnSelect() override { PlaceName(_selectedNamePos, _selectedNameSize); }
    void OnDeselect() override { PlaceName(_defaultNamePos, _defaultNameSize); }
    void OnPointerDown(const engine::PointerEvent&) override;

protected:
    void OnCreated() override;

private:
    void PlaceName(engine::Vector2 position, engine::Vector2 size);

    engine::Ref<engine::Frame> _cheatNameContainer;  // may be null
    RECORD_FROM(CheatEntryView, ACheatInputView, _cheatNameContainer)

    engine::Vector2 _defaultNamePos;
    // Both selected values are computed once in OnCreated from the default ones, so selecting
    // repeatedly doesn't make the name grow further.
    engine::Vector2 _selectedNamePos;
    engine::Vector2 _defaultNameSize;
    engine::Vector2 _selectedNameSize;
};

class CheatBooleanInputView final : public ACheatInputView {
public:
    using ACheatInputView::Initialize;
    void Initialize(const CheatParameter& parameter) override;
    CheatValue InputValue() const override { return _isOn; }
    // On and off are both usable values, so this input can't block the operation.
    bool IsValid() const override { return true; }

    bool IsOn() const { return _isOn; }
    void SetOn(bool isOn);

private:
    void OnCreated() override;

    engine::Ref<engine::Button> _button;
    engine::Ref<engine::Object> _toggleOn;  // each may be null
    engine::Ref<engine::Object> _toggleOff;
    RECORD_FROM(ACheatInputView, CheatBooleanInputView, _button, _toggleOn, _toggleOff)

    bool _isOn = false;
};

class CheatTextInputView final : public ACheatInputView {
public:
    using ACheatInputView::Initialize;
    void Initialize(const CheatParameter& parameter) override;
    // Returns the text as typed, also for Integer and Real parameters.
    CheatValue InputValue() const override { return _inputField->Text; }
    // An empty Text parameter is valid and an empty Integer one is not; an unsupported type is
    // invalid whatever the text.
    bool IsValid() const override { return _isTypeSupported && (_canBeEmpty || !_inputField->Text.empty()); }

private:
    engine::Ref<engine::TextField> _inputField;
    RECORD_FROM(ACheatInputView, CheatTextInputView, _inputField)

    bool _canBeEmpty = false;
    bool _isTypeSupported = true;
};

}  // namespace game
