#pragma once

#include <vector>

#include "save/config/liveops/live_ops_type.h"
#include "ui/counters/shown_wallet.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class UIAnimationsManager;

// Tells the player that a level of the pass was completed, and shows the energy that it has paid.
class BattlePassCompleteStepViewModel final : public AnimatedWindowBase {
public:
    struct IconData {
        LiveOpsType VisualType{};
        std::string Icon;
        RECORD(IconData, VisualType, Icon)
    };

    engine::Property<int> StepCount{this};  // from 1
    engine::Property<int> StepsAmount{this};
    engine::Property<std::string> Icon{this};
    engine::Property<int> Amount{this};
    ShownWallet::Withheld PaidBefore;  // paid already; the counter shows it when the window closes

    void Construct(UIAnimationsManager& flights) { _flights = &flights; }
    void Init(int energyAmount, int levelIndex, int stepsAmount, LiveOpsType visualType);
    void OnCloseButtonClicked() { Close(); }

    BOUND(StepCount, StepsAmount, Icon, Amount, OnCloseButtonClicked)
    RECORD_FROM(AnimatedWindowBase, BattlePassCompleteStepViewModel, _energyIcon, _icons)

private:
    void OnBeforeClose() override;
    void OnWindowClose() override;

    engine::Ref<engine::Object> _energyIcon;
    std::vector<IconData> _icons;
    UIAnimationsManager* _flights = nullptr;
    LiveOpsType _visualType{};
};

}  // namespace game
