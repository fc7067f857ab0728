/*
 * Connects menu entries to their cheats: Refresh executes a cheat and puts the result into the
 * widgets, while clicks and slider moves execute a cheat in the other direction. The base
 * Initialize stores the cheat, subscribes to its listener dependencies and refreshes once; the
 * toggle and slider views add their handlers after that. Later refreshes arrive through the
 * callback that was handed to the listeners, until the view's destruction unsubscribes it.
 */
#include "debug/menu/ui/cheat_entry_views.h"

#include "engine/graphics/graphics.h"
#include "engine/log/log.h"
#include "engine/render/sprite_library.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"

DEFINE_COMPONENT(game::CheatEntryView)
DEFINE_COMPONENT(game::CheatDataGetterView)
DEFINE_COMPONENT(game::CheatMessageView)
DEFINE_COMPONENT(game::CheatImageGetterView)
DEFINE_COMPONENT(game::CheatToggleView)
DEFINE_COMPONENT(game::CheatSliderView)

namespace game {

using namespace engine;

void CheatEntryView::Initialize(const CheatMethodReference& reference, CheatViewBuilder& viewBuilder) {
    CheatViewBase::Initialize(viewBuilder);
    _cheatReference = &reference;
    _cheatNameText->Text = reference.Data.Name;
    Owner().Name = Format("Cheat {0} View: {1}", reference.Data.MethodType, reference.Data.Name);
    // The same callback object is passed when subscribing and when unsubscribing. It tests its
    // reference first, so a call that comes after the view is gone does nothing.
    _refreshCallback = std::make_shared<const std::function<void()>>([self = Ref(*this)] {
        if (self) self->Refresh();
    });
    Listen(true);
    // Refresh is virtual, so the derived view's version runs here, before the remaining steps of a
    // derived Initialize.
    Refresh();
}

void CheatEntryView::Listen(bool subscribe) {
    // Input views are set up from a parameter and have no cheat, yet their destruction also leads
    // here.
    if (!_cheatReference) return;
    for (const CheatMethodReference* dependency : _cheatReference->Dependencies) {
        if (dependency->Data.MethodType == CheatMethodTypes::Listener)
            dependency->Execute({_refreshCallback, subscribe});
    }
}

void CheatMessageView::Refresh() {
    CheatValue result = _cheatReference->Execute();
    // This points into result, which therefore has to live until the message has been used.
    const auto* message = result.GetIf<CheatMessageData>();
    CheatMessageTypes type = message ? message->MessageType : CheatMessageTypes::None;
    // A hidden view stays subscribed, so a later refresh can show it again.
    Owner().SetActive(type != CheatMessageTypes::None);
    if (type == CheatMessageTypes::None) return;

    _dataText->Text = message->Message;
    if (_infoStyle) _infoStyle->SetActive(type == CheatMessageTypes::Info);
    if (_warningStyle) _warningStyle->SetActive(type == CheatMessageTypes::Warning);
    if (_errorStyle) _errorStyle->SetActive(type == CheatMessageTypes::Error);
}

void CheatImageGetterView::Refresh() {
    std::string path = _cheatReference->Execute().ToText();
    const Sprite* sprite = Graphics::Current().Sprites().TryFind(path);
    _image->Sprite = sprite;
    _errorText->Text = Format("Image \"{0}\" not found!", path);
    _image->Owner().SetActive(sprite != nullptr);
    _errorText->Owner().SetActive(sprite == nullptr);
}

void CheatToggleView::Initialize(const CheatMethodReference& reference, CheatViewBuilder& viewBuilder) {
    CheatEntryView::Initialize(reference, viewBuilder);
    // The click runs the cheat but doesn't touch the on and off objects; they change in Refresh.
    _toggleButton->Clicked.Add(*this, [this] { _cheatReference->Execute(); });
    _toggleButton->Owner().Name = reference.Data.Name;
}

void CheatToggleView::Refresh() {
    const CheatMethodReference* getter = _cheatReference->FindDependency(CheatMethodTypes::DataGetter);
    // Without a getter the toggle shows as off.
    bool isOn = getter && getter->Execute().ToBool();
    _toggleOn->SetActive(isOn);
    _toggleOff->SetActive(!isOn);
}

void CheatSliderView::Initialize(const CheatMethodReference& reference, CheatViewBuilder& viewBuilder) {
    CheatEntryView::Initialize(reference, viewBuilder);
    // Added after the base has refreshed, so giving the slider its first value doesn't run the
    // cheat.
    _slider->ValueChanged.Add(*this, [this](float value) { _cheatReference->Execute({value}); });
    _slider->Owner().Name = reference.Data.Name;
}

void CheatSliderView::Refresh() {
    const CheatMethodReference* getter = _cheatReference->FindDependency(CheatMethodTypes::DataGetter);
    // The slider keeps its current value in this case.
    if (!getter) return LogError("Cheat slider " + _cheatReference->Data.Name + " missing getter method dependency!");
    _slider->SetValue(static_cast<float>(getter->Execute().ToReal()));
}

}  // namespace game
