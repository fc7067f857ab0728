#pragma once

#include <memory>

#include "ui/windows/ui_window_base.h"

namespace game {

class GameState;
class RewardObjectViewBase;
struct RewardObject;

// Shows a gift. When the window closes, the gift drops onto the board.
class RewardObjectPopupViewModel : public UiWindowBase {
public:
    void Construct(GameState& gameState) { _gameState = &gameState; }
    void Init(std::shared_ptr<RewardObject> rewardObject);
    void Close() override;

    RECORD_FROM(UiWindowBase, RewardObjectPopupViewModel, _rewardObjectView)

private:
    engine::Ref<RewardObjectViewBase> _rewardObjectView;
    GameState* _gameState = nullptr;
    std::shared_ptr<RewardObject> _rewardObject;
};

}  // namespace game
