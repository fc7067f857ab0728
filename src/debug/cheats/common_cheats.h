#pragma once

#include "debug/menu/cheat_page.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class WindowCloseButtonDisabler;

// Cheats that concern several features.
class CommonCheats final : public CheatSet {
public:
    static void Describe(CheatPage<CommonCheats>& page);

    // ---- skipping the beginning (common_cheats_shortcuts.cpp)
    void UnlockTutorialStuff();
    engine::Task<> GetToLevel(int level);
    // Closes the queued windows one after another, until both automatic queues are empty.
    engine::Task<> SkipAutoQueue();
    void AbortMainTutorial();

    // ---- windows
    void OpenAnimalPopup();
    void OpenBBPopup();
    void ShowDialogue(const std::string& dialogueId);
    void OnWindowSkipToggleChange();

    // ---- the game
    void AddTimeSeconds(int seconds) { AddTime(seconds); }
    void AddTimeMinutes(int minutes) { AddTime(minutes * int64_t{60}); }
    void AddTimeHours(int hours) { AddTime(hours * int64_t{3600}); }
    void AddTimeDays(int days) { AddTime(days * int64_t{86400}); }
    void UnlockZooMap();
    // Reads "plank:3;rope", with an entry for each slot.
    void SetShipCargo(const std::string& cargoData, int shipIndex);

    // ---- the engine and the platform
    void SetFrameRate(int fps);
    void SetMinZoom(float zoom);
    void SetMaxZoom(float zoom);
    void SetTimeScale(float timeScale);
    void ShowMediationDebugger();
    void StartTestCrashes();

private:
    void AddTime(int64_t seconds);
    // Empty unless all of them are in their places.
    Entities FindOpeningPieces();
    engine::Task<> MergeOpeningPieces(Entities pieces);
    void UnlockCooking(const EntityPtr& character);

    CheatSwitch _windowSkipOn;
    std::vector<engine::Ref<WindowCloseButtonDisabler>> _activeDisablers;  // those that the cheat has unlocked
};

}  // namespace game
