#pragma once

#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Object;
}  // namespace engine

namespace game {

class AnimalsInfoService;
class AviaryViewModel;
class IConfigManager;
class IUiManager;
struct AnimalConfig;
struct AviaryComponent;
struct AviaryLevelConfig;

// One place for an animal in the aviary's window.
class AviaryAnimalViewModel final : public ViewModelBehaviour {
public:
    engine::Property<int> AnimalIndex{this};  // from 1
    engine::Property<int> CurrencyAmount{this};
    engine::Property<std::string> RewardIcon{this};
    engine::Property<std::string> AnimalIcon{this};
    engine::Property<std::string> AnimalName{this};
    engine::Property<int> ExtraAnimalCount{this};  // on the board
    engine::Property<bool> HasExtraAnimal{this};
    engine::Property<bool> IsCurrentLevel{this};  // the newest animal lives here
    int TargetAnimalCount = 1;

    void Construct(const IConfigManager& configs, const AnimalsInfoService& animals, IUiManager& uiManager) {
        _configs = &configs;
        _animals = &animals;
        _uiManager = &uiManager;
    }

    void SetData(AviaryViewModel& window, const AviaryComponent& aviary, int index);
    void SetAddAnimalPanelState(bool isOpen);
    void AnimatePanel();

    void ToggleAddPanel();
    engine::Task<> AddAnimal();
    void FindAnimal();
    void ShowHelpPanel();

    BOUND(AnimalIndex, CurrencyAmount, RewardIcon, AnimalIcon, AnimalName, ExtraAnimalCount, HasExtraAnimal,
          IsCurrentLevel, TargetAnimalCount, ToggleAddPanel, AddAnimal, FindAnimal, ShowHelpPanel)
    RECORD_FROM(ViewModelBehaviour, AviaryAnimalViewModel, addAnimalPanel, doneButtonState, activeButtonState,
                lockedButtonState, animator, mainTrigger)

private:
    engine::Ref<engine::Object> addAnimalPanel, doneButtonState, activeButtonState, lockedButtonState;
    engine::Ref<engine::Animator> animator;
    std::string mainTrigger;

    const IConfigManager* _configs = nullptr;
    const AnimalsInfoService* _animals = nullptr;
    IUiManager* _uiManager = nullptr;
    engine::Ref<AviaryViewModel> _window;
    const AnimalConfig* _animal = nullptr;
    int _levelIndex = 0;  // the first level that has this place
    bool _isLevelReached = false;
    bool _isAddPanelOpen = false;
};

// The picture of the first thing that a level produces.
std::string ProductIconOf(const IConfigManager& configs, const AviaryLevelConfig& level);

}  // namespace game
