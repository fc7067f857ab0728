/*
 * Declares the view models that make up the exchange window: items of both lists, the panel of a
 * chosen animal, and the tabs. Items and tabs report taps through Clicked and leave it to the
 * listener to act on them. A panel changes the Amount and IsSelected of the item it is given and
 * keeps a reference to it until Unselect. Configs and settings are held as plain pointers, so they
 * must outlive these objects.
 */
#pragma once

#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/collections/ordered_map.h"
#include "engine/events/event.h"
#include "engine/math/color.h"
#include "engine/object_graph/graph_format.h"
#include "engine/records/describe.h"
#include "engine/scene/ref.h"
#include "save/config/entities/collection_configs.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AnimalsInfoService;
class EntityChainService;
class TabAnimator;
struct AnimalConfig;
struct AnimalsCollectionConfig;
struct AviaryAnimalRarityDescriptionConfig;

// An animal in either list of the exchange.
class ExchangeAnimalItemViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    // What is left in the list. An item with 3 shows 2 while it is the chosen one, as the panel
    // holds the third.
    engine::Property<int> Amount{this};
    engine::Property<engine::Color> RarityColor{this};
    engine::Property<engine::Color> AmountColor{this};
    engine::Property<bool> IsSelected{this};
    // Passes the item itself, so one handler can serve a whole list.
    engine::Event<ExchangeAnimalItemViewModel&> Clicked;

    // Null until Init; the panel and the tabs read it without a test.
    const AnimalConfig* Config = nullptr;
    // The animal at the end of this one's chain, whose picture the panel shows as FinalIcon.
    const AnimalConfig* FinalConfig = nullptr;
    const AviaryAnimalRarityDescriptionConfig* RarityDescriptionConfig = nullptr;
    const VisualSystemSettings::AviaryAnimalRaritySettings* RarityColorSettings = nullptr;
    const AnimalsCollectionConfig* CollectionConfig = nullptr;  // the parcel, when this animal is one to be received

    // Must come before Init, which uses all three services.
    void Construct(const AnimalsInfoService& animals, const EntityChainService& chains,
                   const VisualSystemSettings& settings) {
        _animals = &animals;
        _chains = &chains;
        _settings = &settings;
    }

    // A null collection marks an animal that is to be given, and the scene object is then named
    // after the animal instead of the parcel. Throws std::out_of_range when the settings have no
    // colours for the rarity.
    void Init(const AnimalConfig& animal, int amount, const AnimalsCollectionConfig* collection);
    void Click() { Clicked(*this); }

    BOUND(Icon, Amount, RarityColor, AmountColor, IsSelected, Click)
    RECORD_FROM(ViewModelBehaviour, ExchangeAnimalItemViewModel)

private:
    const AnimalsInfoService* _animals = nullptr;
    const EntityChainService* _chains = nullptr;
    const VisualSystemSettings* _settings = nullptr;
};

// The animal that is chosen on one side. It is taken out of its list meanwhile.
class SelectedAnimalPanelViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsSelected{this};
    engine::Property<std::string> Icon{this}, FinalIcon{this}, Name{this}, RarityTitle{this}, RarityIcon{this};
    engine::Property<int> Amount{this};
    // At most one of them is true, as all three are compared with the same rarity.
    engine::Property<bool> IsCommon{this}, IsRare{this}, IsEpic{this};
    engine::Property<engine::Color> RarityIconColor{this}, AmountColor{this}, TextColor{this}, ItemColor{this};
    engine::Property<std::string> Background{this};

    // Null while none is chosen.
    engine::Ref<ExchangeAnimalItemViewModel> AnimalItemView;

    // The item must have been initialised. Whatever was chosen before is released first, so
    // callers need not call Unselect themselves.
    void Select(ExchangeAnimalItemViewModel& item);
    // Can be called with nothing chosen. Icon, Name and the other shown values stay as they were;
    // IsSelected alone says that they no longer count.
    void Unselect();

    BOUND(IsSelected, Icon, FinalIcon, Name, RarityTitle, RarityIcon, Amount, IsCommon, IsRare, IsEpic, RarityIconColor,
          AmountColor, TextColor, ItemColor, Background)
    RECORD_FROM(ViewModelBehaviour, SelectedAnimalPanelViewModel, _backgrounds)

private:
    // Copies the values to show and leaves the item untouched; the bookkeeping of Amount is done
    // by Select and Unselect.
    void Setup(const ExchangeAnimalItemViewModel& item);

    engine::OrderedMap<std::string, std::string> _backgrounds;  // by the name of the rarity
};

// Colours of one tab for both of its states. Init copies the two sets together, so a change of
// IsSelected needs no new lookup.
struct ExchangeTabSettings {
    std::string TabId;  // "All", or the name of a rarity
    engine::Color CommonIconColor, CommonBackgroundColor, SelectedIconColor, SelectedBackgroundColor,
        SelectedBorderColor;

    RECORD(ExchangeTabSettings, TabId, CommonIconColor, CommonBackgroundColor, SelectedIconColor,
           SelectedBackgroundColor, SelectedBorderColor)
};

class ExchangeTabItemViewModel final : public ViewModelBehaviour {
public:
    // A plain string, since it is used by code and is not among the bound members.
    std::string Id;
    engine::Property<std::string> Icon{this};
    // Init sets IsRarityTab alone. The other two depend on the lists and on the other tabs, so the
    // owner of the tabs has to set them.
    engine::Property<bool> IsRarityTab{this}, ContainsAnimals{this}, IsSelected{this};
    engine::Property<engine::Color> CommonIconColor{this}, CommonBackgroundColor{this}, SelectedIconColor{this},
        SelectedBackgroundColor{this}, SelectedBorderColor{this};
    engine::Event<ExchangeTabItemViewModel&> Clicked;

    // Without a rarity it is the tab for all animals.
    void Init(const ExchangeTabSettings& settings, const AviaryAnimalRarityDescriptionConfig* rarity);
    // The item must have been initialised, as a tab with a rarity reads its Config.
    bool Holds(const ExchangeAnimalItemViewModel& item) const;
    void ItemClick();

    BOUND(Icon, IsRarityTab, ContainsAnimals, IsSelected, CommonIconColor, CommonBackgroundColor, SelectedIconColor,
          SelectedBackgroundColor, SelectedBorderColor, ItemClick)
    RECORD_FROM(ViewModelBehaviour, ExchangeTabItemViewModel, _tabAnimator)

private:
    engine::Ref<TabAnimator> _tabAnimator;
    // Null for the tab of all animals, which makes Holds accept everything.
    const AviaryAnimalRarityDescriptionConfig* _rarity = nullptr;
};

// Throws for a rarity that has none.
const VisualSystemSettings::AviaryAnimalRaritySettings& RarityColorsOf(const VisualSystemSettings& settings,
                                                                       const AnimalConfig& animal);

}  // namespace game
