#pragma once

#include "liveops/framework/ui/windows/base_live_ops_window.h"

namespace game {

class BattlePassViewModel;

// The frame around a BattlePassViewModel.
class BaseBattlePassViewModel : public BaseLiveOpsWindow {
public:
    void Init(const std::string& id);
    BattlePassViewModel& Content() const;

    RECORD_FROM(BaseLiveOpsWindow, BaseBattlePassViewModel, _battlePassViewModel)

protected:
    // Called at each opening, after the content has been filled.
    void OnInit() override {}
    void OnBeforeClose() override;
    void OnWindowClose() override;

private:
    engine::Ref<BattlePassViewModel> _battlePassViewModel;
};

// The window of a season's pass.
class MainBattlePassViewModel final : public BaseBattlePassViewModel {
    RECORD_FROM(BaseBattlePassViewModel, MainBattlePassViewModel)
};

}  // namespace game
