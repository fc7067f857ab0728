#pragma once

#include "services/audio/components/audio_component.h"

// Those whose sound ends by itself.
namespace game {

class OneShotAudioComponent : public AudioComponent {
    AudioHandlerPtr Play(SoundService& service) override;
    RECORD_FROM(AudioComponent, OneShotAudioComponent)
};

// For a click of the button on the same object.
class ButtonAudioComponent : public OneShotAudioComponent {
    void OnCreated() override;
    RECORD_FROM(OneShotAudioComponent, ButtonAudioComponent)
};

// For a change of the dropdown on the same object.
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
