#pragma once

#include <string>

#include "engine/graphics/sprite_ref.h"
#include "engine/motion/tween.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Canvas;
class Skeleton;
}  // namespace engine

// One item of a merge chain, wherever a window shows chains. Each window sets what it needs.
namespace game {

class ItemBookService;

class BaseChainItemViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> ID{this};
    engine::Property<std::string> Icon{this};
    engine::Property<int> Amount{this};
    engine::Property<bool> IsLocked{this};  // not found yet
    engine::Event<BaseChainItemViewModel&> RewardClicked;

    // Whether the gift for finding this item waits on top of it.
    bool IsRewardAvailable() const { return _isRewardAvailable; }
    void SetIsRewardAvailable(bool isAvailable);
    void RewardClick() { RewardClicked(*this); }

    BOUND(ID, Icon, Amount, IsLocked, IsRewardAvailable, RewardClick)
    RECORD_FROM(ViewModelBehaviour, BaseChainItemViewModel, rewardGraphic, rewardParent, overrideSorting, rewardCanvas,
                claimAnimationDuration)

protected:
    virtual void OnRewardStateChange();

private:
    engine::Ref<engine::Skeleton> rewardGraphic;
    engine::Ref<engine::Object> rewardParent;
    bool overrideSorting = true;  // the opening gift is drawn above the neighbours
    engine::Ref<engine::Canvas> rewardCanvas;
    float claimAnimationDuration = 0;

    bool _isRewardAvailable = false;
    engine::Tween _hiding;
};

// The arrow to the next item.
class ItemBetweenChainItemsViewModel final : public ViewModelBehaviour {
public:
    engine::Property<engine::SpriteRef> Icon{this};

    BOUND(Icon)
    RECORD_FROM(ViewModelBehaviour, ItemBetweenChainItemsViewModel)
};

// Its template is ui/chain_item.
class ChainItemViewModel : public BaseChainItemViewModel {
public:
    engine::Property<bool> ShowLockedSprite{this};  // instead of the item's silhouette
    engine::Property<bool> IsLastInChain{this};
    engine::Property<bool> IsHighlighted{this};
    engine::Property<bool> IsWithValue{this};
    engine::Property<bool> IsWithResourceIcon{this};
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<std::string> Value{this};
    engine::Property<bool> IsEntityResourceSource{this};
    engine::Property<bool> IsEntityCollectableProduct{this};
    engine::Property<bool> HasNextItem{this};
    engine::Property<bool> IsCharacter{this};
    engine::Property<int> ItemIndex{this};     // how many items follow it
    engine::Property<bool> IsActive{this};     // the view is in use
    engine::Property<bool> StandsAlone{this};  // the last of its chain, with a row to itself

    engine::SpriteRef NextItemArrowIcon() const { return _nextItemArrow->Icon; }
    void SetNextItemArrowIcon(engine::SpriteRef icon);
    // Shows the item as locked, found, or with its gift, according to the book.
    void ShowExploration(const ItemBookService& book, std::string_view loadedLevelId);

    BOUND(ShowLockedSprite, IsLastInChain, IsHighlighted, IsWithValue, IsWithResourceIcon, ResourceIcon, Value,
          IsEntityResourceSource, IsEntityCollectableProduct, HasNextItem, IsCharacter, ItemIndex, IsActive,
          StandsAlone)
    RECORD_FROM(BaseChainItemViewModel, ChainItemViewModel, _nextItemArrow)

private:
    engine::Ref<ItemBetweenChainItemsViewModel> _nextItemArrow;
};

}  // namespace game
