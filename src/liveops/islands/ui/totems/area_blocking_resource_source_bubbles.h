#pragma once

#include "framework/rewards/reward_entry.h"
#include "liveops/islands/ui/totems/area_blocking_resource_source_animator.h"
#include "ui/entity/widgets/resource_source_item_view_model.h"

// The bubbles of a totem: a fixed source that blocks an area and asks for items.

namespace game {

class GameEntityView;
class GameState;
class GameUIViewModel;
class IConfigManager;
class IUIController;
class IWallet;
class ProgressBar;
class ResourceSourceBubbleReadyViewModel;

class AreaBlockingResourceSourceBubbleBaseViewModel : public ViewModelBehaviour {
public:
    void Show() { _animator->Show(); }
    void Hide(std::function<void()> onHidden) { _animator->Hide(std::move(onHidden)); }

private:
    engine::Ref<AreaBlockingResourceSourceAnimator> _animator;

    RECORD_FROM(ViewModelBehaviour, AreaBlockingResourceSourceBubbleBaseViewModel, _animator)
};

// Shows whether all items are there. A tap on it counts as a tap on the totem.
class AreaBlockingResourceSourceBubbleIdleViewModel : public AreaBlockingResourceSourceBubbleBaseViewModel {
public:
    engine::Property<bool> IsEnoughResources{this};

    void Construct(IUIController& ui) { _ui = &ui; }
    void Init(GameEntityView& view);
    void OnClick();

    BOUND(IsEnoughResources, OnClick)
    RECORD_FROM(AreaBlockingResourceSourceBubbleBaseViewModel, AreaBlockingResourceSourceBubbleIdleViewModel)

private:
    IUIController* _ui = nullptr;
    engine::Ref<GameEntityView> _selfView;
};

// The items that the totem asks for. They are counted when the bubble opens.
class AreaBlockingResourceSourceBubbleOnTapViewModel : public AreaBlockingResourceSourceBubbleBaseViewModel {
public:
    engine::Property<float> UsageProgressCurrent{this};
    engine::Property<float> UsageProgressNext{this};
    engine::Property<bool> WithLevel{this};
    engine::Property<bool> HasEnoughResources{this};
    engine::ObservableList<ResourceSourceItemViewModel> Items;
    engine::Event<> UseButtonClicked;
    engine::Event<const std::string&> SearchButtonClicked;  // the argument is the id of the tapped item

    void Construct(IWallet& wallet, IConfigManager& configs, GameState& state, GameUIViewModel& gameUI);
    void Init(int currentLevel, int maxLevel, bool withLevel, const RewardEntries& required);
    void UseButtonClick();

    BOUND(UsageProgressCurrent, UsageProgressNext, WithLevel, HasEnoughResources, Items, UseButtonClick)

private:
    void ListItems(const RewardEntries& required);

    engine::Ref<ProgressBar> _progressBar;
    IWallet* _wallet = nullptr;
    IConfigManager* _configs = nullptr;
    GameState* _state = nullptr;
    GameUIViewModel* _gameUI = nullptr;

    RECORD_FROM(AreaBlockingResourceSourceBubbleBaseViewModel, AreaBlockingResourceSourceBubbleOnTapViewModel,
                _progressBar)
};

// Shows and hides the common "ready" bubble, which is a component beside it, in the same way as a totem's other
// bubbles.
class AreaBlockingResourceSourceBubbleReadyViewModel : public AreaBlockingResourceSourceBubbleBaseViewModel {
public:
    engine::Ref<ResourceSourceBubbleReadyViewModel> Ready;

    void Init(const std::string& entityId, std::function<void()> onClick);
    void UpdateState(std::string_view entityId);

    RECORD_FROM(AreaBlockingResourceSourceBubbleBaseViewModel, AreaBlockingResourceSourceBubbleReadyViewModel, Ready)
};

}  // namespace game
