#pragma once

#include <optional>
#include <string_view>

#include "map/view/areas/level_area_view.h"

namespace game {

class AreaAirShips;
class AreaUnlockHelp;
class IWallet;
class LevelAreaLockedBubbleViewModel;
class PaidAreaView;
struct ResourcesLevelAreaConfig;
struct VisualSystemSettings;

// Of an area that is unlocked with wands, resources or keys. Its bubble counts towards the price.
class ResourcesLevelAreaView final : public LevelAreaView {
public:
    void Construct(IWallet& wallet, const VisualSystemSettings& settings, AreaUnlockHelp& help, AreaAirShips& airShips);

    void Dispose() override;
    void ShowUnlockHelp() override;
    void UpdateLevelViewObjects() override;

private:
    enum class Counter { Wands, Resources, Keys };

    void OnStarted() override;
    void OnInit() override;
    void CreateBubble() override;
    void OnUnlocked() override;
    void OnCurrencyChanged(std::string_view currencyId);

    // Each shows its counter in place of the others, if the area asks for it.
    void CountWands();
    void CountResources();
    void CountKeys();
    void ShowOnly(Counter counter);
    // None when the area doesn't ask for it.
    std::optional<int> PriceIn(std::string_view currencyId) const;

    IWallet* _wallet = nullptr;
    const VisualSystemSettings* _settings = nullptr;
    AreaUnlockHelp* _help = nullptr;
    AreaAirShips* _airShips = nullptr;
    const ResourcesLevelAreaConfig* _config = nullptr;
    engine::Ref<LevelAreaLockedBubbleViewModel> _bubbleLocked;
    engine::Ref<PaidAreaView> _purchaseAirShip;

    RECORD_FROM(LevelAreaView, ResourcesLevelAreaView)
};

}  // namespace game
