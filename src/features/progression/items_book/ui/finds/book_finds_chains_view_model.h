/*
 * Declares the row of a merge chain and the view of one item in it. The row keeps its item views
 * between chains, so whatever an item shows has to be set anew by SelectChain. Construct has to
 * run before SelectChain, which reads the configs and the book through the stored pointers.
 * Neither class pays a reward; both only pass the click on.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/motion/tween.h"
#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Canvas;
class Container;
class ScrollView;
class Skeleton;
}  // namespace engine

namespace game {

class IConfigManager;
class ItemBookService;
struct EntityChainConfig;

// Unavailable: the next one to be found.
enum class ChainItemStatus { None, Locked, Unavailable, Available, Collected };

// UpdateStatus writes the status flags together, so they always describe one and the same status.
class BookFindsChainItemViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsLocked{this};
    engine::Property<bool> HasNextItem{this};
    engine::Property<bool> IsRewardAvailable{this};
    // True for each status but Locked, so also for an item whose gift isn't available yet or is
    // already taken.
    engine::Property<bool> IsRewardVisible{this};
    engine::Property<bool> IsCollected{this};
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> RewardAmount{this};
    // Not bound; tells the window which item to pay for.
    std::string EntityId;
    engine::Event<> RewardClicked;

    // With withAnimation, Collected tears the gift off before hiding it. The other statuses ignore
    // the flag.
    void UpdateStatus(ChainItemStatus status, bool withAnimation);
    void RewardClick();

    BOUND(IsLocked, HasNextItem, IsRewardAvailable, IsRewardVisible, IsCollected, Icon, RewardAmount, RewardClick)
    RECORD_FROM(ViewModelBehaviour, BookFindsChainItemViewModel, rewardGraphic, rewardParent, rewardCanvas,
                claimAnimationDuration)

private:
    engine::Ref<engine::Skeleton> rewardGraphic;
    engine::Ref<engine::Object> rewardParent;
    engine::Ref<engine::Canvas> rewardCanvas;
    // How long the torn gift stays on before it is hidden.
    float claimAnimationDuration = 0;
    engine::Tween _hiding;
};

// The merge chain of the selected animal. Its items are kept for the next chain.
class BookFindsChainsViewModel final : public ViewModelBehaviour {
public:
    // Carries the clicked view, so that the subscriber can update it and start the flight from it.
    engine::Event<BookFindsChainItemViewModel&> RewardClicked;

    void Construct(IConfigManager& configs, ItemBookService& book, engine::Container& container);
    void SelectChain(const EntityChainConfig& chain);
    // Only hides the views; they stay in the pool.
    void Clear();

    RECORD_FROM(ViewModelBehaviour, BookFindsChainsViewModel, _chainItemTemplate, _chainItemsScrollView)

private:
    BookFindsChainItemViewModel& ItemAt(size_t index);

    engine::TemplateRef _chainItemTemplate;
    engine::Ref<engine::ScrollView> _chainItemsScrollView;
    const IConfigManager* _configs = nullptr;
    const ItemBookService* _book = nullptr;
    engine::Container* _container = nullptr;
    // A view's position is the index of its item in the chain. It only grows, up to the longest
    // chain shown.
    std::vector<engine::Ref<BookFindsChainItemViewModel>> _pool;
};

}  // namespace game
