#pragma once

#include <vector>

#include "economy/energy_shop/i_energy_shop_lessons.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class EnergyShopLotteryItemHandler;
class IEnergyShopProcessor;

// One cup.
class LotteryElement final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsInteractable{this};
    engine::Property<int> EnergyValue{this};
    engine::Property<bool> IsPassive{this};
    engine::Property<bool> IsUsed{this};  // the cup is open and shows its prize

    void SetData(int index, bool isVisible, int energyValue, bool isInteractable);
    void OnClick();

    BOUND(IsInteractable, EnergyValue, IsPassive, IsUsed, OnClick)
    RECORD_FROM(ViewModelBehaviour, LotteryElement, animator)

private:
    engine::Ref<engine::Animator> animator;
    int _index = 0;
};

// The game of cups.
class LotteryEnergyViewModel final : public AnimatedWindowBase, public engine::IUpdated {
public:
    engine::Property<bool> CanDraw{this};

    void Init(IEnergyShopProcessor& processor);
    void UpdateData();
    void ItemClicked(int index, engine::Object& source);
    void OnUpdate() override;

    BOUND(CanDraw)
    RECORD_FROM(AnimatedWindowBase, LotteryEnergyViewModel, elements)

private:
    void OnBeforeClose() override { _lottery = nullptr; }

    std::vector<engine::Ref<LotteryElement>> elements;
    EnergyShopLotteryItemHandler* _lottery = nullptr;
    LotteryStatus _shownStatus{};
};

class LotteryHelpViewModel final : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, LotteryHelpViewModel)
};

}  // namespace game
