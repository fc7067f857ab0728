#pragma once

#include "tutorial/i_tutorial_controller.h"
#include "tutorial/running/tutorial_runner.h"

namespace game {

class TutorialCatalogue;
struct TutorialSettings;

// Runs the find tutorials, which go on when the player travels. Their entries in the save only hold their actions'
// data.
class TutorialFindService final : public TutorialRunner, public ITutorialFindService {
public:
    TutorialFindService(engine::Container& container, TutorialHelper& helper, TutorialDataProvider& save,
                        GameState& state, const TutorialCatalogue& catalogue);

    // Starts the tutorial even if it is already running.
    void StartTutorial(std::string_view id);
    void StartTutorial(const TutorialInfo* info);
    // The tutorial's actions clean up after themselves.
    void AbortTutorial(const TutorialInfo& info);
    void Restart(std::string_view id) override;

private:
    void FinishTutorial(const TutorialInfo& info) override;

    const TutorialSettings* _settings;  // may be null
};

}  // namespace game
