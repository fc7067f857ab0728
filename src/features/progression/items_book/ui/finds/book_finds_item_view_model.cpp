/*
 * Fills an animal's small card and the large card of the selected one. Init sets what doesn't
 * depend on the find, and the owner then sets IsLocked, which UpdateState turns into an animator
 * trigger. PlayOpenAnimal is the way from locked to found while the card is on screen.
 */
#include "features/progression/items_book/ui/finds/book_finds_item_view_model.h"

#include "engine/animation/animator.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "save/config/i_config_manager.h"

DEFINE_RECORD(game::RaritySettings)
DEFINE_COMPONENT(game::BookFindsItemViewModel)
DEFINE_COMPONENT(game::BookFindsAnimalInfoViewModel)

namespace game {

using namespace engine;

void BookFindsItemViewModel::Init(const IConfigManager& configs, const AnimalConfig& animal,
                                  const EntityChainConfig& chain, const RaritySettings& look) {
    // Both configs are kept by address and have to outlive the card.
    EntityConfig = &animal;
    Chain = &chain;
    Owner().Name = "Card_" + animal.Id;
    Icon = animal.ItemsBookMainIcon;
    RarityIconColor = look.BadgeColor;
    BackgroundColor = look.BackgroundColor;
    Background = look.BackgroundSprite;
    for (const auto* rarity : configs.Get<AviaryAnimalRarityDescriptionConfig>()) {
        // Without a description for this rarity the icon stays as it was.
        if (rarity->Rarity == animal.Rarity) RarityIcon = rarity->IconPath;
    }
}

void BookFindsItemViewModel::UpdateState() { animator->SetTrigger(IsLocked ? "Closed" : "Opened"); }

void BookFindsItemViewModel::PlayOpenAnimal() {
    animator->SetTrigger("Open");
    // The window counts found animals by this flag, so it has to be cleared before the counter is
    // updated.
    IsLocked = false;
}

void BookFindsAnimalInfoViewModel::Show(const AnimalConfig& animal, bool isFound, const RaritySettings& look) {
    CardIcon = animal.ItemsBookMainIcon;
    Name = animal.Name;
    Description = animal.Description;
    // An animal not found yet, or of another rarity, leaves both flags false, which keeps its
    // rarity hidden.
    IsRareSelected = isFound && animal.Rarity == AnimalRarity::Rare;
    IsEpicSelected = isFound && animal.Rarity == AnimalRarity::Epic;
    RarityBadgeColor = look.BadgeColor;
    // White until the animal is found.
    NameBackgroundColor = isFound ? look.BackgroundColor : Color{1, 1, 1, 1};
    FontColor = look.FontColor;
}

}  // namespace game
