#pragma once

namespace game {

class BattlePassProcessor;
struct BattlePassCommonConfig;
struct BattlePassStepCompletedEventData;

class IBattlePassWindows {
public:
    virtual ~IBattlePassWindows() = default;
    // That of a main event at once; any other in its turn, the first time behind its help.
    virtual void ShowPass(BattlePassProcessor& pass) = 0;
    // The final reward that can be had only once: over the pass, at once.
    virtual void ShowPortrait(const BattlePassCommonConfig& pass) = 0;
    virtual void QueueCompletedStep(const BattlePassStepCompletedEventData& step) = 0;
};

}  // namespace game
