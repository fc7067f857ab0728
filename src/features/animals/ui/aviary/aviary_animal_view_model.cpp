#include "features/animals/ui/aviary/aviary_animal_view_model.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/animals/animals_info_service.h"
#include "features/animals/ui/aviary/aviary_add_animal_view_model.h"
#include "features/animals/ui/aviary/aviary_view_model.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "simulation/components/building_components.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::AviaryAnimalViewModel)

namespace game {

using namespace engine;

std::string ProductIconOf(const IConfigManager& configs, const AviaryLevelConfig& level) {
    const auto* unit = level.Rewards.empty() ? nullptr : configs.Get<RewardUnitConfig>(level.Rewards.front());
    return unit && !unit->Items.empty() ? IconPathOf(configs, unit->Items.front()) : "";
}

void AviaryAnimalViewModel::SetData(AviaryViewModel& window, const AviaryComponent& aviary, int index) {
    _window = window;
    const int number = index + 1;
    AnimalIndex = number;
    ExtraAnimalCount = *window.ExtraAnimalCount;
    HasExtraAnimal = *ExtraAnimalCount > 0;
    IsCurrentLevel = number == aviary.EntityCount;

    _levelIndex = 0;
    while (_levelIndex < aviary.MaxLevel && aviary.LevelConfigs[_levelIndex]->Capacity < number) ++_levelIndex;
    const AviaryLevelConfig& level = *aviary.LevelConfigs[_levelIndex];
    CurrencyAmount = level.Income + number * level.IncomePerEntity;
    RewardIcon = ProductIconOf(*_configs, level);
    _animal = &_animals->GetAnimalConfig(aviary.AnimalID);
    AnimalIcon = _animal->IconPath;
    AnimalName = _animal->Name;

    SetAddAnimalPanelState(false);
    _isLevelReached = aviary.Level >= _levelIndex;
    lockedButtonState->SetActive(!_isLevelReached || aviary.EntityCount < index);
    activeButtonState->SetActive(_isLevelReached && aviary.EntityCount == index);
    doneButtonState->SetActive(aviary.EntityCount >= number);
}

void AviaryAnimalViewModel::SetAddAnimalPanelState(bool isOpen) {
    _isAddPanelOpen = isOpen;
    addAnimalPanel->SetActive(isOpen);
}

void AviaryAnimalViewModel::AnimatePanel() { animator->SetTrigger(mainTrigger); }

void AviaryAnimalViewModel::ToggleAddPanel() {
    const bool wasOpen = _isAddPanelOpen;
    _window->DisableAllPanels();
    if (wasOpen) return;
    SetAddAnimalPanelState(true);
    _window->EnableClosePanel();
}

Task<> AviaryAnimalViewModel::AddAnimal() {
    auto question = co_await _uiManager->ShowInstanceAsync<AviaryAddAnimalViewModel>();
    question->SetData(_animal->Rarity, _animal->IconPath, _animal->Name,
                      [window = _window] { window->AddAnimal().Forget(); }, {});
}

void AviaryAnimalViewModel::FindAnimal() { _window->FindAnimal(); }

void AviaryAnimalViewModel::ShowHelpPanel() {
    if (!_isLevelReached) _window->ShowLevelHelpPanel(_levelIndex + 1);
}

}  // namespace game
