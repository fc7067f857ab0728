/*
 * Declares the small card of an animal, the large card of the selected one, and the look that both
 * take from the animal's rarity. A small card carries its animal and its chain, so the window can
 * fill everything else from the card that was clicked. The cards don't consult the book: the
 * window passes in or sets whether the animal is found.
 */
#pragma once

#include <string>

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "save/config/entities/zoo_configs.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

class IConfigManager;
struct EntityChainConfig;

// One entry of the window's list, looked up by Rarity.
struct RaritySettings {
    AnimalRarity Rarity{};
    engine::Color BadgeColor, BackgroundColor, FontColor;
    engine::SpriteRef BackgroundSprite;
    RECORD(RaritySettings, Rarity, BadgeColor, BackgroundColor, FontColor, BackgroundSprite)
};

// One animal's card in the zoo's book. The animal counts as found once its own gift is taken.
class BookFindsItemViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsSelected{this};
    // Set by the window after Init, and cleared by PlayOpenAnimal. Setting it alone doesn't move
    // the animator; that takes UpdateState.
    engine::Property<bool> IsLocked{this};
    // True while some item of the chain has an uncollected reward, so a found animal's card can
    // carry it too.
    engine::Property<bool> IsWithMarker{this};
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> RarityIcon{this};
    engine::Property<engine::SpriteRef> Background{this};
    engine::Property<engine::Color> RarityIconColor{this};
    engine::Property<engine::Color> BackgroundColor{this};
    // This and Chain are null until Init, and are owned by the configs.
    const AnimalConfig* EntityConfig = nullptr;
    const EntityChainConfig* Chain = nullptr;
    engine::Event<> Clicked;

    void Init(const IConfigManager& configs, const AnimalConfig& animal, const EntityChainConfig& chain,
              const RaritySettings& look);
    // Brings the animator in line with IsLocked; called each time the card's tab is selected.
    void UpdateState();
    // Plays the unveiling and marks the card as found. For a card that was found earlier,
    // UpdateState is the one to call.
    void PlayOpenAnimal();
    void ItemClick() { Clicked(); }

    BOUND(IsSelected, IsLocked, IsWithMarker, Icon, RarityIcon, Background, RarityIconColor, BackgroundColor, ItemClick)
    RECORD_FROM(ViewModelBehaviour, BookFindsItemViewModel, animator)

private:
    engine::Ref<engine::Animator> animator;
};

// The large card of the selected animal.
class BookFindsAnimalInfoViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Name{this};
    engine::Property<std::string> Description{this};
    engine::Property<std::string> CardIcon{this};
    engine::Property<bool> IsRareSelected{this};
    engine::Property<bool> IsEpicSelected{this};
    engine::Property<engine::Color> RarityBadgeColor{this};
    engine::Property<engine::Color> NameBackgroundColor{this};
    engine::Property<engine::Color> FontColor{this};

    // The caller chooses the look: an animal that isn't found may be given a neutral one instead
    // of that of its rarity.
    void Show(const AnimalConfig& animal, bool isFound, const RaritySettings& look);

    BOUND(Name, Description, CardIcon, IsRareSelected, IsEpicSelected, RarityBadgeColor, NameBackgroundColor, FontColor)
    RECORD_FROM(ViewModelBehaviour, BookFindsAnimalInfoViewModel)
};

}  // namespace game
