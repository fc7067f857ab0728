#pragma once

#include "tutorial/i_tutorial_controller.h"
#include "tutorial/i_tutorial_service.h"
#include "tutorial/running/tutorial_runner.h"

namespace game {

struct TutorialEntryData;
struct TutorialSettings;

// The tutorials of the loaded map: each runs once, and keeps its checkpoints in the save.
class TutorialService final : public TutorialRunner,
                              public ITutorialController,
                              public ITutorialProcessor,
                              public ITutorialService {
public:
    TutorialService(engine::Container& container, TutorialHelper& helper, TutorialDataProvider& save,
                    IEventProvider& events, GameState& state)
        : TutorialRunner(container, helper, save, state), _events(events) {}

    // Null before the first level.
    const TutorialSettings* CurrentTutorialSettings() const { return _settings; }
    void SetTutorialSettings(const TutorialSettings& settings) { _settings = &settings; }
    const TutorialLevelGroupSettings* GroupSettings() const override { return _groupSettings; }
    void SetGroupSettings(const TutorialLevelGroupSettings* settings) { _groupSettings = settings; }

    void StartTutorial(std::string_view id) override;
    void StartTutorial(const TutorialInfo* info);
    // Goes on from the checkpoints in the save.
    void RestoreTutorial(TutorialEntryData& entry);
    void ResetTutorial(std::string_view id) override;
    // Called when the player leaves the map. What was running stays in the save.
    void ClearTutorials();
    bool HasTutorialStarted(std::string_view id) const override;
    bool IsTutorialRunning(std::string_view id) const override { return FindActive(id); }
    bool IsFinished(std::string_view id) const;

    // The main tutorial lets the automatic windows that are queued play, and then holds back further ones.
    const TutorialInfo* MainTutorial() const { return _mainTutorial; }
    void SetMainTutorial(const TutorialInfo* mainTutorial);
    bool HasMainTutorial() const override { return _mainTutorial != nullptr; }
    bool IsAnswering() const override;

    void TryProcessTutorials() override;

private:
    bool IsHeld(const TutorialInfo& info) const override;
    void OnStepReached(const TutorialStep& step, const TutorialInfo& info) override;
    void FinishTutorial(const TutorialInfo& info) override;
    // False if no checkpoint is left.
    bool ForgetUnknownStages(TutorialEntryData& entry, const TutorialGraph& graph);

    IEventProvider& _events;
    const TutorialSettings* _settings = nullptr;
    const TutorialLevelGroupSettings* _groupSettings = nullptr;
    const TutorialInfo* _mainTutorial = nullptr;
};

}  // namespace game
