#pragma once

#include "engine/collections/ordered_map.h"
#include "engine/graphics/sprite_ref.h"
#include "ui/dialogues/dialogues_service.h"
#include "ui/windows/ui_window_base.h"

namespace game {

class IDecoratingSkinService;
class IEventProvider;
class ITutorialService;
class OpenedPanels;
class UILayerService;
struct DialogueSettings;

enum class TutorialDialoguePosition { LeftBottom, Center, Top, RightBottom };
ENUM_NAMES(TutorialDialoguePosition, LeftBottom, Center, Top, RightBottom)

// Shows one replica at a time, with the speaker's picture. It hides while a window covers what it talks about, or while
// a hand shows what the player has asked for.
class SmallDialogueViewModel : public UiWindowBase, public engine::IUpdated {
public:
    std::string Text;
    engine::Property<engine::SpriteRef> CharacterIcon{this};
    std::string Source;  // the tutorial that speaks here

    void Construct(IEventProvider& events, IDecoratingSkinService& skins, const DialogueSettings& settings,
                   UILayerService& layers, const ITutorialService& lessons, const OpenedPanels& panels);
    void SetData(std::string dialogueId, Replicas replicas, TutorialDialoguePosition position, int replicaIndex);
    void ShowNextReplica();
    // How many seconds a slow reader needs for the present text.
    float ReadingTime() const;
    // Raises DialogueFinishedEvent, even if there are more replicas.
    void Close() override;

    BOUND(Text, CharacterIcon)
    RECORD_FROM(UiWindowBase, SmallDialogueViewModel, _positionDictionary, _bottom, _bottomOverWindows)

private:
    void OnCreated() override;
    void OnUpdate() override;
    engine::Ref<engine::Object> ObjectAt(TutorialDialoguePosition position) const;
    void Place();
    void ShowReplica();

    engine::OrderedMap<TutorialDialoguePosition, engine::Ref<engine::Object>> _positionDictionary;
    // The distance from the screen's lower edge, for the positions there.
    float _bottom = 190;
    float _bottomOverWindows = 24;
    IEventProvider* _events = nullptr;
    IDecoratingSkinService* _skins = nullptr;
    const DialogueSettings* _settings = nullptr;

    std::string _dialogueId;
    Replicas _replicas;
    int _replicaIndex = 0;
    engine::Ref<engine::Object> _activePosition;
    UILayerService* _layers = nullptr;
    const ITutorialService* _lessons = nullptr;
    const OpenedPanels* _panels = nullptr;
    int _windowsBelow = 0;
};

}  // namespace game
