/*
 * Declares the row for a single entity chain, which its owner gives two arrow icons, fills through
 * Init and refreshes through UpdateItems.
 */
#pragma once

#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class BaseChainItemViewModel;
class ChainItemViewModel;
class IConfigManager;
class ItemBookService;
class MapLevelDataProvider;
struct EntityChainConfig;

// One chain in the items book of a main event.
class EventChainViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Title{this};
    engine::Property<engine::SpriteRef> IconBetweenItems{this};
    engine::Property<engine::SpriteRef> IconBeforeLastItem{this};
    // Passes on the clicks of all items in the row, with the clicked item as the argument, so that
    // the owner needs one listener per chain.
    engine::Event<BaseChainItemViewModel&> ItemRewardClicked;

    void Construct(IConfigManager& configs, MapLevelDataProvider& mapLevel, ItemBookService& book,
                   engine::Container& container);

    // Call this after both icons are set.
    void Init(const EntityChainConfig& chain, bool highlightLast);
    void UpdateItems();
    void Clear();

    BOUND(Title, IconBetweenItems, IconBeforeLastItem)
    RECORD_FROM(ViewModelBehaviour, EventChainViewModel, _chainItemTemplate, _itemsRoot)

private:
    engine::TemplateRef _chainItemTemplate;
    engine::Ref<engine::Object> _itemsRoot;

    const IConfigManager* _configs = nullptr;
    const MapLevelDataProvider* _mapLevel = nullptr;
    const ItemBookService* _book = nullptr;
    engine::Container* _container = nullptr;
    // In chain order. Clear empties it together with the children of _itemsRoot, so no reference
    // to a destroyed item stays behind.
    std::vector<engine::Ref<ChainItemViewModel>> _chainItems;
};

}  // namespace game
