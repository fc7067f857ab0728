#pragma once

#include <string>

#include "features/progression/quests/quest.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IAppRouter;
class NewQuestSplineObject;
class QuestService;

// One story quest in the HUD. Its template is Hud/Quests/preview.
class QuestPreviewViewModel final : public ViewModelBehaviour {
public:
    engine::Property<int> Progress{this};
    engine::Property<int> Target{this};
    engine::Property<std::string> ProgressText{this};
    engine::Property<float> Ratio{this};
    engine::Property<std::string> Icon{this};
    engine::Property<bool> IsMajor{this};
    QuestPtr Quest;
    engine::Event<> Advanced;

    void Construct(IAppRouter& router, QuestService& quests);
    void Initialize(QuestPtr quest);
    void OnClick();
    // The part of the preview that flies in from the new-quest window.
    NewQuestSplineObject& SplineObject() const;

    BOUND(Progress, Target, ProgressText, Ratio, Icon, IsMajor, OnClick)
    RECORD_FROM(ViewModelBehaviour, QuestPreviewViewModel, _splineObject)

private:
    void OnProgressChanged(bool triggerMarker);

    engine::Ref<NewQuestSplineObject> _splineObject;
    IAppRouter* _router = nullptr;
    const QuestService* _quests = nullptr;
};

// Flashes up beside a preview whose quest has advanced, and stays with it while the panel sorts.
class QuestProgressMarker final : public engine::Component, public engine::ILateUpdated {
public:
    void Attach(engine::Object& target);
    void OnLateUpdate() override;

    RECORD_FROM(engine::Component, QuestProgressMarker)

private:
    engine::Ref<engine::Object> _target;
};

// False for a quest that isn't part of the story.
bool IsMajorQuest(const Quest& quest);

}  // namespace game
