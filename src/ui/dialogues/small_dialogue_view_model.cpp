/*
 * Drives a small speech window that has one object for each screen position and shows one of them
 * at a time. SetData picks the object and the first replica, ShowNextReplica moves on, and both
 * end in ShowReplica, which fills the bound text and icon and starts the letter animation. From
 * then on OnUpdate decides in each frame whether the speech is visible and where it stands. The
 * number of windows that were open when the replica appeared governs both.
 */
#include "ui/dialogues/small_dialogue_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/text/utf8.h"
#include "engine/ui/layout/frame.h"
#include "features/buildings/i_decorating_skin_service.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/world/dialogue_configs.h"
#include "tutorial/i_tutorial_service.h"
#include "ui/dialogues/dialogue_settings.h"
#include "ui/dialogues/speech_place.h"
#include "ui/effects/animated_text.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/localization/localization_manager.h"

DEFINE_COMPONENT(game::SmallDialogueViewModel)

namespace game {

using namespace engine;

void SmallDialogueViewModel::Construct(IEventProvider& events, IDecoratingSkinService& skins,
                                       const DialogueSettings& settings, UILayerService& layers,
                                       const ITutorialService& lessons, const OpenedPanels& panels) {
    _events = &events;
    _skins = &skins;
    _settings = &settings;
    _layers = &layers;
    _lessons = &lessons;
    _panels = &panels;
}

void SmallDialogueViewModel::OnCreated() {
    // No position shows until SetData has chosen one.
    for (const auto& [position, object] : _positionDictionary) object->SetActive(false);
}

void SmallDialogueViewModel::OnUpdate() {
    if (!_activePosition) return;
    // With one window open when the replica appeared, a second one hides the speech, and closing
    // that one brings it back.
    _activePosition->SetActive(_layers->OpenWindows() <= _windowsBelow && !_lessons->IsAnswering());
    // Opened panels can come, go or move at any time, so the place is worked out anew in each
    // frame.
    Place();
}

void SmallDialogueViewModel::SetData(std::string dialogueId, Replicas replicas, TutorialDialoguePosition position,
                                     int replicaIndex) {
    if (_activePosition) _activePosition->SetActive(false);
    _activePosition = ObjectAt(position);
    // The object is activated before ShowReplica, because the letter animation runs only while its
    // object is shown.
    if (_activePosition) _activePosition->SetActive(true);
    _dialogueId = std::move(dialogueId);
    _replicas = std::move(replicas);
    _replicaIndex = replicaIndex;
    ShowReplica();
}

void SmallDialogueViewModel::ShowNextReplica() {
    // The index isn't clamped. Past the last replica, ShowReplica logs an error and the old text
    // stays.
    ++_replicaIndex;
    ShowReplica();
}

float SmallDialogueViewModel::ReadingTime() const {
    constexpr float kToNotice = 2, kForLetter = 0.12f;
    // Text holds what the converter takes, so the letters are counted in the converted string.
    const std::string text = LocalizationManager::Instance().Converter().GetString(Text);
    float letters = 0;
    // NextCharacter moves "at" past a whole UTF-8 character, so letters are counted, not bytes. 50
    // letters give 2 + 0.12 * 50 = 8 seconds.
    for (size_t at = 0; at < text.size(); ++letters) NextCharacter(text, at);
    return kToNotice + kForLetter * letters;
}

void SmallDialogueViewModel::Close() {
    // The event is raised before the base class closes the window.
    _events->Trigger<DialogueFinishedEvent>(_dialogueId);
    UiWindowBase::Close();
}

Ref<Object> SmallDialogueViewModel::ObjectAt(TutorialDialoguePosition position) const {
    if (const Ref<Object>* found = _positionDictionary.Find(position)) return *found;
    LogError(Format("Not found dialogue object for position {0}", position));
    // The first configured position stands in for an unknown one. The result is null if there are
    // none, so callers have to check it.
    return _positionDictionary.Empty() ? nullptr : _positionDictionary.begin()->second;
}

// Usually the speech stands above the HUD's buttons. Over a window these can't be used, so it stands lower, to hide
// less of the window.
void SmallDialogueViewModel::Place() {
    if (!_activePosition) return;
    Frame& frame = Frame::Of(*_activePosition);
    // Only objects anchored to the lower edge are moved. The others keep the offset they were laid
    // out with.
    if (frame.Anchor.Min.Y != 0) return;
    const float bottom = _windowsBelow > 0 ? _bottomOverWindows : _bottom;
    const Rect screen = Frame::Of(Owner()).ScreenRect();
    // Pixels per layout unit. If 720 units cover 1440 pixels, this is 2, and a bottom of 190
    // becomes 380 pixels. A result 500 pixels above the edge is then stored as an offset of 250.
    const float perUnit = screen.Height / Frame::Of(Owner()).ActualSize().Y;
    frame.Offset.Y = (BottomAbove(*_panels, *_activePosition, screen.Y + bottom * perUnit) - screen.Y) / perUnit;
}

void SmallDialogueViewModel::ShowReplica() {
    if (_replicaIndex < 0 || _replicaIndex >= std::ssize(_replicas) || _replicas[_replicaIndex]->Text.empty()) {
        return LogError(Format("The dialogue {0} has no text for replica {1}", _dialogueId, _replicaIndex));
    }
    // Must come before Place, which chooses the lower edge by this count.
    _windowsBelow = _layers->OpenWindows();
    Place();
    const DialogueReplicaConfig& replica = *_replicas[_replicaIndex];
    Text = replica.Text.front();
    std::string skinId = _skins->GetSkinIdForDialogue(replica.LeftCharacter);
    // Set silently so that the text and the icon are announced together below.
    CharacterIcon.SetSilently(_settings->GetCharacterData(replica.LeftCharacter, skinId).Icon);
    OnPropertyChanged("Text", "CharacterIcon");
    // Comes after the notification, since the animation needs the label to have its new text.
    if (auto* letters = _activePosition ? _activePosition->GetBelow<AnimatedText>() : nullptr) letters->Animate();
}

}  // namespace game
