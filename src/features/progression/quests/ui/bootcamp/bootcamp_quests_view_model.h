#pragma once

#include <vector>

#include "engine/motion/tween.h"
#include "features/progression/quests/ui/lists/quests_tab.h"

namespace engine {
class CanvasGroup;
class Skeleton;
}  // namespace engine

namespace game {

class BootcampLevelButton;
class IAppRouter;
class MapLevelDataProvider;
class RewardList;

// The bootcamp's tab: its quests level by level, and the gift for all of them.
class BootcampQuestsViewModel final : public QuestsTab {
public:
    engine::Property<int> Progress{this};  // quests that have been paid
    engine::Property<float> RelativeProgress{this};
    engine::Property<int> Target{this};
    engine::Property<bool> RewardReady{this};
    engine::Property<bool> RewardOpened{this};  // the gift is open, and shows what it holds

    void Construct(MapLevelDataProvider& mapLevel, IAppRouter& router);
    const QuestList& Quests() const override;
    void PointAt(const std::string& name) override;
    void CheckTimers() override {}
    void UpdateQuestViews() override;
    void UpdateQuestProgress() override { UpdateProgressBar(false); }
    void OnRewardButtonClick();

    BOUND(Progress, RelativeProgress, Target, RewardReady, RewardOpened, OnRewardButtonClick)
    RECORD_FROM(QuestsTab, BootcampQuestsViewModel, _levelButtons, _helpHint, _sliderDuration, _giftGraphic, _rewards)

private:
    void OnCreated() override;
    void OnSelection() override;
    void SetLevel(BootcampLevelButton& button);
    void UpdateQuests();
    void UpdateProgressBar(bool isForced);
    void CheckRewardStatus();
    void ShowHelpWindow();
    void CloseForReward();
    bool IsLocked(const BootcampLevelButton& button) const;
    bool IsLevelCompleted(int level) const;

    std::vector<engine::Ref<BootcampLevelButton>> _levelButtons;  // by rising level
    engine::Ref<engine::CanvasGroup> _helpHint;
    float _sliderDuration = 0;
    engine::Ref<engine::Skeleton> _giftGraphic;
    engine::Ref<RewardList> _rewards;

    const MapLevelDataProvider* _mapLevel = nullptr;
    IAppRouter* _router = nullptr;
    int _level = 0;  // the selected one
    engine::Tween _hintTween;
    engine::Tween _sliderTween;
};

}  // namespace game
