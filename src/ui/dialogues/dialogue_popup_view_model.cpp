/*
 * Plays a dialogue line by line. Init resets the window and shows the first replica; each accepted
 * tap completes the current line or moves _textIndex, then _replicaIndex, and ShowNextReplica
 * brings side, speaker and portraits up to date. If the side stays the same, the old line fades
 * first, and the label's AnimationFinished event leads to ShowText, which writes the new one. If
 * the side changes, the text is written at once. Construct must come before Init.
 */
#include "ui/dialogues/dialogue_popup_view_model.h"

#include "engine/animation/animator.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/buildings/i_decorating_skin_service.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/i_event_provider.h"
#include "ui/dialogues/animation_finished_helper.h"
#include "ui/effects/animated_text.h"

DEFINE_COMPONENT(game::DialoguePopupViewModel)

namespace game {

using namespace engine;

namespace {

constexpr ParameterName kPanelAppear = "Appear";
constexpr ParameterName kPanelDisappear = "Disappear";
constexpr ParameterName kShown = "Shown";
constexpr ParameterName kInstantShown = "InstantShown";
constexpr ParameterName kSpeaking = "Speaking";

// Puts the animator back to its first parameters and state, at once.
void Rewind(Animator& animator) {
    animator.Rebind();
    animator.Update(0);
}

// For a label with no old content to fade out. The caller writes the content itself instead of
// waiting for AnimationFinished.
void ShowAtOnce(AnimationFinishedHelper& label) {
    label.Animator->SetBool(kInstantShown, true);
    label.Animator->SetBool(kShown, true);
}

}  // namespace

void DialoguePopupViewModel::Construct(IEventProvider& events, const DialogueSettings& settings,
                                       IDecoratingSkinService& skins) {
    _events = &events;
    _settings = &settings;
    _skins = &skins;
}

void DialoguePopupViewModel::OnCreated() {
    // Labels of both sides share the same handlers, which work on _activeSide and not on the label
    // that raised the event.
    for (const Side& side : _sides) {
        side.TextLabel->AnimationFinished.Add(*this, [this] { ShowText(); });
        side.NameLabel->AnimationFinished.Add(*this, [this] { ShowName(); });
    }
}

void DialoguePopupViewModel::Init(std::string dialogueId, Replicas dialogueData) {
    _dialogueId = std::move(dialogueId);
    _replicas = std::move(dialogueData);
    _replicaIndex = _textIndex = 0;
    // With no active side, the first replica that has one goes through ChangeSide, so its text
    // appears without waiting for a fade.
    _activeSide = nullptr;
    _speaker = nullptr;
    _isLineLeaving = false;
    IsLeftCharacterSpeaking = IsRightCharacterSpeaking = false;
    for (const Side& side : _sides) {
        side.Text.SetAndNotify({});
        side.Name.SetAndNotify({});
        Rewind(*side.Panel);
        Rewind(*side.TextLabel->Animator);
        Rewind(*side.NameLabel->Animator);
    }
    for (const Place& place : _places) {
        place.IsActive = false;
        Rewind(*place.Portrait->Animator);
    }
    ShowNextReplica();
}

void DialoguePopupViewModel::NextReplicaButtonClick() {
    // After the last replica the index equals the size, and a further tap must not reach
    // Replica().
    if (_replicaIndex >= _replicas.size()) return;
    // A quick second tap must not skip a line that the player hasn't seen yet.
    ShowText();
    AnimatedText* letters = ActiveAnimatedText();
    if (letters && !letters->IsFinished()) return letters->ForceFinish();
    // With two lines, the first step goes from 0 to 1 and stays in the replica; the next reaches
    // 2, so the index returns to 0 and the next replica begins. A replica without lines is left
    // after one step.
    if (++_textIndex >= Replica().Text.size()) {
        _textIndex = 0;
        ++_replicaIndex;
    }
    ShowNextReplica();
}

AnimatedText* DialoguePopupViewModel::ActiveAnimatedText() const {
    return _activeSide ? _activeSide->Letters.Get() : nullptr;
}

void DialoguePopupViewModel::ShowNextReplica() {
    if (_replicaIndex >= _replicas.size()) {
        _events->Trigger<DialogueFinishedEvent>(_dialogueId);
        return Close();
    }
    IsLeftCharacterSpeaking = Replica().SpeakerSide == SpeakerSide::Left;
    IsRightCharacterSpeaking = Replica().SpeakerSide == SpeakerSide::Right;
    // Compared before ChangeSide moves _activeSide, because ChangeSpeaker needs the answer too.
    const bool isSameSide = SideOf(Replica().SpeakerSide) == _activeSide;
    if (!isSameSide) {
        ChangeSide();
    } else if (_activeSide) {
        // The new text waits until the label has faded, or until the next tap, whichever comes
        // first.
        _isLineLeaving = true;
        _activeSide->TextLabel->Animator->SetBool(kShown, false);
    }
    ChangeSpeaker(isSameSide);
    ShowPortraits();
}

// For a replica without a side the panel stays where it is.
void DialoguePopupViewModel::ChangeSide() {
    if (_activeSide) _activeSide->Panel->SetTrigger(kPanelDisappear);
    if (const Side* side = SideOf(Replica().SpeakerSide)) _activeSide = side;
    // _activeSide can't be null from here on: this method runs only if the replica's side differs
    // from it, so at least one of the two exists.
    UpdateText();
    _activeSide->Panel->SetTrigger(kPanelAppear);
    ShowAtOnce(*_activeSide->TextLabel);
}

void DialoguePopupViewModel::ChangeSpeaker(bool isSameSide) {
    const Place* speaker = PlaceOf(Replica().ActiveCharacter);
    if (!speaker)
        LogError(Format("Missing ActiveCharacter position for dialogue: {0}; {1}", _dialogueId, Replica().Id));
    // If the position has no place, the previous speaker stays marked as speaking.
    const bool isAnother = speaker && speaker != _speaker;
    // The old name fades here and ShowName writes the new one later. In the other case nothing has
    // to fade, so the name is written at once.
    if (_activeSide && isAnother && isSameSide) {
        _activeSide->NameLabel->Animator->SetBool(kShown, false);
    } else if (_activeSide) {
        ShowAtOnce(*_activeSide->NameLabel);
        UpdateName();
    }
    if (!isAnother) return;
    if (_speaker) _speaker->Portrait->Animator->SetBool(kSpeaking, false);
    _speaker = speaker;
    _speaker->Portrait->Animator->SetBool(kSpeaking, true);
    _speaker->Portrait->Owner().MoveToLast();
}

void DialoguePopupViewModel::ShowPortraits() {
    for (const Place& place : _places) {
        const std::string& character = Replica().*place.Character;
        // An empty character just hides the portrait. Its icon and IsActive stay as they were.
        place.Portrait->Animator->SetBool(kShown, !character.empty());
        if (character.empty()) continue;
        place.IsActive = true;
        place.Icon = LookOf(character).Icon;
    }
}

// Called when the old line has faded.
void DialoguePopupViewModel::ShowText() {
    // The flag lets the text change once per fade, whether the tap or the event comes first, and
    // ignores the label's other events. It is set only with an active side and a valid replica, so
    // neither is checked again.
    if (!std::exchange(_isLineLeaving, false)) return;
    _activeSide->TextLabel->Animator->SetBool(kShown, true);
    UpdateText();
}

void DialoguePopupViewModel::ShowName() {
    // The event can arrive before any side has spoken or after the last replica, when Replica()
    // has nothing to return.
    if (!_activeSide || _replicaIndex >= _replicas.size()) return;
    _activeSide->NameLabel->Animator->SetBool(kShown, true);
    UpdateName();
}

void DialoguePopupViewModel::UpdateText() {
    const std::vector<std::string>& lines = Replica().Text;
    // A replica without a side leaves the old text in place, though its letters are animated again
    // below.
    if (const Side* side = SideOf(Replica().SpeakerSide))
        side->Text.SetAndNotify(lines.empty() ? "" : lines[_textIndex]);
    _activeSide->Letters->Animate();
}

void DialoguePopupViewModel::UpdateName() {
    const Side* side = SideOf(Replica().SpeakerSide);
    if (!side) return;
    const Place* place = PlaceOf(Replica().ActiveCharacter);
    // Without a place for the speaker, the colours come from the character in the first place,
    // while the name is still the replica's own.
    const DialogueSettings::SkinData& look = LookOf(Replica().*(place ? *place : _places.front()).Character);
    side->Name.SetAndNotify(Replica().SpeakerName);
    side->NameColor.SetAndNotify(look.NameColor);
    side->NameBackgroundColor.SetAndNotify(look.NameBackgroundColor);
    side->NameShadowColor.SetAndNotify(look.NameShadowColor);
    side->TextLineColor.SetAndNotify(look.TextLineColor);
}

const DialogueSettings::SkinData& DialoguePopupViewModel::LookOf(const std::string& characterId) const {
    return _settings->GetCharacterData(characterId, _skins->GetSkinIdForDialogue(characterId));
}

auto DialoguePopupViewModel::SideOf(SpeakerSide side) const -> const Side* {
    // Value 1 gives index 0, the left side. Value 0 wraps round to the largest size_t, fails the
    // range check and gives null.
    const size_t index = static_cast<size_t>(side) - 1;
    return index < _sides.size() ? &_sides[index] : nullptr;
}

auto DialoguePopupViewModel::PlaceOf(DialogueActiveCharacterPosition position) const -> const Place* {
    // The same scheme with four places: value 4 gives index 3, the last one.
    const size_t index = static_cast<size_t>(position) - 1;
    return index < _places.size() ? &_places[index] : nullptr;
}

}  // namespace game
