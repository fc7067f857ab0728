/*
 * Runs the window of a working aviary. SetEntity stores the aviary and resets the panels,
 * UpdateData copies levels, animals, rewards and prices into bound properties, and OnUpdate keeps
 * the round's timer and skip price current. The player's actions go out through the services;
 * those that end the visit close the window, while skipping the timer and adding an animal leave
 * it open. A new animal is shown by a sequence that fills the bar and then refreshes everything.
 */
#include "features/animals/ui/aviary/aviary_view_model.h"

#include "board/entities/entity_lists.h"
#include "board/entities/instant_complete_command.h"
#include "controllers/i_entity_controller.h"
#include "economy/currencies/currency_service.h"
#include "engine/log/log.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "features/animals/aviaries/aviary_actions.h"
#include "features/animals/aviaries/aviary_service.h"
#include "features/animals/ui/aviary/aviary_animal_view_model.h"
#include "features/animals/ui/aviary/aviary_window_parts.h"
#include "features/animals/ui/price_list.h"
#include "features/animals/zoo_queries.h"
#include "features/harbor/ui/window/harbor_help_view_model.h"
#include "framework/commands/i_commands_processor.h"
#include "map/search/i_entity_search_service.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "save/wallet/lack.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/i_tutorial_controller.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/hud/currencies/shop_helper_view_model.h"
#include "ui/hud/toasts/description_panel_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::AviaryViewModel)

namespace game {

using namespace engine;

const AviaryComponent& AviaryViewModel::Aviary() const { return _aviary->Get<AviaryComponent>(); }

// Passes the aviary to the repair panel as well, closes panels left from an earlier aviary, and
// runs OnUpdate once so the timer is right before the next update. Levels, animals and rewards
// stay as they were until UpdateData.
void AviaryViewModel::SetEntity(EntityPtr aviary) {
    _aviary = std::move(aviary);
    repairPanel->SetEntity(_aviary);
    DisableAllPanels();
    OnUpdate();
}

// ---- what it shows

void AviaryViewModel::UpdateData() {
    if (!_aviary) return;
    UpdateCoreData();
    UpdateRewards();
    UpdateUpgrade();
    UpdatePlaces();
}

// Has to run before UpdatePlaces, which compares the views with the TotalCapacity set here.
void AviaryViewModel::UpdateCoreData() {
    const AviaryComponent& aviary = Aviary();
    const auto& config = _aviary->ConfigAs<AviaryConfig>();
    // Levels count from 0 inside and from 1 on screen: Level 0 is shown as 1.
    Level = aviary.Level + 1;
    AnimalCount = aviary.EntityCount;
    AnimalCapacity = aviary.EntityCapacity;
    TotalCapacity = aviary.LevelConfigs.at(aviary.MaxLevel)->Capacity;
    AnimalProgress = ShareOf(aviary.EntityCount, *TotalCapacity);
    CapacityText = Format("{0}/{1}", aviary.EntityCount, aviary.EntityCapacity);
    AnimalName = _services->Configs.Get<GameEntityConfig>(aviary.AnimalID)->Name;
    AnimalIcon = config.CustomIconPath;
    AviaryIcon = config.IconsByLevel.at(aviary.Level);
    // Visible only while the current level has room: shown at 3/5, hidden at 5/5.
    upgradePanelDescription->SetActive(aviary.EntityCount < aviary.EntityCapacity);
}

// The level config is chosen by GetRewardIndex, not by Level, so the rewards need not be those of
// the level on display.
void AviaryViewModel::UpdateRewards() {
    const AviaryLevelConfig& level = *Aviary().LevelConfigs.at(Aviary().GetRewardIndex());
    const std::string& unitId = level.Rewards.at(0);
    // Income grows with the animals inside: Income 10, IncomePerEntity 5 and three animals give
    // 25.
    incomeReward->SetData(unitId, IconPathOf(_services->Configs, Constants::kZooCurrency),
                          level.Income + level.IncomePerEntity * Aviary().EntityCount);
    incomeReward->ShowSecondaryIcon = true;
    itemReward->SetData(unitId, ProductIconOf(_services->Configs, level), 1);
}

void AviaryViewModel::UpdateUpgrade() {
    const AviaryComponent& aviary = Aviary();
    CanUpgrade = _aviaries->CanUpgrade(*_aviary);
    IsMaxLevel = aviary.Level == aviary.MaxLevel;
    // The order of the tests matters: the last level has no next config, and the first test keeps
    // HasEnoughUpgradeResources from asking for it. With 5 of 5 animals and a resource short this
    // is true; with 4 of 5 it is false.
    NeedUpgradeResources = !*IsMaxLevel && aviary.EntityCount == aviary.EntityCapacity && !HasEnoughUpgradeResources();
    // On the last level buildResources is left untouched, so it keeps what it showed before.
    if (*IsMaxLevel) return;
    const AviaryLevelConfig& next = *aviary.LevelConfigs.at(aviary.Level + 1);
    buildResources->Show(next.UpgradeResourceIDs, next.UpgradeResourceValues);
}

// Call it only below the last level, because it reads the config at Level + 1.
bool AviaryViewModel::HasEnoughUpgradeResources() const {
    const AviaryLevelConfig& next = *Aviary().LevelConfigs.at(Aviary().Level + 1);
    return !FirstLack(_services->Wallet, next.UpgradeResourceIDs, next.UpgradeResourceValues);
}

void AviaryViewModel::UpdatePlaces() {
    ExtraAnimalCount = CountOnBoard(_services->State, Aviary().AnimalID);
    // A mismatch is only logged. The loop below still fills every view, numbering them from 0.
    if (*TotalCapacity != std::ssize(animalViews))
        LogError(Format("Wrong animal count. Config: {0}. Views: {1}", *TotalCapacity, animalViews.size()));
    for (int index = 0; const auto& place : animalViews) place->SetData(*this, Aviary(), index++);
}

// Touches only the round: readiness, time left and skip price. The rest changes through
// UpdateData.
void AviaryViewModel::OnUpdate() {
    // While the window closes it would already show the next round, or the upgrade.
    if (!_aviary || IsClosing) return;
    RewardReady = _aviary->Get<IUpdatableEntity>().IsFinished;
    TimeInfo time = TimeOf(*_aviary);
    // A finished round counts as no time left, whatever the timer holds, and the price below is
    // computed from that.
    if (*RewardReady) time.TimeLeft = {};
    TimeLeft = time;
    SkipPrice = _services->Currencies.GetProcessCompletePrice(time.TimeLeft.TotalSeconds(), false);
}

void AviaryViewModel::AnimateAddAnimal(bool withDelay) {
    // The animal may join the aviary only after this call, so each step of the bar asks anew how full the aviary is.
    auto fill = [this, from = *AnimalProgress](float share) {
        // Moves from the bar's value at the call towards the current share: from 0.25 to 0.5, half
        // way gives 0.375.
        AnimalProgress = std::lerp(from, ShareOf(Aviary().EntityCount, *TotalCapacity), share);
    };
    // A second animal may arrive while the bar still moves. Without the kill both sequences would
    // write AnimalProgress.
    _addAnimation.Kill();
    _addAnimation = Sequence()
                        .Wait(withDelay ? windowOpenDuration : 0)
                        .Append(Animate(0.0f, 1.0f, newAnimalAnimationDuration, fill))
                        .Call([this] { GreetNewAnimal(); })
                        .BoundTo(*this);
}

// UpdateData comes first, so the rewards are animated with amounts that already count the new
// animal.
void AviaryViewModel::GreetNewAnimal() {
    UpdateData();
    incomeReward->Animate();
    itemReward->Animate();
    for (const auto& place : animalViews) {
        if (*place->IsCurrentLevel) place->AnimatePanel();
    }
}

// ---- what the player does

Task<> AviaryViewModel::Upgrade() {
    // Stops a second tap, made while the window closes, from starting another upgrade.
    if (IsClosing) co_return;
    co_await _actions->StartUpgradeAviary(_aviary->X(), _aviary->Y());
    Close();
}

Task<> AviaryViewModel::SkipTimer() {
    auto& timer = _aviary->Get<IUpdatableEntity>();
    // The button lies where the question "Does it move in?" had its "Yes". A second tap there must not cost gems.
    if (IsClosing || _addAnimation.IsActive() || timer.IsFinished || timer.TimeLeft <= 0) co_return;
    const std::string currency = CurrencyService::DefaultCompleteCurrency;
    // The price is the one OnUpdate last put on show. The same value is checked here and handed to
    // the command, so the two cannot differ.
    if (!_services->Wallet.HasEnough(currency, *SkipPrice)) co_return _shopHelper->ShowCurrencyShop(currency);

    DisableAllPanels();
    // The command gets a pointer to the timer inside the aviary, so that component must stay alive
    // until the command has run.
    InstantCompleteCommand skip{
        &timer, {false, _aviary->Id(), "instant_complete", "house_popup"}, {currency}, {*SkipPrice}};
    co_await _services->Commands.ExecuteWithoutSave(std::move(skip));
}

// Panels close before the wait and the window after it, so the window stays up until the
// collection is done.
Task<> AviaryViewModel::CollectRewards() {
    if (IsClosing) co_return;
    DisableAllPanels();
    co_await _services->EntityController.CollectAviaryProducts(_aviary->X(), _aviary->Y());
    Close();
}

Task<> AviaryViewModel::AddAnimal() {
    // With no such animal on the board nothing happens, and the panels stay as they are.
    EntityPtr animal = FirstWithId(_services->State, Aviary().AnimalID);
    if (!animal) co_return;
    co_await _services->EntityController.AddEntityToAviary(animal->X(), animal->Y(), false, false);
    // Comes after the wait, so the bar can rise to the new count. The window is already open,
    // hence no delay.
    AnimateAddAnimal(false);
    DisableAllPanels();
}

void AviaryViewModel::FindAnimal() {
    if (IsClosing) return;
    _search->LeadTo(Aviary().AnimalID);
    Close();
}

// ---- panels and help

void AviaryViewModel::DisableAllPanels() {
    // Goes through the setter to keep _isUpgradePanelOpen in step with the panel. Were the panel
    // hidden directly, the next DisplayUpgradePanel would take it for open and only close it.
    SetUpgradePanelState(false);
    for (const auto& place : animalViews) place->SetAddAnimalPanelState(false);
    closePanel->SetActive(false);
}

void AviaryViewModel::EnableClosePanel() { closePanel->SetActive(true); }

void AviaryViewModel::DisplayUpgradePanel() {
    // Must be read before DisableAllPanels, which clears the flag; otherwise a second tap would
    // open the panel again instead of closing it.
    const bool wasOpen = _isUpgradePanelOpen;
    DisableAllPanels();
    if (wasOpen) return;
    SetUpgradePanelState(true);
    // DisableAllPanels has just switched closePanel off, so it is switched on last.
    EnableClosePanel();
}

void AviaryViewModel::SetUpgradePanelState(bool isOpen) {
    _isUpgradePanelOpen = isOpen;
    upgradePanel->SetActive(isOpen);
}

void AviaryViewModel::ShowLevelHelpPanel(int level) {
    DisableAllPanels();
    levelPanel->Info = std::to_string(level);
    GameUIInfoBubblesManager::ShowUIBubble(_levelToast, *levelPanel);
}

void AviaryViewModel::ShowCapacityHelpPanel() {
    GameUIInfoBubblesManager::ShowUIBubble(_capacityToast, *capacityPanel);
}

void AviaryViewModel::ShowNotEnoughUpgradeResourcesHelp() {
    if (IsClosing) return;
    // Closes before the tutorial restarts, so the tutorial does not begin under an open window.
    Close();
    _tutorials->Restart(resourcesTutorialId);
}

// Forget lets the help open on its own: the caller does not wait for it and gets no result.
void AviaryViewModel::ShowHarborHelp() { OpenHarborHelp(*_uiManager, HarborPanels::Main).Forget(); }

void AviaryViewModel::ShowTutorial() {
    DisableAllPanels();
    _uiManager->ShowInstanceAsync<AviaryTutorialViewModel>().Forget();
}

}  // namespace game
