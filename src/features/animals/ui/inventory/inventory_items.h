#pragma once

#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/math/color.h"
#include "engine/records/describe.h"
#include "save/config/entities/zoo_configs.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

struct AnimalConfig;
struct EntityChain;

// A tile of the inventory's window: all animals, a chain, one animal, or an empty slot.
class InventoryItemViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<int> Amount{this};
    engine::Property<bool> IsCommon{this}, IsRare{this}, IsEpic{this};
    engine::Event<InventoryItemViewModel&> Clicked;

    // Of a chain's tile, the animal is the final one.
    const AnimalConfig* Animal = nullptr;
    const EntityChain* Chain = nullptr;

    void Init(const AnimalConfig& animal, const EntityChain& chain);
    void Click() { Clicked(*this); }

    BOUND(Icon, Amount, IsCommon, IsRare, IsEpic, Click)
    RECORD_FROM(ViewModelBehaviour, InventoryItemViewModel)
};

struct ChainHeaderSettings {
    AnimalRarity Rarity{};
    engine::Color BackgroundColor, NameColor, RarityIconColor;

    RECORD(ChainHeaderSettings, Rarity, BackgroundColor, NameColor, RarityIconColor)
};

}  // namespace game
