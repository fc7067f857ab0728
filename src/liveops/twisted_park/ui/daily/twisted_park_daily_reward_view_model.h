#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/collections/pool.h"
#include "engine/scene/template.h"
#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Container;
}  // namespace engine

namespace game {

class IConfigManager;
class TwistedParkDailyRewardsDataProvider;

// How a slot of the daily gifts is drawn.
enum class TwistedDailyRewardState {
    Dummy = 0,       // the hidden third slot
    Next = 1,        // what the player will get when he has healed the next area
    Current = 2,     // the gift of today
    InProgress = 3,  // the gift of today has been taken
};

class TwistedParkRewardItemViewModel final : public ViewModelBehaviour {
public:
    void Init(std::string icon, int amount);
    const std::string& Icon() const { return _icon; }
    int Amount() const { return _amount; }

    BOUND(Icon, Amount)
    RECORD_FROM(ViewModelBehaviour, TwistedParkRewardItemViewModel)

private:
    std::string _icon;
    int _amount = 0;
};

class TwistedParkDailyRewardAnimator final : public engine::Component {
public:
    void SetState(TwistedDailyRewardState state);
    engine::Task<> UpdateState(TwistedDailyRewardState state, engine::CancelToken token);

    RECORD_FROM(engine::Component, TwistedParkDailyRewardAnimator, _animator, toCurrentDuration)

private:
    engine::Ref<engine::Animator> _animator;
    float toCurrentDuration = 0;
    TwistedDailyRewardState currentState{};
};

// A slot with the gift of one area.
class TwistedParkDailyRewardViewModel final : public ViewModelBehaviour {
public:
    static constexpr size_t kRowLength = 4;

    engine::Property<bool> IsInProgress{this};

    void Construct(engine::Container& container, IConfigManager& configs, TwistedParkDailyRewardsDataProvider& daily);

    // areaNumber counts from 1; 0 clears the slot
    void Init(RewardEntries rewards, int areaNumber);
    void SetState(TwistedDailyRewardState state);
    engine::Task<> UpdateState(TwistedDailyRewardState state, engine::CancelToken token);

    const RewardEntries& Rewards() const { return _rewards; }
    int AreaNumber() const { return _areaNumber; }
    // Whether the rewards need a second row.
    bool IsLastReward() const { return _isLastReward; }
    bool IsHidden() const { return _isHidden; }
    engine::Object& RewardsEffectSource() const { return *_rewardsEffectSource; }

    BOUND(IsInProgress, AreaNumber, IsLastReward, IsHidden)
    RECORD_FROM(ViewModelBehaviour, TwistedParkDailyRewardViewModel, _rewardsEffectSource, firstRowParent,
                secondRowParent, itemTemplate, _animator)

private:
    using Item = engine::Ref<TwistedParkRewardItemViewModel>;

    void ShowItems();
    void ShowProgress();

    engine::Ref<engine::Object> _rewardsEffectSource;
    engine::Ref<engine::Object> firstRowParent;
    engine::Ref<engine::Object> secondRowParent;
    engine::TemplateRef itemTemplate;
    engine::Ref<TwistedParkDailyRewardAnimator> _animator;

    engine::Container* _container = nullptr;
    const IConfigManager* _configs = nullptr;
    const TwistedParkDailyRewardsDataProvider* _daily = nullptr;
    RewardEntries _rewards;
    int _areaNumber = 0;
    bool _isLastReward = false;
    bool _isHidden = false;
    std::vector<Item> _items;
    std::optional<engine::Pool<Item>> _pool;
};

}  // namespace game
