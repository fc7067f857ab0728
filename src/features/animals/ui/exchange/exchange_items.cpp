/*
 * Fills and drives the items, side panels and tabs of the animal exchange. An item's Init looks up
 * its configs and colours once, and the panel's Setup and the tab's Holds read them through the
 * item, so Init has to run before an item is selected or filtered. Choosing an item moves one unit
 * of its Amount to the panel, and letting it go puts the unit back.
 */
#include "features/animals/ui/exchange/exchange_items.h"

#include <stdexcept>
#include <utility>

#include "board/chains/entity_chain_service.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/animals/animals_info_service.h"
#include "features/animals/zoo_queries.h"
#include "save/config/entities/zoo_configs.h"
#include "ui/widgets/tab_animator.h"

DEFINE_COMPONENT(game::ExchangeAnimalItemViewModel)
DEFINE_COMPONENT(game::SelectedAnimalPanelViewModel)
DEFINE_COMPONENT(game::ExchangeTabItemViewModel)
DEFINE_RECORD(game::ExchangeTabSettings)

namespace game {

using namespace engine;

// Turns a null from the lookup into an exception, so callers get a reference that they need not
// test. An item keeps the address of the result, so the settings must stay in place as long as the
// item.
const VisualSystemSettings::AviaryAnimalRaritySettings& RarityColorsOf(const VisualSystemSettings& settings,
                                                                       const AnimalConfig& animal) {
    if (const auto* colors = settings.GetAviaryAnimalRaritySettings(animal.Rarity)) return *colors;
    throw std::out_of_range(Format("AviaryAnimalRarities of VisualSystemSettings lacks {0}.", animal.Rarity));
}

void ExchangeAnimalItemViewModel::Init(const AnimalConfig& animal, int amount,
                                       const AnimalsCollectionConfig* collection) {
    Owner().Name = collection ? collection->Id : animal.Id;
    Config = &animal;
    // The end of the animal's chain is looked up here, so that the panel can show its picture
    // without knowing about chains.
    FinalConfig = &_animals->GetAnimalConfig(FinalAnimalOf(*_chains, animal.Id));
    RarityDescriptionConfig = &_animals->GetAnimalRarityDescriptionConfig(animal.Rarity);
    RarityColorSettings = &RarityColorsOf(*_settings, animal);
    CollectionConfig = collection;
    Icon = animal.IconPath;
    Amount = amount;
    RarityColor = RarityColorSettings->ItemColor;
    AmountColor = RarityColorSettings->AmountColor;
}

// The earlier item gets its unit back before a new one is taken. This also holds for choosing the
// same item twice: an Amount of 3 becomes 2, then goes back to 3 and down to 2 again.
void SelectedAnimalPanelViewModel::Select(ExchangeAnimalItemViewModel& item) {
    Unselect();
    item.IsSelected = true;
    item.Amount = *item.Amount - 1;
    AnimalItemView = item;
    Setup(item);
    // Set after Setup, so that a view which reacts to it finds the panel already filled.
    IsSelected = true;
}

void SelectedAnimalPanelViewModel::Unselect() {
    IsSelected = false;
    // The field is emptied as it is read, so a second call in a row finds nothing and cannot add
    // the unit twice.
    if (auto item = std::exchange(AnimalItemView, nullptr)) {
        item->IsSelected = false;
        item->Amount = *item->Amount + 1;
    }
}

void SelectedAnimalPanelViewModel::Setup(const ExchangeAnimalItemViewModel& item) {
    const AnimalConfig& animal = *item.Config;
    Icon = animal.IconPath;
    // The book's picture is preferred; the plain icon stands in when that path is empty.
    FinalIcon =
        item.FinalConfig->ItemsBookMainIcon.empty() ? item.FinalConfig->IconPath : item.FinalConfig->ItemsBookMainIcon;
    // The one unit that Select took off the item, however many the item has left.
    Amount = 1;
    Name = animal.Name;

    IsCommon = animal.Rarity == AnimalRarity::Common;
    IsRare = animal.Rarity == AnimalRarity::Rare;
    IsEpic = animal.Rarity == AnimalRarity::Epic;
    RarityTitle = item.RarityDescriptionConfig->Title;
    RarityIcon = item.RarityDescriptionConfig->IconPath;
    TextColor = item.RarityColorSettings->TextColor;
    AmountColor = item.RarityColorSettings->AmountColor;
    ItemColor = item.RarityColorSettings->ItemColor;
    RarityIconColor = item.RarityColorSettings->IconColor;
    // For a rarity without an entry, Background keeps its value.
    if (const auto* background = _backgrounds.Find(ToText(animal.Rarity))) Background = *background;
}

void ExchangeTabItemViewModel::Init(const ExchangeTabSettings& settings,
                                    const AviaryAnimalRarityDescriptionConfig* rarity) {
    Owner().Name = Id = settings.TabId;
    _rarity = rarity;
    IsRarityTab = rarity != nullptr;
    // The tab for all animals has no rarity to take a picture from, so its path is empty.
    Icon = rarity ? rarity->IconPath : "";
    CommonIconColor = settings.CommonIconColor;
    CommonBackgroundColor = settings.CommonBackgroundColor;
    SelectedIconColor = settings.SelectedIconColor;
    SelectedBackgroundColor = settings.SelectedBackgroundColor;
    SelectedBorderColor = settings.SelectedBorderColor;
}

void ExchangeTabItemViewModel::ItemClick() {
    // Listeners run before the animation starts, so a change of selection that they make comes
    // first.
    Clicked(*this);
    _tabAnimator->Click();
}

// A tab without a rarity accepts every item. Otherwise the item's own animal is compared, not the
// final one of its chain, so an item whose Config is Rare belongs to the Rare tab.
bool ExchangeTabItemViewModel::Holds(const ExchangeAnimalItemViewModel& item) const {
    return !_rarity || _rarity->Rarity == item.Config->Rarity;
}

}  // namespace game
