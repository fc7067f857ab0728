#pragma once

#include <memory>
#include <optional>
#include <span>
#include <string>

#include "engine/math/color.h"
#include "engine/ui/reason.h"
#include "ui/view_models/view_model.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class Area;
class IConfigManager;
class IWallet;
struct ResourcesLevelAreaConfig;

// One line of an area's price.
class LevelAreaResourcesBubbleUnlockOnTapItemViewModel : public ViewModel {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<int> CurrentAmount{this};
    engine::Property<int> RequiredAmount{this};
    engine::Property<engine::Color> CurrentAmountColor{this};

    BOUND(Icon, CurrentAmount, RequiredAmount, CurrentAmountColor)
    RECORD_FROM(ViewModel, LevelAreaResourcesBubbleUnlockOnTapItemViewModel)
};

// The price of a locked area, and the button that pays it. Call Init again when the wallet has changed.
class LevelAreaResourcesBubbleUnlockOnTapViewModel : public ViewModelBehaviour {
public:
    std::shared_ptr<const game::Area> Area;
    engine::Property<bool> IsWithWands{this};
    engine::Property<int> WandsToUnlock{this};
    engine::Property<bool> IsWithKeys{this};
    engine::Property<int> KeysToUnlock{this};
    engine::Property<bool> IsWithResources{this};
    engine::Property<bool> IsTwisted{this};
    engine::Property<std::optional<engine::Reason>> WhyLocked{this};
    engine::ObservableList<LevelAreaResourcesBubbleUnlockOnTapItemViewModel> Items;
    engine::Event<const game::Area&> UnlockButtonClicked;

    void Init(const game::Area& area, const IConfigManager& configs, const IWallet& wallet);
    void Clear() { Items.Clear(); }
    bool ShowResources() const { return IsWithResources || IsTwisted; }
    void UnlockButtonClick() { UnlockButtonClicked(*Area); }

    BOUND(IsWithWands, WandsToUnlock, IsWithKeys, KeysToUnlock, IsWithResources, IsTwisted, WhyLocked, ShowResources,
          Items, UnlockButtonClick)

private:
    // A price in wands has its own look, then one in keys. Any other price is shown as a list.
    void ChooseMode(const ResourcesLevelAreaConfig& config);
    void ListItems(const std::vector<std::string>& ids, const std::vector<int>& amounts, const IConfigManager& configs,
                   const IWallet& wallet);

    engine::Color _notEnoughColor;
    engine::Color _equalColor;
    engine::Color _enoughColor;

    RECORD_FROM(ViewModelBehaviour, LevelAreaResourcesBubbleUnlockOnTapViewModel, _notEnoughColor, _equalColor,
                _enoughColor)
};

}  // namespace game
