/*
 * Declares the coloured top of the window: a table of colours for each house, two views that show
 * them, and the panel that picks the entry. Data flows one way, from the record through SetEntity
 * and Init into the properties. The views never look up a house themselves, so they change only
 * when Init is called again.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/math/color.h"
#include "features/buildings/houses/ui/windows/house_window_items.h"
#include "features/manufacturing/ui/window/manufacturing_panel.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class EntityChainService;

// The colours of one house.
struct HouseData {
    // The key of the entry, which has to equal the house entity's id exactly.
    std::string HouseId;
    engine::Color RibbonTopInnerColor, RibbonTopOuterColor, RibbonProgressBarColor, RibbonBottomMainColor;
    engine::Color HeaderBackgroundColor, HeaderTextColor, TimerBackgroundColor, TimerTextColor, HeaderCornerColor;
    engine::Color RibbonShineColor;
    // A new colour has to be listed here as well as declared, and then copied in the Init of the
    // view that shows it.
    RECORD(HouseData, HouseId, RibbonTopInnerColor, RibbonTopOuterColor, RibbonProgressBarColor, RibbonBottomMainColor,
           HeaderBackgroundColor, HeaderTextColor, TimerBackgroundColor, TimerTextColor, HeaderCornerColor,
           RibbonShineColor)
};

// The sign and the timer's plate.
class HeaderViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> Title{this};  // a text's key
    engine::Property<std::string> HouseIcon{this};
    engine::Property<engine::Color> HeaderBackgroundColor{this};
    engine::Property<engine::Color> HeaderTextColor{this};
    engine::Property<engine::Color> TimerBackgroundColor{this};
    engine::Property<engine::Color> TimerTextColor{this};
    engine::Property<engine::Color> HeaderCornerColor{this};

    // Takes copies, so neither the data nor the strings need to live on after the call.
    void Init(const HouseData& data, const std::string& title, const std::string& houseIcon);

    BOUND(Title, HouseIcon, HeaderBackgroundColor, HeaderTextColor, TimerBackgroundColor, TimerTextColor,
          HeaderCornerColor)
    RECORD_FROM(ViewModelBehaviour, HeaderViewModel)
};

// The awning, the bar and the machine.
class ManufacturingRibbonViewModel : public ViewModelBehaviour {
public:
    engine::Property<engine::Color> RibbonTopOuterColor{this};
    engine::Property<engine::Color> RibbonTopInnerColor{this};
    engine::Property<engine::Color> RibbonProgressBarColor{this};
    engine::Property<engine::Color> RibbonBottomMainColor{this};
    engine::Property<engine::Color> RibbonShineColor{this};

    // Sets each of the five colours, so nothing of the earlier house remains.
    void Init(const HouseData& data);

    BOUND(RibbonTopOuterColor, RibbonTopInnerColor, RibbonProgressBarColor, RibbonBottomMainColor, RibbonShineColor)
    RECORD_FROM(ViewModelBehaviour, ManufacturingRibbonViewModel)
};

// Gives the window the name and the colours of its house.
class ManufacturingTitleViewModel : public ViewModelBehaviour, public IManufacturingPanel, public IHasInitPanel {
public:
    // Has to run before SetEntity, which asks the service for the chain.
    void Construct(EntityChainService& chains) { _chains = &chains; }
    // Throws for a house without a chain or colours.
    void SetEntity(const EntityPtr& house) override;

    RECORD_FROM(ViewModelBehaviour, ManufacturingTitleViewModel, housesData, headerView, ribbon)

private:
    // Needs an entry for each house that the window can show, since SetEntity throws when it finds
    // none.
    std::vector<HouseData> housesData;
    // This view and the ribbon are filled from the record, not by code here, and SetEntity uses
    // both without a check.
    engine::Ref<HeaderViewModel> headerView;
    engine::Ref<ManufacturingRibbonViewModel> ribbon;
    EntityChainService* _chains = nullptr;
};

// The stars of the house's rank, the last one partly filled.
class HouseRankViewModel : public ViewModelBehaviour, public IManufacturingPanel, public IHasInitPanel {
public:
    // Refilled by SetEntity from the maximum rank and the stars reached.
    engine::ObservableList<RankItemViewModel> Stars;

    void SetEntity(const EntityPtr& house) override;

    BOUND(Stars)
    RECORD_FROM(ViewModelBehaviour, HouseRankViewModel)
};

}  // namespace game
