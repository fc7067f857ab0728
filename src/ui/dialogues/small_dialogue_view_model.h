#pragma once

#include "engine/collections/ordered_map.h"
#include "engine/graphics/sprite_ref.h"
#include "ui/dialogues/dialogues_service.h"
#include "ui/windows/ui_window_base.h"

namespace game {

class IDecoratingSkinService;
class IEventProvider;
struct DialogueSettings;

enum class TutorialDialoguePosition { LeftBottom, Center, Top, RightBottom };
ENUM_NAMES(TutorialDialoguePosition, LeftBottom, Center, Top, RightBottom)

// One replica at a time, with the speaker's picture.
class SmallDialogueViewModel : public UiWindowBase {
public:
    std::string Text;
    engine::Property<engine::SpriteRef> CharacterIcon{this};

    void Construct(IEventProvider& events, IDecoratingSkinService& skins, const DialogueSettings& settings);
    void SetData(std::string dialogueId, Replicas replicas, TutorialDialoguePosition position, int replicaIndex);
    void ShowNextReplica();
    // Raises DialogueFinishedEvent, whichever replica is showing.
    void Close() override;

    BOUND(Text, CharacterIcon)
    RECORD_FROM(UiWindowBase, SmallDialogueViewModel, _positionDictionary)

private:
    void OnCreated() override;
    engine::Ref<engine::Object> ObjectAt(TutorialDialoguePosition position) const;
    void ShowReplica();

    engine::OrderedMap<TutorialDialoguePosition, engine::Ref<engine::Object>> _positionDictionary;
    IEventProvider* _events = nullptr;
    IDecoratingSkinService* _skins = nullptr;
    const DialogueSettings* _settings = nullptr;

    std::string _dialogueId;
    Replicas _replicas;
    int _replicaIndex = 0;
    engine::Ref<engine::Object> _activePosition;
};

}  // namespace game
