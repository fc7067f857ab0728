#include "tutorial/running/tutorial_find_service.h"

#include "engine/log/log.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/running/tutorial_catalogue.h"

namespace game {

using namespace engine;

TutorialFindService::TutorialFindService(Container& container, TutorialHelper& helper, TutorialDataProvider& save,
                                         GameState& state, const TutorialCatalogue& catalogue)
    : TutorialRunner(container, helper, save, state), _settings(catalogue.FindMap(TutorialSettings::kFindTutorials)) {}

void TutorialFindService::StartTutorial(std::string_view id) {
    StartTutorial(_settings ? _settings->Find(id) : nullptr);
}

void TutorialFindService::StartTutorial(const TutorialInfo* info) {
    if (!info) return LogError("Can't start tutorial: info is null");
    const TutorialGraph& graph = GraphOf(*info);
    _activeTutorials.push_back(info);
    ActivatePreconditions(graph);
    RemoveEntries(info->ID);
    AddEntry(*info);
    ActivateRoot(graph);
}

void TutorialFindService::AbortTutorial(const TutorialInfo& info) {
    auto belongs = [&info](const TutorialAction& action) { return action.ParentInfo == &info; };
    for (const auto& action : DropActions(belongs)) action->Release();
    FinishTutorial(info);
}

void TutorialFindService::Restart(std::string_view id) {
    if (const TutorialInfo* running = FindActive(id)) AbortTutorial(*running);
    StartTutorial(id);
}

void TutorialFindService::FinishTutorial(const TutorialInfo& info) {
    RemoveEntries(info.ID);
    RemoveActive(info);
    LogFinished(info);
}

}  // namespace game
