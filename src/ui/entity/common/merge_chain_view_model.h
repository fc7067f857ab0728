#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class GridLayout;
}

namespace game {

class GameEntity;
class GameState;
class IConfigManager;
class IEntityMap;
class ItemBookService;
class RewardList;
struct EntityChainConfig;
struct GameEntityConfig;

// One level of the strip.
class MergeChainElementViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> IconPath{this};
    engine::Property<bool> IsCurrentEntity{this};
    engine::Property<bool> HasNextElement{this};
    engine::Property<bool> IsExplored{this};
    engine::Property<float> AlphaValue{this, 1};
    // What the item is good for, once it has been found: it makes items, it makes products, or it is a product.
    engine::Property<bool> IsGenerator{this};
    engine::Property<bool> IsGiveResources{this};
    engine::Property<bool> IsResources{this};
    engine::Property<int> Count{this};  // how many the player could use now
    // EndsRow: the next item begins a new row. StandsAlone: this item has a row to itself.
    engine::Property<bool> EndsRow{this};
    engine::Property<bool> StandsAlone{this};

    void Construct(IConfigManager& configs, ItemBookService& book, GameState& state, IEntityMap& map);
    void Show(const std::string& entityId, bool isCurrentEntity, bool hasNextEntity);
    void Hide();

    BOUND(IconPath, IsCurrentEntity, HasNextElement, IsExplored, AlphaValue, IsGenerator, IsGiveResources, IsResources,
          Count, EndsRow, StandsAlone)
    RECORD_FROM(ViewModelBehaviour, MergeChainElementViewModel)

private:
    void SetEntityType(const GameEntityConfig* explored);
    bool IsUsable(const GameEntity& entity) const;

    IConfigManager* _configs = nullptr;
    ItemBookService* _book = nullptr;
    GameState* _state = nullptr;
    IEntityMap* _map = nullptr;
};

// The strip over a held item that shows its whole chain, and over a chest what it may hold.
class MergeChainViewModel : public ViewModelBehaviour {
public:
    static constexpr int kMaxEntitiesInRow = 6;

    engine::Property<bool> MayHoldThings{this};
    engine::Property<bool> HoldsThings{this};  // the items are always the same ones

    void Construct(engine::Container& container) { _container = &container; }
    // "chain" is null for an item that belongs to none.
    void SetChain(const EntityChainConfig* chain, std::string_view currentEntityId);
    void SetContents(const std::vector<std::string>& ids, bool areFixed);

    BOUND(MayHoldThings, HoldsThings)
    RECORD_FROM(ViewModelBehaviour, MergeChainViewModel, _grid, _elementTemplate, _contents)

private:
    MergeChainElementViewModel& CreateElement();

    engine::Ref<engine::GridLayout> _grid;
    engine::TemplateRef _elementTemplate;
    engine::Ref<RewardList> _contents;  // as a grid, below its heading
    engine::Container* _container = nullptr;
    std::vector<engine::Ref<MergeChainElementViewModel>> _elements;
};

}  // namespace game
