#include "tutorial/running/tutorial_initializer.h"

#include <ranges>

#include "save/sections/tutorial_data.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/running/lift_holds.h"
#include "tutorial/running/tutorial_provider_service.h"
#include "tutorial/running/tutorial_service.h"
#include "tutorial/running/tutorial_trigger_listener.h"

namespace game {

using namespace engine;

Task<> TutorialInitializer::Init() {
    _tutorials.IsTutorialProcessed = _tutorials.IsAutoQueuePlayed = false;
    if (!IsInitialized()) _triggers.Initialize();
    MarkInitialized();
    _provider.Initialize();

    const TutorialSettings& settings = *_tutorials.CurrentTutorialSettings();
    const auto entries = _save.Data.GetOrCreate().TutorialEntries;  // a copy: resuming may finish and start tutorials
    for (const auto& entry : entries | std::views::reverse) {
        if (entry && settings.Find(entry->TutorialID)) _tutorials.RestoreTutorial(*entry);
    }
    const std::string& initial = settings.InitTutorialID;
    if (!initial.empty() && !_tutorials.HasTutorialStarted(initial)) _tutorials.StartTutorial(initial);
    co_return;
}

// Otherwise the locks and masks of the old map's tutorials would stay on the next one.
Task<> TutorialInitializer::Release() {
    const auto left = _tutorials.ActiveTutorials();
    _tutorials.ClearTutorials();
    for (const TutorialInfo* tutorial : left) LiftHolds(_services, *tutorial);
    co_return;
}

}  // namespace game
