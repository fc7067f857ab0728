#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
}

namespace game {

class BaseChainItemViewModel;
class ChainItemViewModel;
class GameState;
class IConfigManager;
class ItemBookService;
class MapLevelDataProvider;
struct EntityChainConfig;
struct GameEntityConfig;
struct ItemsBookConfig;

struct IconBetweenChainItems {
    std::string TabId;
    engine::SpriteRef Common;
    engine::SpriteRef LastItem;  // leads to the last item
    RECORD(IconBetweenChainItems, TabId, Common, LastItem)
};

// One merge chain on a page of the items book.
class BookContentItemViewModel : public ViewModelBehaviour {
public:
    static constexpr int kItemsInChainRowAmount = 6;

    engine::Property<std::string> Title{this};
    engine::Property<std::string> TitleHidden{this};
    engine::Property<std::string> DescriptionHidden{this};
    engine::Event<BaseChainItemViewModel&> ItemRewardClicked;

    void Construct(IConfigManager& configs, ItemBookService& book, MapLevelDataProvider& mapLevel,
                   engine::Container& container);
    // Called once.
    void Init(const ItemsBookConfig& book, const EntityChainConfig& chain, const IconBetweenChainItems& arrows,
              bool highlightsLast);
    virtual void UpdateItems();
    // Called after the player has taken the gift of an item in this chain.
    virtual void OnRewardCollected() {}
    const EntityChainConfig& Chain() const { return *_chain; }

    BOUND(Title, TitleHidden, DescriptionHidden)
    RECORD_FROM(ViewModelBehaviour, BookContentItemViewModel, _chainItemTemplate, _itemsRoot)

protected:
    const IConfigManager* Configs = nullptr;
    const ItemBookService* Book = nullptr;
    std::vector<engine::Ref<ChainItemViewModel>> ChainItems;

private:
    void Describe(ChainItemViewModel& item, const std::string& id, const ItemsBookConfig& book) const;

    engine::TemplateRef _chainItemTemplate;
    engine::Ref<engine::Object> _itemsRoot;
    const MapLevelDataProvider* _mapLevel = nullptr;
    engine::Container* _container = nullptr;
    const EntityChainConfig* _chain = nullptr;
};

// A card for a chain that ends in a character or an animal: its picture, and either its description or its chain.
class DetailedContentItemViewModel final : public BookContentItemViewModel {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Description{this};
    engine::Property<bool> IsShowDescription{this};
    engine::Property<bool> IsLocked{this};
    engine::Property<bool> IsHidden{this};  // nothing of the chain has been found
    engine::Property<bool> IsCommon{this};
    engine::Property<bool> IsRare{this};
    engine::Property<bool> IsEpic{this};

    void Construct(GameState& state) { _state = &state; }
    void UpdateItems() override;
    void OnRewardCollected() override;
    void SwitchButtonClick();

    BOUND(Icon, Description, IsShowDescription, IsLocked, IsHidden, IsCommon, IsRare, IsEpic, SwitchButtonClick)
    RECORD_FROM(BookContentItemViewModel, DetailedContentItemViewModel)

private:
    void UpdateDescription();

    const GameState* _state = nullptr;
    // What the player has chosen to see. Until then it is the description if all gifts are taken, else the chain.
    std::optional<bool> _showsDescription;
};

}  // namespace game
