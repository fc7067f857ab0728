#pragma once

#include "engine/math/color.h"
#include "framework/rewards/reward_entry.h"
#include "framework/utils/time_info.h"
#include "ui/entity/panels/start_panel_parts.h"
#include "ui/entity/widgets/resource_source_item_view_model.h"

namespace game {

class GameState;
class IConfigManager;
class IEnergyService;
class IWallet;
class MapLevelService;
struct VisualSystemSettings;

// What one run of a producer costs and takes, and the button that starts it.
class ResourceSourceBubbleIdleOnTapViewModel : public ViewModelBehaviour {
public:
    // ---- set these before Init
    engine::Property<std::string> Title{this};   // a text's key
    engine::Property<bool> WithResources{this};  // it needs items besides energy
    engine::Property<bool> IsWithTimer{this};
    engine::Property<TimeInfo> Time{this};

    engine::Property<bool> IsWithWorkers{this};
    engine::Property<bool> UseIslandEnergy{this};
    engine::Property<float> UsageProgressCurrent{this};
    engine::Property<float> UsageProgressNext{this};
    engine::Property<bool> ShowsUses{this};  // false for tools, and for a field whose harvests are used up
    engine::Property<int> CurrencyCount{this};
    engine::Property<engine::Color> EnergyColor{this};
    engine::Property<bool> IsFree{this};
    engine::Property<bool> LacksWorkers{this};
    engine::ObservableList<ResourceSourceItemViewModel> Items;
    ResourceSourceBubbleIdleHeaderViewModel Header;
    ResourceSourceBubbleIdleWorkersViewModel Workers;
    ResourceSourceBubbleIdleButtonsViewModel Buttons;
    engine::Ref<ResourceSourceBubbleIdleProgressViewModel> Progress;
    engine::Event<> UseButtonClicked;

    static bool IsEnergyPrice(const RewardEntry& entry);

    void Construct(IWallet& wallet, IEnergyService& energy, IConfigManager& configs,
                   const VisualSystemSettings& settings, GameState& state, MapLevelService& mapLevels);
    void Init(int currentLevel, int maxLevel, const RewardEntries& required, BubbleViewType viewType);
    // Call this after Init, and whenever a worker becomes free or busy.
    void UpdateData(int freeWorkers, int requiredWorkers, bool hasSuperWorker);
    void UseButtonClick() { UseButtonClicked(); }

    BOUND(Title, WithResources, IsWithTimer, Time, IsWithWorkers, UseIslandEnergy, UsageProgressCurrent,
          UsageProgressNext, ShowsUses, CurrencyCount, EnergyColor, IsFree, LacksWorkers, Items, Header, Workers,
          Buttons, UseButtonClick)
    RECORD_FROM(ViewModelBehaviour, ResourceSourceBubbleIdleOnTapViewModel, Progress)

private:
    void OnDestroyed() override;
    void ListItems(const RewardEntries& required);
    void ColorPrice();

    IWallet* _wallet = nullptr;
    IEnergyService* _energy = nullptr;
    IConfigManager* _configs = nullptr;
    const VisualSystemSettings* _settings = nullptr;
    GameState* _state = nullptr;
    MapLevelService* _mapLevels = nullptr;
    BubbleViewType _viewType = BubbleViewType::None;
};

}  // namespace game
