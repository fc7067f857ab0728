/*
 * Declares the state and actions of the aviary window. Properties carry what is displayed, and the
 * tasks and methods below them carry out the player's choices. The order of use is Construct,
 * SetEntity, UpdateData; after that OnUpdate refreshes the timer by itself. Panels share one rule,
 * that opening one first closes the others, and _isUpgradePanelOpen remembers whether the upgrade
 * panel is the open one.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "features/animals/ui/zoo_window_base.h"
#include "framework/utils/time_info.h"
#include "simulation/entities/entity_ptr.h"

namespace engine {
class Object;
}

namespace game {

class AviaryActions;
class AviaryAnimalViewModel;
class AviaryRepairViewModel;
class AviaryRewardViewModel;
class AviaryService;
class DescriptionPanelViewModel;
class IEntitySearchService;
class ITutorialFindService;
class IUiManager;
class PriceList;
class ShopHelperViewModel;
struct AviaryComponent;
struct EntityUIServices;

// The window of a working aviary: its animals, its round, and its next level.
class AviaryViewModel final : public ZooWindowBase, public engine::IUpdated {
public:
    engine::Property<int> Level{this};  // from 1
    engine::Property<bool> IsMaxLevel{this};
    engine::Property<std::string> AviaryIcon{this};
    engine::Property<std::string> AnimalName{this};
    engine::Property<std::string> AnimalIcon{this};

    engine::Property<int> AnimalCount{this};
    // What the current level holds, which limits the count until the next upgrade.
    engine::Property<int> AnimalCapacity{this};
    engine::Property<int> TotalCapacity{this};  // of the last level
    // Measured against TotalCapacity, not AnimalCapacity: with 5 of 5 animals and room for 20 on
    // the last level, the bar is still far from full.
    engine::Property<float> AnimalProgress{this};
    engine::Property<std::string> CapacityText{this};
    engine::Property<int> ExtraAnimalCount{this};  // of its kind, on the board

    engine::Property<TimeInfo> TimeLeft{this};
    engine::Property<bool> RewardReady{this};
    // Follows the time left and is recomputed on each OnUpdate until the window starts closing.
    engine::Property<int> SkipPrice{this};

    // The answer of AviaryService, taken at the last UpdateData; it does not change between calls.
    engine::Property<bool> CanUpgrade{this};
    engine::Property<bool> NeedUpgradeResources{this};  // the aviary is full, and only the resources are missing

    // Stores addresses only, so everything passed in must outlive the window.
    void Construct(EntityUIServices& services, const AviaryService& aviaries, AviaryActions& actions,
                   IUiManager& uiManager, ShopHelperViewModel& shopHelper, ITutorialFindService& tutorials,
                   IEntitySearchService& search) {
        _services = &services;
        _aviaries = &aviaries;
        _actions = &actions;
        _uiManager = &uiManager;
        _shopHelper = &shopHelper;
        _tutorials = &tutorials;
        _search = &search;
    }

    // Call UpdateData next.
    void SetEntity(EntityPtr aviary);
    // Does nothing before SetEntity. Call it again after any change in the aviary, the board or
    // the wallet that the window should show.
    void UpdateData();
    // With withDelay the bar waits windowOpenDuration first, for a window that is only just
    // opening. Call it after UpdateData, since it starts from the AnimalProgress on show and
    // divides by TotalCapacity.
    void AnimateAddAnimal(bool withDelay);
    bool HasEnoughUpgradeResources() const;
    void OnUpdate() override;

    engine::Task<> Upgrade();
    engine::Task<> SkipTimer();
    engine::Task<> CollectRewards();
    // Takes the first animal of the right kind found on the board.
    engine::Task<> AddAnimal();
    void FindAnimal();

    // At most one panel is open over the window.
    void DisableAllPanels();
    // Only switches the closing area on; DisableAllPanels switches it off again, so call this
    // after it.
    void EnableClosePanel();
    void DisplayUpgradePanel();  // or closes it
    // The one place that writes _isUpgradePanelOpen. It leaves the other panels alone, so close
    // them first.
    void SetUpgradePanelState(bool isOpen);

    void ShowLevelHelpPanel(int level);
    void ShowCapacityHelpPanel();
    void ShowNotEnoughUpgradeResourcesHelp();
    void ShowHarborHelp();
    void ShowTutorial();

    BOUND(Level, IsMaxLevel, AviaryIcon, AnimalName, AnimalIcon, AnimalCount, AnimalCapacity, TotalCapacity,
          AnimalProgress, CapacityText, ExtraAnimalCount, TimeLeft, RewardReady, SkipPrice, CanUpgrade,
          NeedUpgradeResources, Upgrade, SkipTimer, CollectRewards, FindAnimal, DisableAllPanels, DisplayUpgradePanel,
          ShowCapacityHelpPanel, ShowNotEnoughUpgradeResourcesHelp, ShowHarborHelp, ShowTutorial)
    RECORD_FROM(ZooWindowBase, AviaryViewModel, upgradePanel, upgradePanelDescription, closePanel, incomeReward,
                itemReward, buildResources, animalViews, levelPanel, capacityPanel, repairPanel,
                newAnimalAnimationDuration, windowOpenDuration, resourcesTutorialId)

private:
    // Stops the sequence before its last step, so GreetNewAnimal does not refresh a window that is
    // going away.
    void OnBeforeClose() override { _addAnimation.Kill(); }
    // Needs an aviary: it dereferences _aviary without a check, so callers test for null or run
    // after SetEntity.
    const AviaryComponent& Aviary() const;
    void UpdateCoreData();
    void UpdateRewards();
    void UpdateUpgrade();
    void UpdatePlaces();
    // The last step of the animation started by AnimateAddAnimal.
    void GreetNewAnimal();

    engine::Ref<engine::Object> upgradePanel, upgradePanelDescription, closePanel;
    engine::Ref<AviaryRewardViewModel> incomeReward, itemReward;
    engine::Ref<PriceList> buildResources;
    std::vector<engine::Ref<AviaryAnimalViewModel>> animalViews;  // as many as the last level holds
    engine::Ref<DescriptionPanelViewModel> levelPanel, capacityPanel;
    engine::Ref<AviaryRepairViewModel> repairPanel;
    // Both durations come with the window's record; at 0 the bar has no delay or no run-up.
    float newAnimalAnimationDuration = 0;
    float windowOpenDuration = 0;
    std::string resourcesTutorialId;

    // Not owned, and null until Construct.
    EntityUIServices* _services = nullptr;
    const AviaryService* _aviaries = nullptr;
    AviaryActions* _actions = nullptr;
    IUiManager* _uiManager = nullptr;
    ShopHelperViewModel* _shopHelper = nullptr;
    ITutorialFindService* _tutorials = nullptr;
    IEntitySearchService* _search = nullptr;
    EntityPtr _aviary;
    // Mirrors whether upgradePanel is active, which lets DisplayUpgradePanel work as a toggle.
    bool _isUpgradePanelOpen = false;
    engine::Tween _addAnimation, _levelToast, _capacityToast;
};

}  // namespace game
