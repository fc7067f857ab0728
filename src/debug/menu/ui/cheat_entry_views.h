/*
 * Declares the entries that display what a cheat returns or change a value in place. The base
 * class holds the cheat and controls the timing, and the derived classes supply Refresh, which
 * reads the value again by executing a cheat instead of caching it. Toggles and sliders work with
 * two cheats: their own one writes, and a getter among its dependencies reads.
 */
#pragma once

#include "debug/menu/cheat_references.h"
#include "debug/menu/ui/cheat_view_base.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/image.h"
#include "engine/ui/widgets/label.h"
#include "engine/ui/widgets/slider.h"

namespace game {

// Shows one entry. It is updated when it is created, and when a listener that it depends on is called.
class CheatEntryView : public CheatViewBase {
public:
    virtual void Initialize(const CheatMethodReference& reference, CheatViewBuilder& viewBuilder);
    // Called from within Initialize, so an override can rely on _cheatReference, but not on
    // anything that a derived Initialize sets up after calling the base.
    virtual void Refresh() {}

protected:
    void OnDestroyed() override { Listen(false); }

    engine::Ref<engine::Label> _cheatNameText;
    // Not owned, so the reference has to outlive the view. Null in views that are initialized from
    // a parameter.
    const CheatMethodReference* _cheatReference = nullptr;

private:
    void Listen(bool subscribe);

    // Created in Initialize and kept, because unsubscribing needs it again.
    CheatCallback _refreshCallback;
    RECORD_FROM(CheatViewBase, CheatEntryView, _cheatNameText)
};

class CheatDataGetterView : public CheatEntryView {
public:
    void Refresh() override { _dataText->Text = _cheatReference->Execute().ToText(); }

protected:
    engine::Ref<engine::Label> _dataText;
    RECORD_FROM(CheatEntryView, CheatDataGetterView, _dataText)
};

// Reuses the inherited label for the text, but hides the whole view when the cheat returns no
// message or one of type None.
class CheatMessageView final : public CheatDataGetterView {
public:
    void Refresh() override;

private:
    engine::Ref<engine::Object> _infoStyle;  // each may be null
    engine::Ref<engine::Object> _warningStyle;
    engine::Ref<engine::Object> _errorStyle;
    RECORD_FROM(CheatDataGetterView, CheatMessageView, _infoStyle, _warningStyle, _errorStyle)
};

class CheatImageGetterView final : public CheatEntryView {
public:
    void Refresh() override;

private:
    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Label> _errorText;
    RECORD_FROM(CheatEntryView, CheatImageGetterView, _image, _errorText)
};

class CheatToggleView final : public CheatEntryView {
public:
    void Initialize(const CheatMethodReference& reference, CheatViewBuilder& viewBuilder) override;
    void Refresh() override;

private:
    engine::Ref<engine::Button> _toggleButton;
    // Refresh uses both objects without a null check, so the template has to set them.
    engine::Ref<engine::Object> _toggleOn;
    engine::Ref<engine::Object> _toggleOff;
    RECORD_FROM(CheatEntryView, CheatToggleView, _toggleButton, _toggleOn, _toggleOff)
};

// The template sets the slider's range.
class CheatSliderView final : public CheatEntryView {
public:
    void Initialize(const CheatMethodReference& reference, CheatViewBuilder& viewBuilder) override;
    void Refresh() override;

private:
    engine::Ref<engine::Slider> _slider;
    RECORD_FROM(CheatEntryView, CheatSliderView, _slider)
};

}  // namespace game
