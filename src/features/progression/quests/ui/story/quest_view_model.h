#pragma once

#include <string>

#include "engine/scene/template.h"
#include "features/progression/quests/quest.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Container;
}

namespace game {

class CameraRoot;
class EntityChainService;
class RewardList;

// The window of one story quest, with a button that leads the player to its next step.
class QuestViewModel final : public AnimatedWindowBase {
public:
    engine::Property<int> Progress{this};
    engine::Property<int> Target{this};
    engine::Property<std::string> TotalProgress{this};
    engine::Property<float> Ratio{this};
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Name{this};
    engine::Property<std::string> Description{this};
    engine::Property<bool> HasDescription{this};  // otherwise the item's chain is shown
    engine::Property<bool> IsMajor{this};
    engine::Property<bool> IsUnderFog{this};
    engine::Property<int> FromLevel{this};  // the level that lifts the fog
    engine::Property<int> Wands{this};      // how many the land costs

    void Construct(engine::Container& container, EntityChainService& chains, CameraRoot& camera);
    void SetQuest(QuestPtr quest);
    void Find();

    BOUND(Progress, Target, TotalProgress, Ratio, Icon, Name, Description, HasDescription, IsMajor, IsUnderFog,
          FromLevel, Wands, Find)
    RECORD_FROM(AnimatedWindowBase, QuestViewModel, _chainParent, _chainItemTemplate, _separatorTemplate, _rewards)

private:
    void SetLand(const QuestLead& lead);
    void SetChainType();

    engine::Ref<engine::Object> _chainParent;
    engine::TemplateRef _chainItemTemplate;
    engine::TemplateRef _separatorTemplate;
    engine::Ref<RewardList> _rewards;

    engine::Container* _container = nullptr;
    const EntityChainService* _chains = nullptr;
    engine::Ref<CameraRoot> _camera;
    QuestPtr _quest;
};

}  // namespace game
