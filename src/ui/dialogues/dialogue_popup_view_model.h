/*
 * Declares the dialogue window: bound properties for the view, recorded references to its animated
 * parts, and the position within the dialogue. The tables _sides and _places group the properties
 * and parts by side and by place, so that the code can work through a pointer to an entry instead
 * of repeating itself for left and right. _activeSide and _speaker point into these tables, and
 * comparing such pointers tells whether side or speaker has changed.
 */
#pragma once

#include <array>
#include <optional>
#include <string>

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "save/config/world/dialogue_configs.h"
#include "ui/dialogues/dialogue_settings.h"
#include "ui/dialogues/dialogues_service.h"
#include "ui/windows/ui_window_base.h"

namespace engine {
class Animator;
}

namespace game {

class AnimatedText;
class AnimationFinishedHelper;
class IDecoratingSkinService;
class IEventProvider;

// Up to four characters in a row, and the line of the one who speaks in a panel on his side. Texts and names are keys.
class DialoguePopupViewModel : public UiWindowBase {
public:
    engine::Property<engine::SpriteRef> AdditionalLeftCharacterIcon{this}, LeftCharacterIcon{this};
    engine::Property<engine::SpriteRef> RightCharacterIcon{this}, AdditionalRightCharacterIcon{this};
    // Whether a character has been shown in this place during the dialogue.
    engine::Property<bool> IsAdditionalLeftCharacterActive{this}, IsLeftCharacterActive{this};
    engine::Property<bool> IsRightCharacterActive{this}, IsAdditionalRightCharacterActive{this};
    // Both are false during a replica without a side.
    engine::Property<bool> IsLeftCharacterSpeaking{this}, IsRightCharacterSpeaking{this};

    // Just the speaking side is written, so the other keeps its last line while its panel
    // disappears.
    engine::Property<std::string> LeftText{this}, RightText{this};
    engine::Property<std::string> LeftCharacterName{this}, RightCharacterName{this};
    // The colours change together with the name, so a name that is fading out keeps its own.
    engine::Property<engine::Color> LeftNameColor{this}, RightNameColor{this};
    engine::Property<engine::Color> LeftNameBackgroundColor{this}, RightNameBackgroundColor{this};
    engine::Property<engine::Color> LeftNameShadowColor{this}, RightNameShadowColor{this};
    engine::Property<engine::Color> LeftTextLineColor{this}, RightTextLineColor{this};

    // Keeps the addresses of all three, so they must outlive the window's use of them.
    void Construct(IEventProvider& events, const DialogueSettings& settings, IDecoratingSkinService& skins);

    // Call this when the window is shown. After the last line it raises DialogueFinishedEvent and closes.
    void Init(std::string dialogueId, Replicas dialogueData);
    // Completes the line if it is still appearing, else shows the next one.
    void NextReplicaButtonClick();
    // Null while no side speaks.
    AnimatedText* ActiveAnimatedText() const;

    BOUND(AdditionalLeftCharacterIcon, LeftCharacterIcon, RightCharacterIcon, AdditionalRightCharacterIcon,
          IsAdditionalLeftCharacterActive, IsLeftCharacterActive, IsRightCharacterActive,
          IsAdditionalRightCharacterActive, IsLeftCharacterSpeaking, IsRightCharacterSpeaking, LeftText, RightText,
          LeftCharacterName, RightCharacterName, LeftNameColor, RightNameColor, LeftNameBackgroundColor,
          RightNameBackgroundColor, LeftNameShadowColor, RightNameShadowColor, LeftTextLineColor, RightTextLineColor,
          NextReplicaButtonClick)
    RECORD_FROM(UiWindowBase, DialoguePopupViewModel, _leftSpeakerPanel, _rightSpeakerPanel, _leftSpeakerText,
                _rightSpeakerText, _leftSpeakerName, _rightSpeakerName, _additionalLeftCharacter, _leftCharacter,
                _rightCharacter, _additionalRightCharacter, _leftAnimatedText, _rightAnimatedText)

private:
    using Part = engine::Ref<AnimationFinishedHelper>;

    // The properties that belong to one side, and to one place in the row.
    struct Side {
        // These are references to the window's own members. A const Side can therefore still
        // change the properties behind them.
        engine::Ref<engine::Animator>& Panel;
        Part &TextLabel, &NameLabel;
        engine::Ref<AnimatedText>& Letters;
        engine::Property<std::string>&Text, &Name;
        engine::Property<engine::Color>&NameColor, &NameBackgroundColor, &NameShadowColor, &TextLineColor;
    };
    struct Place {
        // The portrait's helper is used for its animator; its AnimationFinished event isn't
        // listened to.
        Part& Portrait;
        engine::Property<engine::SpriteRef>& Icon;
        engine::Property<bool>& IsActive;
        // Names the field of a replica that holds the character for this place, so one table
        // serves every replica.
        std::string DialogueReplicaConfig::* Character;
    };

    void OnCreated() override;
    // Needs _replicaIndex below _replicas.size(); callers must check this first, as nothing is
    // checked here.
    const DialogueReplicaConfig& Replica() const { return *_replicas[_replicaIndex]; }
    // The look depends on the character and on the skin that the skin service gives for him in
    // dialogues.
    const DialogueSettings::SkinData& LookOf(const std::string& characterId) const;
    // Null for None.
    const Side* SideOf(SpeakerSide side) const;
    // Null for a position outside the row. Otherwise it points into _places and can be compared
    // with _speaker.
    const Place* PlaceOf(DialogueActiveCharacterPosition position) const;

    void ShowNextReplica();
    // Must run before ChangeSpeaker, which writes the name on the side that is active by then.
    void ChangeSide();
    void ChangeSpeaker(bool isSameSide);
    void ShowPortraits();
    // ShowText and ShowName finish a change that waited for a fade, while UpdateText and
    // UpdateName write the values at once.
    void ShowText();
    void ShowName();
    void UpdateText();
    void UpdateName();

    engine::Ref<engine::Animator> _leftSpeakerPanel, _rightSpeakerPanel;
    Part _leftSpeakerText, _rightSpeakerText;
    Part _leftSpeakerName, _rightSpeakerName;
    Part _additionalLeftCharacter, _leftCharacter, _rightCharacter, _additionalRightCharacter;
    engine::Ref<AnimatedText> _leftAnimatedText, _rightAnimatedText;

    // In the order of their enumerations.
    const std::array<Side, 2> _sides{{
        {_leftSpeakerPanel, _leftSpeakerText, _leftSpeakerName, _leftAnimatedText, LeftText, LeftCharacterName,
         LeftNameColor, LeftNameBackgroundColor, LeftNameShadowColor, LeftTextLineColor},
        {_rightSpeakerPanel, _rightSpeakerText, _rightSpeakerName, _rightAnimatedText, RightText, RightCharacterName,
         RightNameColor, RightNameBackgroundColor, RightNameShadowColor, RightTextLineColor},
    }};
    // PlaceOf finds an entry by its index, so position value 3 means _places[2], the right
    // character. Another order would mark the wrong portrait as speaking. The first entry also
    // supplies the colours when a speaker has no place.
    const std::array<Place, 4> _places{{
        {_additionalLeftCharacter, AdditionalLeftCharacterIcon, IsAdditionalLeftCharacterActive,
         &DialogueReplicaConfig::AdditionalLeftCharacter},
        {_leftCharacter, LeftCharacterIcon, IsLeftCharacterActive, &DialogueReplicaConfig::LeftCharacter},
        {_rightCharacter, RightCharacterIcon, IsRightCharacterActive, &DialogueReplicaConfig::RightCharacter},
        {_additionalRightCharacter, AdditionalRightCharacterIcon, IsAdditionalRightCharacterActive,
         &DialogueReplicaConfig::AdditionalRightCharacter},
    }};

    // Not owned, and null until Construct has run.
    IEventProvider* _events = nullptr;
    const DialogueSettings* _settings = nullptr;
    IDecoratingSkinService* _skins = nullptr;

    std::string _dialogueId;
    Replicas _replicas;
    // Runs from 0 to _replicas.size(); reaching the size means that the dialogue is over.
    size_t _replicaIndex = 0;
    // Counts the lines within the current replica and returns to 0 when the next one begins.
    size_t _textIndex = 0;
    // Null until a replica with a side comes. Later replicas without one leave it unchanged.
    const Side* _activeSide = nullptr;
    // The place whose portrait is marked as speaking, kept while the following replicas name the
    // same place or none.
    const Place* _speaker = nullptr;
    bool _isLineLeaving = false;  // the old line fades, and the new one isn't shown yet
};

}  // namespace game
