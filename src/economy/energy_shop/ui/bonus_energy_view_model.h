/*
 * Declares the window that shows the options set up for the current kind of map, together with the
 * state of the bundle's price. Construct supplies the services and Init the shop, in that order,
 * because Init asks the map service for the level type.
 */
#pragma once

#include "engine/collections/ordered_map.h"
#include "framework/utils/time_info.h"
#include "save/config/map_level_type.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class EnergyOptionViewModel;
class IEnergyShopProcessor;
class IEventRouter;
class ITimeService;
class MapLevelService;
class OfferEnergyGeneratorOptionViewModel;

// The energy shop of the loaded map level.
class BonusEnergyViewModel final : public AnimatedWindowBase, public engine::IUpdated {
public:
    // The options for one kind of map. Several kinds may share them.
    struct SerializableOption {
        game::MapLevelType MapLevelType{};
        engine::Ref<engine::Object> Root;
        RECORD(SerializableOption, MapLevelType, Root)
    };

    engine::Property<bool> IsNormalPrice{this, true};
    // Kept up to date only while IsNormalPrice is false; otherwise the value is an old one.
    engine::Property<TimeInfo> TimeoutFinishTime{this};

    void Construct(MapLevelService& mapLevels, ITimeService& time, IEventRouter& events);
    void Init(IEnergyShopProcessor& processor);
    void OnUpdate() override;

    BOUND(IsNormalPrice, TimeoutFinishTime)
    RECORD_FROM(AnimatedWindowBase, BonusEnergyViewModel, _options, _energyGeneratorOption)

private:
    void OnBeforeClose() override;
    void ShowPrice();

    std::vector<SerializableOption> _options;
    engine::Ref<OfferEnergyGeneratorOptionViewModel> _energyGeneratorOption;

    MapLevelService* _mapLevels = nullptr;
    ITimeService* _time = nullptr;
    IEventRouter* _events = nullptr;
    // Set by Init and null again from OnBeforeClose on, which is what stops OnUpdate.
    IEnergyShopProcessor* _bonusEnergyProcessor = nullptr;
    std::vector<EnergyOptionViewModel*> _selectedOptions;  // these are its own children
};

}  // namespace game
