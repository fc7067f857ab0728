/*
 * Puts the shared cheats on their page and carries out those for windows, the game and the engine.
 * Describe ties each label to a member function, which looks up the services it needs when it is
 * called. Ship cargo is first parsed into one entry for each slot and then written into the save
 * data, after which the harbor is redrawn. The window switch keeps state between calls: it
 * remembers which close buttons it unlocked, so that switching it off locks just those again.
 */
#include "debug/cheats/common_cheats.h"

#include <climits>

#include "controllers/ui/ui_controller.h"
#include "debug/cheats/cheat_content_settings.h"
#include "debug/cheats/cheat_conventions.h"
#include "debug/menu/cheat_panel.h"
#include "debug/tools/crash_report_tester.h"
#include "engine/device/ads.h"
#include "engine/graphics/graphics.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/scenes.h"
#include "engine/strings/strings.h"
#include "features/animals/i_animal_shortcuts.h"
#include "features/progression/quests/i_quest_shortcuts.h"
#include "framework/utils/reflection.h"
#include "liveops/framework/triggers/activateable_type_tag.h"
#include "liveops/framework/triggers/triggers_processor.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "save/sections/harbor_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/time/local_time_service.h"
#include "ui/dialogues/dialogues_service.h"
#include "ui/widgets/window_close_button_disabler.h"

namespace game {

using namespace engine;

namespace {

// Each entry is for the slot at its position. For unknown goods, the slot keeps its content.
RewardEntries ParseCargo(std::string_view cargoData, const HarborShipData& ship, const IConfigManager& configs) {
    // The position in this list is the slot number. Take "plank:3;nope;rope" for a ship whose
    // second slot holds berry with capacity 5: the result is plank 3, berry 5, rope 1.
    RewardEntries cargo;
    for (size_t slot = 0; const std::string& text : Split(cargoData, ';')) {
        RewardEntry entry = ParseCheatEntry(text);
        if (configs.Get<GoodsConfig>(entry.ResourceID)) {
            cargo.push_back(entry);
        } else {
            LogError("Goods with id " + entry.ResourceID + " not found");
            // Putting the slot's own content back keeps the later entries at their positions. Past
            // the last slot there is nothing to keep, so the entry is dropped.
            if (slot < ship.Cargo.size()) cargo.emplace_back(ship.Cargo[slot].ProductID, ship.Cargo[slot].Capacity);
        }
        ++slot;
    }
    return cargo;
}

// Writes the amounts as the slots' capacities. A missing or unopened slot is logged and skipped
// while the others are still loaded, and slots beyond the end of the list stay as they are.
void LoadCargo(HarborShipData& ship, const RewardEntries& cargo) {
    for (size_t slot = 0; slot < cargo.size(); ++slot) {
        if (slot >= ship.Cargo.size()) {
            LogError(Format("Can't add cargo at index {0} - slot not found", slot));
        } else if (!ship.Cargo[slot].IsOpened) {
            LogError(Format("Can't add cargo at index {0} - slot not opened", slot));
        } else {
            ship.Cargo[slot].ProductID = cargo[slot].ResourceID;
            ship.Cargo[slot].Capacity = cargo[slot].Amount;
        }
    }
}

}  // namespace

// The braces after a method name its parameters in order, some with a default value. They must
// match the method's signature, so a change to one needs a change to the other.
void CommonCheats::Describe(CheatPage<CommonCheats>& page) {
    page.Operation("Open animal popup", &CommonCheats::OpenAnimalPopup);
    page.Operation("Unlock tutorial stuff", &CommonCheats::UnlockTutorialStuff);
    page.Operation("Get to level", &CommonCheats::GetToLevel, {{"level"}});
    page.Operation("Skip auto queue", &CommonCheats::SkipAutoQueue);
    page.Operation("Abort main tutorial", &CommonCheats::AbortMainTutorial);
    page.Operation("Show dialogue", &CommonCheats::ShowDialogue, {{"dialogueId"}});
    page.Operation("Show ad mediation debugger", &CommonCheats::ShowMediationDebugger);
    // The page binds the switch to the field, and the callback reads the state from there instead
    // of getting it as an argument.
    page.Switch("Skip all windows", &CommonCheats::_windowSkipOn, &CommonCheats::OnWindowSkipToggleChange);
    page.Operation("Unlock zoo map", &CommonCheats::UnlockZooMap);
    page.Operation("Add time (seconds)", &CommonCheats::AddTimeSeconds, {{"seconds", 60}});
    page.Operation("Open BB popup", &CommonCheats::OpenBBPopup);
    page.Operation("Add time (minutes)", &CommonCheats::AddTimeMinutes, {{"minutes", 1}});
    page.Operation("Add time (hours)", &CommonCheats::AddTimeHours, {{"hours", 1}});
    page.Operation("Add time (days)", &CommonCheats::AddTimeDays, {{"days", 1}});
    page.Operation("Set ship cargo", &CommonCheats::SetShipCargo, {{"cargoData"}, {"shipIndex", 0}});
    page.Operation("Set frame rate", &CommonCheats::SetFrameRate, {{"fps", 60}});
    page.Operation("Set min zoom", &CommonCheats::SetMinZoom, {{"zoom", 3.0f}});
    page.Operation("Set max zoom", &CommonCheats::SetMaxZoom, {{"zoom", 10.0f}});
    page.Operation("Enable/disable test crashes", &CommonCheats::StartTestCrashes);
    page.Operation("Set time scale", &CommonCheats::SetTimeScale, {{"timeScale", 1.0f}});
}

// ---- windows

void CommonCheats::OpenAnimalPopup() {
    Start(Service<IAnimalShortcuts>().ShowChainUnlocked(Service<CheatContentSettings>().AnimalId));
}

void CommonCheats::OpenBBPopup() { Start(Service<IQuestShortcuts>().ShowBootcampRewards()); }

void CommonCheats::ShowDialogue(const std::string& dialogueId) {
    DialoguesService& dialogues = Service<DialoguesService>();
    try {
        // Called just to find out whether the dialogue exists; the result is dropped. An unknown
        // id throws here and is logged, and the cheat panel stays open for another try.
        dialogues.GetDialogueData(dialogueId);
    } catch (const std::exception&) {
        return LogError("Dialogue not found: '" + dialogueId + "'");
    }
    Service<UIController>().ShowDialogue(dialogueId);
    Service<Cheats>().ClosePanel();
}

void CommonCheats::OnWindowSkipToggleChange() {
    // Changes the button's present state and the component's flag together. The field is reached
    // by its name as text, so renaming it in the component wouldn't cause a compile error here.
    auto setLocked = [](WindowCloseButtonDisabler& disabler, bool isLocked) {
        disabler.SetInteractable(!isLocked);
        ReflectionUtils::SetField(disabler, "_disableOnEnable", isLocked);
    };
    if (_windowSkipOn.IsOn) {
        for (auto* disabler : Scenes::Current().AllComponents<WindowCloseButtonDisabler>(true)) {
            // Buttons whose flag is already off are not recorded. Otherwise switching the cheat
            // off would lock buttons that were open before it.
            if (!ReflectionUtils::GetField<bool>(*disabler, "_disableOnEnable")) continue;
            setLocked(*disabler, false);
            _activeDisablers.emplace_back(disabler);
        }
    } else {
        // The exchange empties the member while the old list is walked, so the next switch-on
        // starts with a fresh list.
        for (const auto& disabler : std::exchange(_activeDisablers, {})) {
            // A component may have been destroyed since it was unlocked, hence the test before
            // each use.
            if (disabler) setLocked(*disabler, true);
        }
    }
    // The new-quest window is told separately, in both directions, as it isn't covered by the list
    // above.
    Service<IQuestShortcuts>().SetNewQuestWindowClosable(_windowSkipOn.IsOn);
}

// ---- the game

void CommonCheats::AddTime(int64_t seconds) {
    // If the clock refuses the shift, no triggers run. After a successful one they are processed
    // at once, because the jump may have passed some start times.
    if (!Service<LocalTimeService>().AddTime(seconds))
        return LogError(Format("Can't add {0} seconds: the clock can't be shifted that far", seconds));
    Service<TriggersProcessor>().ProcessTriggers(ActivateableTypeTag::kStartTime);
}

void CommonCheats::UnlockZooMap() {
    // For an id without a config the result is null, and the cheat does nothing.
    const auto* zoo = Service<IConfigManager>().Get<MapLevelConfig>(Service<CheatContentSettings>().ZooMapConfigId);
    // Only this cheat changes a config. Configs aren't saved, so the change lasts until the game is closed.
    if (zoo) const_cast<MapLevelConfig*>(zoo)->RequiredPlayerLevel = 1;
}

void CommonCheats::SetShipCargo(const std::string& cargoData, int shipIndex) {
    const auto& harbor = Service<HarborDataProvider>().Data;
    // The index counts from zero: with three ships, 0 to 2 are accepted. std::ssize is signed, so
    // the comparison with an int has no surprises for negative values.
    if (!harbor || shipIndex < 0 || shipIndex >= std::ssize(harbor->HarborShips))
        return LogError(Format("Can't find ship with index {0}", shipIndex));
    HarborShipData& ship = *harbor->HarborShips[shipIndex];
    // Checked before anything is parsed, so a closed ship keeps its cargo untouched.
    if (ship.State == ShipState::Closed) return LogError(Format("Ship with index {0} is closed", shipIndex));

    LoadCargo(ship, ParseCargo(cargoData, ship, Service<IConfigManager>()));
    const Entities& entities = Service<GameState>().Entities;
    // The save data was changed directly, so the harbor's visual has to be refreshed by hand. The
    // first harbor found is enough, and without one there is nothing to redraw.
    if (auto found = std::ranges::find(entities, EntityType::Harbor, &GameEntity::Type); found != entities.end())
        RefreshVisual(**found);
}

// ---- the engine and the platform

void CommonCheats::SetFrameRate(int fps) {
    Graphics::Current().StopFollowingDisplay();
    FrameLoop::Current().TargetFrameRate = fps;
}

void CommonCheats::SetMinZoom(float zoom) { Service<CameraRoot>().MovementProcessor->MinZoom = zoom; }

void CommonCheats::SetMaxZoom(float zoom) { Service<CameraRoot>().MovementProcessor->MaxZoom = zoom; }

void CommonCheats::SetTimeScale(float timeScale) {
    if (timeScale < 0.1f || timeScale > 10) LogError("Time scale should be between 0.1 and 10");
    FrameLoop::Current().SetTimeScale(timeScale);
}

void CommonCheats::ShowMediationDebugger() { Service<IAdNetwork>().ShowDebugger(); }

void CommonCheats::StartTestCrashes() {
    // The tester is looked up in the current scene on each use, so nothing has to be remembered
    // here.
    auto* tester = Scenes::Current().FindComponent<CrashReportTester>();
    if (!tester) return LogError("CrashReportTester component not found");
    // Each use flips the state, so the same button starts and stops the test.
    tester->IsActive = !tester->IsActive;
}

}  // namespace game
