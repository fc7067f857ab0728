/*
 * Fills the chain entries of the items book. Init copies one item view per entity of the chain and
 * sets its fixed data and arrows; UpdateItems later refreshes what has been explored. The detailed
 * variant adds a card for the chain's last entity and switches between description and chain.
 * Construct must come before Init, which uses the configs, book and container stored there.
 */
#include "features/progression/items_book/ui/book_content_item_view_model.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "features/progression/items_book/item_book_service.h"
#include "features/progression/items_book/ui/chain_item_view_model.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/view_models/icon_path.h"

DEFINE_RECORD(game::IconBetweenChainItems)
DEFINE_COMPONENT(game::BookContentItemViewModel)
DEFINE_COMPONENT(game::DetailedContentItemViewModel)

namespace game {

using namespace engine;

void BookContentItemViewModel::Construct(IConfigManager& configs, ItemBookService& book, MapLevelDataProvider& mapLevel,
                                         Container& container) {
    Configs = &configs;
    Book = &book;
    _mapLevel = &mapLevel;
    _container = &container;
}

void BookContentItemViewModel::Init(const ItemsBookConfig& book, const EntityChainConfig& chain,
                                    const IconBetweenChainItems& arrows, bool highlightsLast) {
    _chain = &chain;
    Title = chain.Name;
    TitleHidden = Book->TitleHidden;
    DescriptionHidden = Book->DescriptionHidden;
    // Counts the items still to come after the current one: in a chain of 7 the first item gets 6
    // and the last 0. ItemIndex therefore runs backwards.
    int following = static_cast<int>(chain.Entities.size());
    for (const std::string& id : chain.Entities) {
        --following;
        auto& item =
            _chainItemTemplate->CopyAs<ChainItemViewModel>({.Parent = _itemsRoot.Get(), .Injector = _container});
        ChainItems.emplace_back(item);
        Describe(item, id, book);
        item.ItemIndex = following;
        item.IsLastInChain = highlightsLast && following == 0;
        // The item is already in ChainItems, so size() is its position counted from 1. The sixth
        // item gives 6 % 6 == 0 and ends the row, which drops its arrow. Detailed books have no
        // such rows.
        bool endsRow = !book.IsDetailed && ChainItems.size() % kItemsInChainRowAmount == 0;
        item.HasNextItem = following > 0 && !endsRow;
        // True for a last item left alone on a new row, as in a chain of 7 or 13, where the
        // remainder is 1. A chain of a single item is excluded by the size check.
        item.StandsAlone = !book.IsDetailed && following == 0 && ChainItems.size() > 1 &&
                           ChainItems.size() % kItemsInChainRowAmount == 1;
        // With one item left to come, this arrow leads to the last item and takes its special
        // icon.
        item.SetNextItemArrowIcon(following == 1 ? arrows.LastItem : arrows.Common);
        // Passes clicks from all items on through one event, so a listener need not subscribe to
        // each item.
        item.RewardClicked.Add(*this, [this](BaseChainItemViewModel& clicked) { ItemRewardClicked(clicked); });
    }
}

void BookContentItemViewModel::Describe(ChainItemViewModel& item, const std::string& id,
                                        const ItemsBookConfig& book) const {
    const EntityWithId* config = Configs->Get(id);
    // Casting a null config gives null, so an id without a config is treated as a plain item and
    // shows its id as the value.
    const auto* collectable = dynamic_cast<const CollectableConfig*>(config);
    const bool showsWorth = book.IsWithResource && collectable;
    item.Owner().Name = id;  // for tutorials to point at
    item.IsActive = true;
    item.ID = id;
    item.Icon = IconPathOf(*Configs, id);
    item.IsWithValue = !book.IsDetailed;
    item.IsWithResourceIcon = showsWorth;
    item.Value = showsWorth ? std::to_string(collectable->Count) : id;
    if (showsWorth) item.ResourceIcon = IconPathOf(*Configs, collectable->ResourceID);
    item.IsEntityResourceSource = dynamic_cast<const ResourceSourceConfig*>(config) != nullptr;
    // A collectable counts as a product when at least one product source config names it.
    item.IsEntityCollectableProduct =
        collectable && std::ranges::count(Configs->Get<ProductSourceConfig>(), id, &ProductSourceConfig::Product) > 0;
}

void BookContentItemViewModel::UpdateItems() {
    for (const auto& item : ChainItems) item->ShowExploration(*Book, _mapLevel->Data->LevelId);
}

// The base update runs first, so the icon set below for a character's last item is the one that
// stays.
void DetailedContentItemViewModel::UpdateItems() {
    BookContentItemViewModel::UpdateItems();
    // ChainItems has one entry per entity, so this also protects the calls to ids.back() from an
    // empty chain.
    if (ChainItems.empty()) return;
    const std::vector<std::string>& ids = Chain().Entities;
    ChainItemViewModel& last = *ChainItems.back();
    const EntityWithId* config = Configs->Get(ids.back());
    const auto* character = dynamic_cast<const CharacterConfig*>(config);
    const auto* animal = dynamic_cast<const AnimalConfig*>(config);
    if (character) {
        Description = character->Description;
        Icon = character->ItemsBookMainIcon;
        last.Icon = character->ItemsBookFinalEntityIcon;
        // A character is unlocked by an entity with its id in the game state, not by the record of
        // finds.
        IsLocked = !FirstWithId(*_state, ids.back());
    } else if (animal) {
        Description = animal->Description;
        Icon = animal->ItemsBookMainIcon;
        // An animal needs its whole chain: with 2 of 3 items explored it is still locked.
        IsLocked = !std::ranges::all_of(ids, [this](const std::string& id) { return Book->IsEntityExplored(id); });
    } else {
        Description = ids.back();
        Icon = IconPathOf(*Configs, ids.back());
        IsLocked = false;
    }
    last.IsCharacter = character || animal;
    IsCommon = animal && animal->Rarity == AnimalRarity::Common;
    IsRare = animal && animal->Rarity == AnimalRarity::Rare;
    IsEpic = animal && animal->Rarity == AnimalRarity::Epic;
    UpdateDescription();
    // Has to follow UpdateDescription, which sets IsHidden from the finds alone. An unlocked card
    // is shown even if the book has no find from its chain.
    if (!IsLocked) IsHidden = false;
}

// A hidden chain shows the description whatever the player chose. Otherwise the choice decides,
// and without one the rewards do: with 2 of 3 collected the chain is shown, with all 3 the
// description.
void DetailedContentItemViewModel::UpdateDescription() {
    const std::vector<std::string>& ids = Chain().Entities;
    IsHidden = std::ranges::none_of(ids, [this](const std::string& id) { return Book->IsEntityExplored(id); });
    bool isComplete = std::ranges::all_of(ids, [this](const std::string& id) { return Book->IsEntityCollected(id); });
    IsShowDescription = IsHidden || _showsDescription.value_or(isComplete);
}

// Drops the player's choice, so that taking the last gift turns the card to its description.
void DetailedContentItemViewModel::OnRewardCollected() {
    _showsDescription.reset();
    UpdateDescription();
}

// Stores the opposite of what is visible now, not of the last choice, so the first click also
// works when the view was picked by default. While the chain is hidden, the description stays.
void DetailedContentItemViewModel::SwitchButtonClick() {
    _showsDescription = !IsShowDescription;
    UpdateDescription();
}

}  // namespace game
