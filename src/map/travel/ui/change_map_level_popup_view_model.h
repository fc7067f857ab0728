/*
 * Declares the travel window, which is used in two steps: Construct stores the services, then Init
 * builds the cards from them. Init may be called again to rebuild the cards with fresh states.
 */
#pragma once

#include <vector>

#include "engine/scene/template.h"
#include "ui/windows/ui_window_base.h"

namespace engine {
class Container;
}

namespace game {

class ExpeditionsItemViewModel;
class IMapLoadingQueueService;
class LevelChangeService;
class LevelItemViewModel;
class MapIndicationService;
class MapLevelDataProvider;
class MapLevelService;
class PlayerDataProvider;
struct MapLevelConfig;

// The travel window: a card for each map level, and one that leads to the events' islands.
class ChangeMapLevelPopupViewModel final : public UiWindowBase {
public:
    // The cards made by the latest Init, in the order of the level configs.
    std::vector<engine::Ref<LevelItemViewModel>> Items;

    void Construct(engine::Container& container, PlayerDataProvider& player, MapLevelDataProvider& mapLevel,
                   MapLevelService& mapLevels, IMapLoadingQueueService& loading, LevelChangeService& levelChange,
                   MapIndicationService& indications);
    void Init();
    // Ignores a card that isn't in the available state.
    void ItemClickedHandler(LevelItemViewModel& item);

    RECORD_FROM(UiWindowBase, ChangeMapLevelPopupViewModel, itemTemplate, itemParent, expeditionsItemViewModel)

private:
    void AddItem(const MapLevelConfig& level);

    // No method here assigns this field or the next two, and Init uses them without a null check,
    // so they must be filled before it runs.
    engine::TemplateRef itemTemplate;
    engine::Ref<engine::Object> itemParent;
    engine::Ref<ExpeditionsItemViewModel> expeditionsItemViewModel;

    // Passed on as the injector of each copied card.
    engine::Container* _container = nullptr;
    PlayerDataProvider* _playerDataProvider = nullptr;
    MapLevelDataProvider* _mapLevelDataProvider = nullptr;
    MapLevelService* _mapLevelService = nullptr;
    IMapLoadingQueueService* _mapLoadingService = nullptr;
    LevelChangeService* _levelChangeService = nullptr;
    MapIndicationService* _mapIndicationService = nullptr;
};

}  // namespace game
