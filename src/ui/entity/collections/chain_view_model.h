#pragma once

#include <string>
#include <string_view>

#include "ui/view_models/view_model.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class EntityChainService;
struct EntityChain;

// One member of a chain.
struct IconViewModel : ViewModel {
    engine::Property<std::string> ID{this};
    engine::Property<std::string> Icon{this};
    engine::Property<bool> IsActive{this};  // the item that the window is about
    engine::Property<bool> IsFirst{this};

    BOUND(ID, Icon, IsActive, IsFirst)
    RECORD_FROM(ViewModel, IconViewModel)
};

// Where an item stands in its merge chain. Its template is ui/chain.
class CollectionChainViewModel : public ViewModelBehaviour {
public:
    engine::ObservableList<IconViewModel> Icons;

    // Hides itself without a chain.
    void Show(const EntityChain* chain, std::string_view entityId);

    BOUND(Icons)
    RECORD_FROM(ViewModelBehaviour, CollectionChainViewModel)
};

// A window about an item, with the strip of its chain.
class ChainViewModel : public AnimatedWindowBase {
public:
    // The chain has only one item, so it isn't shown.
    engine::Property<bool> IsSingleReward{this};

    void Construct(EntityChainService& entityChainService) { _entityChainService = &entityChainService; }
    void FillChain(std::string_view entityId);

    BOUND(IsSingleReward)
    RECORD_FROM(AnimatedWindowBase, ChainViewModel, _chain)

private:
    engine::Ref<CollectionChainViewModel> _chain;
    EntityChainService* _entityChainService = nullptr;
};

}  // namespace game
