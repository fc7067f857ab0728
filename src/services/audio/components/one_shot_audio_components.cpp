/*
 * Plays a sound once per trigger: a button's click, a changed dropdown or the enabling of the
 * object. The triggers call TryPlay of the base class, which comes back to the Play here for the
 * sound itself.
 */
#include "services/audio/components/one_shot_audio_components.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/dropdown.h"
#include "services/audio/player/sound_service.h"

DEFINE_COMPONENT(game::OneShotAudioComponent)
DEFINE_COMPONENT(game::ButtonAudioComponent)
DEFINE_COMPONENT(game::DropDownAudioComponent)
DEFINE_COMPONENT(game::OnEnableAudioComponent)

using namespace engine;

namespace game {

AudioHandlerPtr OneShotAudioComponent::Play(SoundService& service) { return service.PlayEvent(EventName()); }

void ButtonAudioComponent::OnCreated() {
    auto* button = Owner().Get<Button>();
    if (!button) return LogError(Format("Object [{0}] has no button component.", Owner().Name));
    button->Clicked.Add(*this, [this] { TryPlay(); });
}

void DropDownAudioComponent::OnCreated() {
    auto* dropdown = Owner().Get<Dropdown>();
    if (!dropdown) return LogError(Format("Object [{0}] has no dropdown component.", Owner().Name));
    dropdown->IndexChanged.Add(*this, [this](int) { TryPlay(); });
}

void OnEnableAudioComponent::OnEnabled() {
    // _done is set on every enable. With _onlyFirstEnable the first one plays, and the second
    // finds _done true and doesn't. Without it each one calls TryPlay.
    if (!std::exchange(_done, true) || !_onlyFirstEnable) TryPlay();
}

}  // namespace game
