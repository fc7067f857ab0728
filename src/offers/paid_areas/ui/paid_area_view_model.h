#pragma once

#include <span>
#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class BasePaidAreaBuyButtonViewModel;
class PaidAreaChests;
class PaidAreaService;
class RewardList;
class UIService;
struct LevelAreaConfig;
struct PaidAreaTotalRewardsInfo;

// Shows how large an area is, and the first kinds of item on it.
class PaidAreaRewardsPanelViewModel final : public ViewModelBehaviour {
public:
    static constexpr size_t kMaxItemCount = 6;

    engine::Property<int> CellCount{this};

    void Init(const PaidAreaTotalRewardsInfo& info);

    BOUND(CellCount)
    RECORD_FROM(ViewModelBehaviour, PaidAreaRewardsPanelViewModel, _items)

private:
    engine::Ref<RewardList> _items;  // may be absent
};

// The window of an area that is taken as a whole. Whoever opens it calls SetArea.
class BasePaidAreaViewModel : public AnimatedWindowBase {
public:
    const LevelAreaConfig* AreaConfig = nullptr;

    void Construct(PaidAreaService& areas, PaidAreaChests& chests, UIService& ui);
    // Throws when the area isn't on the loaded map.
    virtual void SetArea(const LevelAreaConfig& config);

    RECORD_FROM(AnimatedWindowBase, BasePaidAreaViewModel, _rewardsPanel, _buyButton, _resourcesBuyButton)

protected:
    // "ids" is null for an area that isn't a paid one.
    template <class Window>
    void ShowChests(const std::vector<std::string>* ids, std::span<const int> amounts);

private:
    engine::Ref<PaidAreaRewardsPanelViewModel> _rewardsPanel;
    engine::Ref<BasePaidAreaBuyButtonViewModel> _buyButton;
    engine::Ref<BasePaidAreaBuyButtonViewModel> _resourcesBuyButton;  // replaces _buyButton when the area has a price
    const PaidAreaService* _areas = nullptr;
    const PaidAreaChests* _chests = nullptr;
    UIService* _ui = nullptr;
};

class PaidAreaViewModel final : public BasePaidAreaViewModel {
public:
    engine::Property<int> AreaIndex{this};

    void SetArea(const LevelAreaConfig& config) override;
    void ShowRewardsInfo();

    BOUND(AreaIndex, ShowRewardsInfo)
    RECORD_FROM(BasePaidAreaViewModel, PaidAreaViewModel)
};

class TwistedPaidAreaViewModel final : public BasePaidAreaViewModel {
public:
    void ShowRewardsInfo();

    BOUND(ShowRewardsInfo)
    RECORD_FROM(BasePaidAreaViewModel, TwistedPaidAreaViewModel)
};

// Says what islets are for.
class PaidIslandInfoPopupViewModel final : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, PaidIslandInfoPopupViewModel)
};

}  // namespace game
