/*
 * Mirrors one story quest into bound properties and opens its window on a click. Initialize
 * subscribes to the quest's progress, and each change runs through OnProgressChanged, which raises
 * Advanced when the progress has grown. The marker here follows a preview's position in every late
 * update.
 */
#include "features/progression/quests/ui/story/quest_preview_view_model.h"

#include <algorithm>

#include "controllers/ui_routes.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "features/progression/quests/quest_service.h"
#include "framework/routes/i_app_router.h"
#include "save/config/world/quest_configs.h"
#include "ui/flights/objects/new_quest_spline_object.h"

DEFINE_COMPONENT(game::QuestPreviewViewModel)
DEFINE_COMPONENT(game::QuestProgressMarker)

namespace game {

using namespace engine;

bool IsMajorQuest(const Quest& quest) {
    auto* config = dynamic_cast<const ProgressQuestConfig*>(quest.Config);
    return config && config->IsMajor;
}

void QuestPreviewViewModel::Construct(IAppRouter& router, QuestService& quests) {
    _router = &router;
    _quests = &quests;
}

void QuestPreviewViewModel::Initialize(QuestPtr quest) {
    Quest = std::move(quest);
    Quest->ProgressChanged.Add(*this, [this] { OnProgressChanged(true); });
    Owner().Name = Quest->Config->Id;  // for tutorials to point at
    // Must be set before OnProgressChanged, which uses it for the text and the ratio.
    Target = Quest->Target;
    Icon = Quest->Config->IconPath;
    IsMajor = IsMajorQuest(*Quest);
    // Progress starts at 0, so a quest loaded at 3 of 5 would count as advanced. False keeps it
    // from raising the event.
    OnProgressChanged(false);
}

void QuestPreviewViewModel::OnProgressChanged(bool triggerMarker) {
    // Compared before the next line overwrites the old value.
    bool hasAdvanced = Quest->Progress() > Progress;
    Progress = Quest->Progress();
    ProgressText = Format("{0}/{1}", *Progress, *Target);
    Ratio = ProgressRatio(Progress, Target);
    if (triggerMarker && hasAdvanced) Advanced();
}

NewQuestSplineObject& QuestPreviewViewModel::SplineObject() const { return *_splineObject; }

void QuestPreviewViewModel::OnClick() {
    const QuestList& story = _quests->ProgressQuests();
    // The index is looked up on each click, because the list changes as quests come and go. A
    // quest that has left it opens nothing.
    auto found = std::ranges::find(story, Quest);
    if (found != story.end())
        _router->Run(ui_routes::kOpenQuestWindow(static_cast<int>(found - story.begin()))).Forget();
}

void QuestProgressMarker::Attach(Object& target) {
    _target = target;
    // Places the marker at once, without waiting for the next late update.
    OnLateUpdate();
}

void QuestProgressMarker::OnLateUpdate() {
    if (_target) Owner().SetPosition(_target->Position());
}

}  // namespace game
