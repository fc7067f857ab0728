#pragma once

#include "services/audio/components/audio_component.h"

// Components whose sound ends by itself.
namespace game {

class OneShotAudioComponent : public AudioComponent {
    AudioHandlerPtr Play(SoundService& service) override;
    RECORD_FROM(AudioComponent, OneShotAudioComponent)
};

// Plays when the button on the same object is clicked.
class ButtonAudioComponent : public OneShotAudioComponent {
    void OnCreated() override;
    RECORD_FROM(OneShotAudioComponent, ButtonAudioComponent)
};

// Plays when the dropdown on the same object is changed.
class DropDownAudioComponent : public OneShotAudioComponent {
    void OnCreated() override;
    RECORD_FROM(OneShotAudioComponent, DropDownAudioComponent)
};

class OnEnableAudioComponent : public OneShotAudioComponent {
    void OnEnabled() override;

    bool _onlyFirstEnable = false;
    bool _done = false;
    RECORD_FROM(OneShotAudioComponent, OnEnableAudioComponent, _onlyFirstEnable)
};

}  // namespace game
