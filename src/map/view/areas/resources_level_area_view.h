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

// The view of an area that is unlocked with wands, resources or keys. Its bubble shows how much of the price the player
// has.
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

    // Each of these shows its own counter and hides the others, if the area has such a price.
    void CountWands();
    void CountResources();
    void CountKeys();
    void ShowOnly(Counter counter);
    // Empty when the area has no price in this currency.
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
