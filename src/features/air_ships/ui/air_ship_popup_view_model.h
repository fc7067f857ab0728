#pragma once

#include <string>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/tasks/task.h"
#include "features/air_ships/air_ships.h"
#include "framework/utils/time_info.h"
#include "ui/popups/two_options_popup_view_model.h"
#include "ui/view_models/view_model.h"

namespace game {

class AirShipService;
class AirShipServiceAdapter;
class CurrencyService;
class IConfigManager;
class RewardProcessor;
class ShopHelperViewModel;
class UIService;

// One airship of the loaded map.
struct AirShipViewModel : ViewModel {
    engine::Property<std::string> IslandKey{this};  // the text that names its islet
    engine::Property<TimeInfo> TimeLeft{this};
    engine::Property<bool> IsCooldown{this};
    engine::Property<int> InstantCompletePrice{this};
    engine::Event<> SkipPressed;

    void InstantCompleteButtonClicked() { SkipPressed(); }

    BOUND(IslandKey, TimeLeft, IsCooldown, InstantCompletePrice, InstantCompleteButtonClicked)
    RECORD_FROM(ViewModel, AirShipViewModel)
};

// One kind of thing that may come today. A tap tells how likely it is.
struct AirShipRewardViewModel : ViewModel {
    engine::Property<std::string> Icon{this};
    engine::Property<bool> IsBest{this};
    engine::Property<bool> IsRare{this};
    engine::Event<> Pressed;

    void Clicked() { Pressed(); }

    BOUND(Icon, IsBest, IsRare, Clicked)
    RECORD_FROM(ViewModel, AirShipRewardViewModel)
};

// Asks whether to bring an airship back at once, which costs hundreds of gems.
class AirShipSkipQuestionViewModel final : public TwoOptionsPopupViewModel {
public:
    engine::Property<int> Gems{this};

    BOUND(Gems)
    RECORD_FROM(TwoOptionsPopupViewModel, AirShipSkipQuestionViewModel)
};

// The airships that are away, and what they may bring.
class AirShipPopupViewModel final : public AnimatedWindowBase, public engine::IUpdated {
public:
    engine::ObservableList<AirShipViewModel> AirShips;
    engine::ObservableList<AirShipRewardViewModel> Rewards;

    void Construct(AirShipService& service, AirShipServiceAdapter& airShips, IConfigManager& configs,
                   RewardProcessor& rewards, CurrencyService& currencies, ShopHelperViewModel& shopHelper,
                   UIService& ui);
    // Each time that it opens.
    void UpdateData();
    void OnUpdate() override;
    void InfoButtonClicked();

    BOUND(AirShips, Rewards, InfoButtonClicked)
    RECORD_FROM(AnimatedWindowBase, AirShipPopupViewModel)

private:
    void ShowOdds();
    void AskToSkip(const AirShipPtr& airShip, int gems);
    engine::Task<> Skip(AirShipPtr airShip);

    AirShipService* _service = nullptr;
    AirShipServiceAdapter* _airShips = nullptr;
    IConfigManager* _configs = nullptr;
    RewardProcessor* _rewards = nullptr;
    CurrencyService* _currencies = nullptr;
    ShopHelperViewModel* _shopHelper = nullptr;
    UIService* _ui = nullptr;
    std::vector<AirShipPtr> _shown;  // in the order of the rows
};

}  // namespace game
