#pragma once

#include <string>
#include <vector>

#include "engine/motion/tween.h"
#include "engine/scene/template.h"
#include "features/progression/quests/quest.h"
#include "ui/windows/ui_window_base.h"

namespace engine {
class Container;
}

namespace game {

class QuestPanelViewModel;
class QuestService;
class UIAnimationsManager;

class NewQuestItemViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Name{this};
    QuestPtr Quest;
    engine::Ref<engine::Object> IconFlyTransform;

    BOUND(Icon, Name)
    RECORD_FROM(ViewModelBehaviour, NewQuestItemViewModel, IconFlyTransform)
};

// Shows the story's new quests over the board, lets them fly to the HUD's panel, and closes by itself.
class NewQuestViewModel final : public UiWindowBase {
public:
    void Construct(engine::Container& container, QuestService& quests, QuestPanelViewModel& panel,
                   UIAnimationsManager& flights);
    void Init(const QuestList& quests);
    void FlyQuestToUI();
    void Close() override;

    RECORD_FROM(UiWindowBase, NewQuestViewModel, _flightTime, _selfCloseTime, _itemsRoot, _itemTemplate)

private:
    // While the window waited in the queue, the quest may have been finished, or its map left.
    bool IsOpen(const QuestPtr& quest) const;

    float _flightTime = 0;
    float _selfCloseTime = 0;
    engine::Ref<engine::Object> _itemsRoot;
    engine::TemplateRef _itemTemplate;

    engine::Container* _container = nullptr;
    const QuestService* _quests = nullptr;
    engine::Ref<QuestPanelViewModel> _panel;
    UIAnimationsManager* _flights = nullptr;
    std::vector<engine::Ref<NewQuestItemViewModel>> _items;  // the items that haven't flown yet
    engine::Tween _timeline;
};

}  // namespace game
