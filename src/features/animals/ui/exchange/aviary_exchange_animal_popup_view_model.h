/*
 * Declares the window for trading one animal for another. Construct has to store the services
 * before Init and the click tasks can use them, and the HUD button calls Init once the window has
 * been shown. Tabs sort the left list by rarity, while the right list is made for the animal that
 * is given. Each side has a panel that holds its chosen item, and the bound flags tell the view
 * what is chosen and whether the exchange button is active.
 */
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "features/animals/ui/exchange/exchange_items.h"
#include "features/animals/ui/zoo_window_base.h"

namespace engine {
class Object;
}

namespace game {

class AnimalsExchangeService;
class AnimalsInfoService;
class ExchangeTabItemViewModel;
class IUiManager;
class RewardAnimationHelper;
class SelectedAnimalPanelViewModel;
class UIViewFactory;
struct AviaryAnimalRarityDescriptionConfig;

// The player gives an animal on the left, and chooses on the right what he gets for it.
class AviaryExchangeAnimalPopupViewModel final : public ZooWindowBase {
public:
    using Item = ExchangeAnimalItemViewModel;
    // Same text as the TabId of the settings entry for the tab that has no rarity.
    static constexpr char kAllTabId[] = "All";

    engine::Property<bool> AreAnimalsToExchangeExist{this};  // on this tab
    engine::Property<bool> IsLeftAnimalSelected{this};
    engine::Property<bool> IsRightAnimalSelected{this};
    engine::Property<bool> IsExchangeButtonActive{this};
    engine::Property<std::string> RightTabIcon{this};

    // Keeps addresses without taking ownership, so the services must outlive the window.
    void Construct(IUiManager& uiManager, const AnimalsInfoService& animals, AnimalsExchangeService& exchange,
                   RewardAnimationHelper& rewardAnimations, const UIViewFactory& factory) {
        _uiManager = &uiManager;
        _animals = &animals;
        _exchange = &exchange;
        _rewardAnimations = &rewardAnimations;
        _factory = &factory;
    }

    void Init();
    void SelectTab(std::string_view tabId);
    engine::Task<> ExchangeButtonClick();
    engine::Task<> ShowTutorialButtonClick();

    // For lessons; null when there is no such animal. For an empty id the first gives the tab's first animal, and the
    // second the last one on offer.
    Item* GetAnimalToExchange(std::string_view animalId, std::string_view tabId) const;
    Item* GetAnimalToReceive(std::string_view animalId) const;

    BOUND(AreAnimalsToExchangeExist, IsLeftAnimalSelected, IsRightAnimalSelected, IsExchangeButtonActive, RightTabIcon,
          ExchangeButtonClick, ShowTutorialButtonClick)
    RECORD_FROM(ZooWindowBase, AviaryExchangeAnimalPopupViewModel, _tabTemplate, _leftItemTemplate, _rightItemTemplate,
                _tabItemsRoot, _leftItemsRoot, _rightItemsRoot, _animalToExchangePanel, _animalToReceivePanel,
                _tabItemsSettings)

private:
    void OnBeforeClose() override;
    void CreateAnimalsToExchange();
    // Takes the id of the animal to be given, since the offer depends on it.
    void CreateAnimalsToReceive(const std::string& givenId);
    // A null rarity stands for the tab of all animals, as in ExchangeTabItemViewModel::Init.
    void CreateTab(const std::string& id, const AviaryAnimalRarityDescriptionConfig* rarity);
    void UpdateTabs();
    void SelectAnimalToExchange(Item& item);
    void UnselectAnimals();
    void ShowSelection();
    void OnExchanged();

    engine::TemplateRef _tabTemplate, _leftItemTemplate, _rightItemTemplate;
    engine::Ref<engine::Object> _tabItemsRoot, _leftItemsRoot, _rightItemsRoot;
    // Each panel remembers its own item, so one side can be cleared while the other keeps its
    // choice.
    engine::Ref<SelectedAnimalPanelViewModel> _animalToExchangePanel, _animalToReceivePanel;
    // One entry holds the colours of one tab and is told apart by its TabId.
    std::vector<ExchangeTabSettings> _tabItemsSettings;

    IUiManager* _uiManager = nullptr;
    const AnimalsInfoService* _animals = nullptr;
    AnimalsExchangeService* _exchange = nullptr;
    RewardAnimationHelper* _rewardAnimations = nullptr;
    const UIViewFactory* _factory = nullptr;
    std::vector<engine::Ref<ExchangeTabItemViewModel>> _tabs;
    std::vector<engine::Ref<Item>> _leftItems;   // the commonest first
    std::vector<engine::Ref<Item>> _rightItems;  // the rarest first
    // An id that can be compared with ExchangeTabItemViewModel::Id, so it does not depend on a tab
    // object staying alive.
    std::string _selectedTabId;
};

}  // namespace game
