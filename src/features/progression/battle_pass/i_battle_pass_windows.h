#pragma once

namespace game {

class BattlePassProcessor;
struct BattlePassCommonConfig;
struct BattlePassStepCompletedEventData;

class IBattlePassWindows {
public:
    virtual ~IBattlePassWindows() = default;
    // The pass of a main event opens at once. Any other waits in the queue of windows, and the first time its help
    // opens before it.
    virtual void ShowPass(BattlePassProcessor& pass) = 0;
    // Opens the window of a final reward that the player can have only once. It opens at once, over the pass's window.
    virtual void ShowPortrait(const BattlePassCommonConfig& pass) = 0;
    virtual void QueueCompletedStep(const BattlePassStepCompletedEventData& step) = 0;
};

}  // namespace game
